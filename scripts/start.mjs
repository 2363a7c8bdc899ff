// npm start: builds the client and serves it with the sandbox portal on one port; PORT chooses it.
import { ensurePackages, root } from './install.mjs'

ensurePackages()
const { build } = await import('vite')
await build({ root, logLevel: 'warn' })
const { startSandboxProcess } = await import('./sandbox.mjs')
const { address } = await startSandboxProcess(Number(process.env.PORT ?? 8080))
console.log(`Open ${address}`)
