// Windows, games, pages of the account popup and scenes of the stage page are known by their names. Two of one name would
// build, and one of them would never be seen.
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join, resolve } from 'node:path'
import { parseSync } from 'vite'

const src = resolve(import.meta.dirname, '../src')
const files = readdirSync(src, { recursive: true })
const kinds = { window: '.popup.ts', game: '.game.ts', 'account page': '.account-tab.ts' }

function keysOf({ type, expression, properties = [] }) {
  if (type === 'TSSatisfiesExpression' || type === 'TSAsExpression') return keysOf(expression)
  return properties.filter(({ key }) => key).map(({ key }) => key.name ?? key.value)
}

/** The names in `export const scenes = { ... }`. */
function scenesIn(file) {
  const { program } = parseSync(file, readFileSync(join(src, file), 'utf8'))
  return program.body
    .flatMap(({ declaration }) => declaration?.declarations ?? [])
    .filter(({ id }) => id.name === 'scenes')
    .flatMap(({ init }) => keysOf(init))
}

/** Every scene with its file, such as ["lobby", "lobby/lobby.stage.ts"]. */
export const scenes = () =>
  files.filter(file => file.endsWith('.stage.ts')).flatMap(file => scenesIn(file).map(name => [name, file]))

/** What is named twice, a line each. */
export function doubles() {
  const named = [
    ...Object.entries(kinds).flatMap(([kind, end]) =>
      files.filter(file => file.endsWith(end)).map(file => [`${kind} "${basename(file, end)}"`, file]),
    ),
    ...scenes().map(([name, file]) => [`scene "${name}"`, file]),
  ]
  const first = new Map()
  return named.flatMap(([name, file]) => {
    const other = first.get(name)
    first.set(name, other ?? file)
    return other ? [`src/${file}: a ${name} stands in src/${other} already`] : []
  })
}
