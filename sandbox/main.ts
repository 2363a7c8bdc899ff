import { startSandbox } from './server'

// Stops together with the dev server that has started it, even if that one has crashed.
process.on('disconnect', () => process.exit())

const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), lively: process.env.LIVELY !== '0' })
console.log(`Sandbox portal: ${address}`)
