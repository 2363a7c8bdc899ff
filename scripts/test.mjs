// npm test: runs all checks. Those that find an error fastest come first.
import { spawnSync } from 'node:child_process'
import { ensureChromium } from './chromium.mjs'
import { ensurePackages, root } from './install.mjs'

ensurePackages()
ensureChromium()

const steps = [
  ['types', 'npx', 'tsc'],
  ['lint', 'npm', 'run', '--silent', 'lint'],
  ['build', 'node', 'scripts/build.mjs'],
  ['tests', 'npx', 'vitest', 'run'],
]
// The first failing step ends the run: after a type error, for example, neither the build nor the
// tests start.
for (const [name, command, ...args] of steps) {
  const started = Date.now()
  const { status } = spawnSync(command, args, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] })
  const seconds = ((Date.now() - started) / 1000).toFixed(1)
  console.log(`${status === 0 ? 'ok' : 'FAILED'}: ${name} (${seconds} s)`)
  // The status is null when a command could not start or was ended by a signal, so the exit code
  // is then 1.
  if (status !== 0) process.exit(status ?? 1)
}
