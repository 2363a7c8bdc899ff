import { startSandbox } from './server'

const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), lively: true })
console.log(`Sandbox portal: ${address}`)
