import { spawn } from 'node:child_process'

/** Starts the sandbox in a separate process, which stops together with this one. Returns its address. */
export function startSandboxProcess(port = 0) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
  })
  const kill = () => child.kill()
  process.on('exit', kill)
  const ended = new Promise(resolve => child.on('exit', resolve))
  ended.then(() => process.off('exit', kill))
  const stop = () => {
    kill()
    return ended
  }
  return new Promise((resolve, reject) => {
    child.on('exit', () => reject(new Error('The sandbox portal did not start')))
    child.stdout.on('data', chunk => {
      const address = String(chunk).match(/http:\/\/\S+/)
      if (address) resolve({ address: address[0], stop })
    })
  })
}

/** The same, but the sandbox can be restarted at the same address, for example when its files have changed. */
export async function startLastingSandbox() {
  let running = await startSandboxProcess()
  const { address } = running
  let turn = Promise.resolve()
  const restart = () => {
    turn = turn.then(async () => {
      await running?.stop()
      running = null
      running = await startSandboxProcess(new URL(address).port).catch(({ message }) => console.error(message))
    })
    return turn
  }
  return { address, restart }
}
