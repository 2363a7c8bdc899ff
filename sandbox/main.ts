import { startSandbox } from './server'

// Ends with the dev server that started it, however that one ended.
process.on('disconnect', () => process.exit())

const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), lively: process.env.LIVELY !== '0' })
console.log(`Sandbox portal: ${address}`)
