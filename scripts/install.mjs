/*
 * Provides the project's root folder and runs npm only when the hash of the lock file differs from
 * the one noted at the last installation.
 */
import { execFileSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'

export const root = resolve(import.meta.dirname, '..')
const lock = join(root, 'package-lock.json')
const mark = join(root, 'node_modules', '.installed')

/** Installs the packages when they are missing or older than the lock file. */
export function ensurePackages() {
  const wanted = createHash('sha256').update(readFileSync(lock)).digest('hex')
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return
  console.error('Installing packages...')
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root, stdio: ['ignore', 2, 2] })
  // npm ci deletes node_modules and this mark with it, so the mark is written last. A failed
  // installation throws before this line and is tried again next time.
  writeFileSync(mark, wanted)
}
