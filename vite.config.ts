import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { defineConfig, type Plugin } from 'vite'
import { startLastingSandbox } from './scripts/sandbox.mjs'
import { showsSmallPictures } from './src/assets/screen.ts'

/** Writes settings into the page, where the client reads them at its start. */
const settings = (values: object): Plugin => ({
  name: 'settings',
  transformIndexHtml: html =>
    html.replace(/(id="settings">)[^<]*/, () => `id="settings">${JSON.stringify(values).replaceAll('<', '\\u003c')}`),
})

/** What the first screen shows: some in two sizes, of which the page fetches one. */
const firstPictures = /(ui|lobby|bay)(\.small)?-[\w-]+\.webp$/
const sheetOf = (file: string) => file.split('/').at(-1)!.split(/[.-]/)[0]!
const isSmall = (file: string) => file.includes('.small-')
const firstFonts = /(latin|vietnamese)-\d00-normal-[\w-]+\.woff2$/

/** Runs in the page: `src/assets/sheets.ts` takes the pictures from `earlyPictures`. */
function fetchEarly(files: string[]) {
  const small = files.filter(isSmall)
  const large = files.filter(file => !isSmall(file))
  const hasSmall = (file: string) => small.some(other => sheetOf(other) === sheetOf(file))
  return `
  globalThis.earlyPictures = {}
  for (const file of (${showsSmallPictures})()
    ? ${JSON.stringify([...small, ...large.filter(file => !hasSmall(file))])}
    : ${JSON.stringify(large)})
    earlyPictures[new URL(file, document.baseURI)] = fetch(file, { priority: 'low' })
      .then(reply => reply.blob())
      .then(picture => createImageBitmap(picture))
      .catch(() => null)`
}

/** Fonts and pictures come, and are decoded, while the scripts are still on their way. */
const early: Plugin = {
  name: 'early',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (_html, { bundle = {} }) => {
      const files = Object.keys(bundle)
      return [
        { tag: 'script', children: fetchEarly(files.filter(file => firstPictures.test(file))) },
        ...files
          .filter(file => firstFonts.test(file))
          .map(href => ({
            tag: 'link',
            attrs: { rel: 'preload', as: 'font', type: 'font/woff2', crossorigin: true, href },
          })),
      ]
    },
  },
}

/** The page reloads with every change under `npm run dev`; a bare `vite` holds still, for taking pictures. */
const follows = process.env.npm_lifecycle_event === 'dev'

/** A changed service of the sandbox is at work when the page has loaded anew. */
const freshSandbox = (restart?: () => Promise<void>): Plugin => ({
  name: 'fresh-sandbox',
  configureServer({ watcher, ws }) {
    if (!restart || !follows) return
    const folder = join(import.meta.dirname, 'sandbox/')
    watcher.on('all', async (_event, file) => {
      if (!file.startsWith(folder) || !file.endsWith('.ts')) return
      await restart()
      ws.send({ type: 'full-reload' })
    })
  },
})

/** PORTAL_SETTINGS names a JSON file with the hosts and links of the deployment. */
const deployment = () =>
  process.env.PORTAL_SETTINGS ? JSON.parse(readFileSync(process.env.PORTAL_SETTINGS, 'utf8')) : {}

export default defineConfig(async ({ command, mode }) => {
  // While developing, page and sandbox portal share one port, as they do under `npm start`.
  const sandbox = command === 'serve' && mode === 'development' ? await startLastingSandbox() : undefined
  const portal = sandbox?.address
  const own = portal ? await (await fetch(`${portal}/sandbox/settings`)).json() : deployment()
  return {
    base: './',
    build: { target: 'es2022', assetsInlineLimit: 0, chunkSizeWarningLimit: 1000, modulePreload: { polyfill: false } },
    server: {
      host: '127.0.0.1',
      hmr: follows ? {} : false,
      proxy: portal ? { '^/([a-z0-9]+\\.|sandbox)/': { target: portal, ws: true } } : undefined,
      watch: { ignored: ['**/art/**', '**/docs/**'] },
    },
    plugins: [settings(own), early, freshSandbox(sandbox?.restart)],
  }
})
