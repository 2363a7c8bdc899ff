// Windows, games, account pages and scenes are found by their names. If two had the same name, the build would succeed,
// but one of them would never be shown. So this is checked.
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

/** All scenes with their files, such as ["lobby", "lobby/lobby.stage.ts"]. */
export const scenes = () =>
  files.filter(file => file.endsWith('.stage.ts')).flatMap(file => scenesIn(file).map(name => [name, file]))

/** One message for each name that is used twice. */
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
