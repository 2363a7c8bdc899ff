// Checks the imports. They go in one direction: engine, core, account, and then the other areas. A game may import from
// its own family and from `games/kit`, but never from another game.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'
import { doubles } from './names.mjs'

const src = resolve(import.meta.dirname, '../src')
const upper = ['lobby', 'payments', 'events', 'games', 'app']
const mayImport = {
  engine: ['engine'],
  core: ['engine', 'core'],
  account: ['engine', 'core', 'account'],
  lobby: ['engine', 'core', 'account', 'lobby'],
  payments: ['engine', 'core', 'account', 'payments'],
  events: ['engine', 'core', 'account', 'events'],
  games: ['engine', 'core', 'games'],
  app: ['engine', 'core', 'account', ...upper],
}

const files = readdirSync(src, { recursive: true }).filter(name => name.endsWith('.ts') && !name.endsWith('.test.ts'))
const games = new Set(files.filter(name => name.endsWith('.game.ts')).map(dirname))

/** The folder of the game to which a file belongs. Null for files that several games share. */
function gameOf(file) {
  for (let folder = dirname(file); folder !== '.'; folder = dirname(folder)) if (games.has(folder)) return folder
  return null
}

function offence(from, to) {
  const [[area, family], [target, other]] = [from.split('/'), to.split('/')]
  if (target === 'assets' || !(area in mayImport)) return null
  if (!mayImport[area].includes(target)) return `${area} must not import ${target}`
  if (area !== 'games' || target !== 'games' || other === 'kit') return null
  if (family !== other) return `${family} must not import ${other}`
  const game = gameOf(to)
  return game === null || game === gameOf(from) ? null : `${gameOf(from) ?? family} must not import ${game}`
}

const found = doubles()
for (const name of files) {
  const text = readFileSync(join(src, name), 'utf8')
  for (const [, spec] of text.matchAll(/(?:from|import)\s*\(?\s*'([#.][^']+)'/g)) {
    const to = spec.startsWith('#') ? spec.slice(1) : relative(src, resolve(dirname(join(src, name)), spec))
    const why = offence(name, to)
    if (why) found.push(`src/${name}: ${why} (${spec})`)
  }
}
if (found.length) {
  console.error(found.join('\n'))
  process.exit(1)
}
