// Imports run one way: engine, core, account, then the other rooms. A game knows its family's kit, never another game.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'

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

/** games/tables/sicbo/view.ts -> family "tables", game "sicbo"; games/taixiu/view.ts is a family of one. */
const gameOf = file => {
  const [, family, game, deeper] = file.replace('/skins/', '/').split('/')
  return { family, game: deeper ? game : 'kit' }
}

const shared = new Set(['kit', 'engine'])
/** Their folders are parts of one game. */
const familiesOfOne = new Set(['taixiu', 'fishing'])

function offence(from, to) {
  const [room, target] = [from.split('/')[0], to.split('/')[0]]
  if (target === 'assets' || !(room in mayImport)) return null
  if (!mayImport[room].includes(target)) return `${room} must not import ${target}`
  if (room !== 'games' || target !== 'games') return null
  const [a, b] = [gameOf(from), gameOf(to)]
  // What tables and card rooms of all families share.
  if (b.family === 'kit') return null
  if (a.family !== b.family) return `${a.family} must not import ${b.family}`
  if (!familiesOfOne.has(a.family) && !shared.has(b.game) && b.game !== a.game)
    return `${a.game} must not import ${b.game}`
  return null
}

const found = []
for (const name of readdirSync(src, { recursive: true })) {
  if (!name.endsWith('.ts') || /\.test\.ts$/.test(name)) continue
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
