/**
 * Draws the sheets of pictures in a browser and writes them to src/assets/sheets. Names as arguments draw only those
 * sheets.
 */
import { readdirSync } from 'node:fs'
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { chromium } from 'playwright'
import sharp from 'sharp'
import { createServer, type Plugin } from 'vite'
import { chromium as chromiumPath, ensureChromium } from '../scripts/chromium.mjs'
import type { DrawnSheet } from './sheet'
import { packing, saveSmall, target } from './small'

const root = import.meta.dirname

/** Delivers single icons by their names. The whole set is far too large for a page. */
async function icons(): Promise<Plugin> {
  const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json')
  const set: { width: number; height: number; icons: Record<string, { body: string }> } = JSON.parse(
    await readFile(file, 'utf8'),
  )
  return {
    name: 'icons',
    configureServer: server => {
      server.middlewares.use('/icon', (request, response) => {
        const icon = set.icons[request.url!.slice(1).replace('.svg', '')]
        response.statusCode = icon ? 200 : 404
        response.setHeader('Content-Type', 'image/svg+xml')
        response.end(
          icon &&
            `<svg xmlns="http://www.w3.org/2000/svg" width="512" height="512" viewBox="0 0 ${set.width} ${set.height}">${icon.body}</svg>`,
        )
      })
    },
  }
}

/** Writes each frame in its own line, so that the changes can be read in the history. */
const format = ({ scale, small, frames }: DrawnSheet) =>
  `{\n  "scale": ${scale},${small ? `\n  "small": ${small},` : ''}\n  "frames": {\n${Object.entries(frames)
    .map(([name, frame]) => `    ${JSON.stringify(name)}: ${JSON.stringify(frame)}`)
    .join(',\n')}\n  }\n}\n`

async function save(name: string, sheet: DrawnSheet) {
  const { width, height, colours, scale, small, quality, frames } = sheet
  const drawn = sharp(Buffer.from(colours, 'base64'), { raw: { width, height, channels: 4 } })
  const picture = await drawn.clone().webp(packing(quality)).toBuffer()
  await writeFile(join(target, `${name}.webp`), picture)
  await saveSmall(name, drawn, { scale, small, quality })
  await writeFile(join(target, `${name}.json`), format(sheet))
  console.log(`${name}: ${Object.keys(frames).length} pictures, ${width} x ${height}, ${picture.length} bytes`)
}

const known = readdirSync(join(root, 'sheets')).map(file => file.replace('.ts', ''))
const wanted = process.argv.slice(2)
const unknown = wanted.filter(name => !known.includes(name))
if (unknown.length) throw new Error(`No such sheet: ${unknown.join(', ')}. There are ${known.join(', ')}.`)

ensureChromium()
const server = await createServer({
  configFile: false,
  root,
  logLevel: 'warn',
  cacheDir: join(root, '../node_modules/.vite-art'),
  plugins: [await icons()],
  server: { host: '127.0.0.1', port: 0, watch: null },
})
await server.listen()
const browser = await chromium.launch({ executablePath: chromiumPath() })
try {
  const page = await browser.newPage()
  page.on('pageerror', error => console.error(error))
  await page.goto(server.resolvedUrls!.local[0]!)
  await page.waitForFunction(() => 'drawSheet' in window)
  await mkdir(target, { recursive: true })
  for (const name of wanted.length ? wanted : known)
    await save(name, await page.evaluate(n => window.drawSheet(n), name))
} finally {
  await browser.close()
  await server.close()
}
