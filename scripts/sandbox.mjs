import { spawn } from 'node:child_process'

/** Starts the sandbox portal in a process of its own; it ends with this one. Resolves to its address. */
export function startSandboxProcess(port = 0) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  })
  process.on('exit', () => child.kill())
  return new Promise((resolve, reject) => {
    child.on('exit', () => reject(new Error('The sandbox portal did not start')))
    child.stdout.on('data', chunk => {
      const address = String(chunk).match(/http:\/\/\S+/)
      if (address) resolve({ address: address[0], stop: () => child.kill() })
    })
  })
}
