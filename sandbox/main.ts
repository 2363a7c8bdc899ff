import { startSandbox } from './server'

const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), lively: process.env.LIVELY !== '0' })
console.log(`Sandbox portal: ${address}`)
