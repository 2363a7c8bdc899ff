import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { defineConfig, type Plugin } from 'vite'
import { early } from './scripts/early.ts'
import { inlineStyles } from './scripts/inlineStyles.ts'
import { loadingPicture } from './scripts/loadingPicture.ts'
import { startLastingSandbox } from './scripts/sandbox.mjs'
import { withoutUnusedParts } from './scripts/unusedParts.ts'

/** Writes settings into the page. The client reads them when it starts. */
const settings = (values: object): Plugin => ({
  name: 'settings',
  transformIndexHtml: html =>
    html.replace(/(id="settings">)[^<]*/, () => `id="settings">${JSON.stringify(values).replaceAll('<', '\\u003c')}`),
})

/**
 * With `npm run dev` the page reloads after every change. With `vite` alone it does not, so that pictures can be taken.
 */
const follows = process.env.npm_lifecycle_event === 'dev'

/** Restarts the sandbox when one of its files has changed, before the page reloads. */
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

/**
 * The first requests come from a small script of their own. For each request the browser looks up the line of code that
 * sent it, and for that it would read the whole large script again: a slow phone needs 0.2 s for this.
 */
const startScripts = [
  { name: 'first', test: /app\/firstFiles\.ts$/, priority: 1 },
  { name: 'start', tags: ['$initial' as const] },
]

/** PORTAL_SETTINGS can name a JSON file with the hosts and links of the deployment. */
const deployment = () =>
  process.env.PORTAL_SETTINGS ? JSON.parse(readFileSync(process.env.PORTAL_SETTINGS, 'utf8')) : {}

export default defineConfig(async ({ command, mode }) => {
  // During development the page and the sandbox use the same port, as with `npm start`.
  const sandbox = command === 'serve' && mode === 'development' ? await startLastingSandbox() : undefined
  const portal = sandbox?.address
  const own = portal ? await (await fetch(`${portal}/sandbox/settings`)).json() : deployment()
  return {
    base: './',
    // As addresses that depend on the script's own address, all pictures together would make the start slower.
    experimental: {
      renderBuiltUrl: (file: string, { hostType }: { hostType: string }) =>
        hostType === 'js' && file.endsWith('.webp') ? { runtime: JSON.stringify(file) } : undefined,
    },
    build: {
      target: 'es2022',
      // The oldest browsers in which the client runs.
      cssTarget: ['chrome85', 'safari15'],
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: 1000,
      modulePreload: { polyfill: false },
      rolldownOptions: { output: { codeSplitting: { groups: startScripts } } },
    },
    server: {
      host: '127.0.0.1',
      hmr: follows ? {} : false,
      proxy: portal ? { '^/([a-z0-9]+\\.|sandbox)/': { target: portal, ws: true } } : undefined,
      watch: { ignored: ['**/art/**', '**/docs/**'] },
    },
    plugins: [settings(own), loadingPicture, early, inlineStyles, withoutUnusedParts(), freshSandbox(sandbox?.restart)],
  }
})
