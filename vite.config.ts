import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { defineConfig, type Plugin } from 'vite'
import { early } from './scripts/early.ts'
import { startLastingSandbox } from './scripts/sandbox.mjs'

/** Writes settings into the page, where the client reads them at its start. */
const settings = (values: object): Plugin => ({
  name: 'settings',
  transformIndexHtml: html =>
    html.replace(/(id="settings">)[^<]*/, () => `id="settings">${JSON.stringify(values).replaceAll('<', '\\u003c')}`),
})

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
