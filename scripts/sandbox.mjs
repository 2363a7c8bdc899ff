import { spawn } from 'node:child_process'

/** Starts the sandbox portal in a process of its own; it ends with this one. Resolves to its address. */
export async function startSandboxProcess(port = 0) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  process.on('exit', () => child.kill())
  for await (const chunk of child.stdout) {
    const address = String(chunk).match(/http:\/\/\S+/)
    if (address) return { address: address[0], stop: () => child.kill() }
  }
  throw new Error('The sandbox portal did not start')
}
