// npm start: builds the client and runs it together with the sandbox on one port. PORT can name the port.
import { ensurePackages, root } from './install.mjs'

ensurePackages()
const { build } = await import('vite')
await build({ root, logLevel: 'warn' })
const { startSandboxProcess } = await import('./sandbox.mjs')
const { address } = await startSandboxProcess(Number(process.env.PORT ?? 8080))
console.log(`Open ${address}`)
