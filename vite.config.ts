import { defineConfig, type Plugin } from 'vite'
import { startSandboxProcess } from './scripts/sandbox.mjs'

/** While developing, page and sandbox portal share one port, as they do under `npm start`. */
const localSettings: Plugin = {
  name: 'local-settings',
  apply: 'serve',
  transformIndexHtml: html =>
    html.replace(/(id="settings">)[^<]*/, `$1${JSON.stringify({ host: 'sandbox', address: '{origin}/{label}' })}`),
}

export default defineConfig(async ({ command, mode }) => {
  const portal = command === 'serve' && mode === 'development' ? (await startSandboxProcess()).address : null
  return {
    base: './',
    build: { target: 'es2022', assetsInlineLimit: 0, chunkSizeWarningLimit: 1000 },
    server: {
      host: '127.0.0.1',
      proxy: portal ? { '^/([a-z0-9]+\\.|sandbox)/': { target: portal, ws: true } } : undefined,
      watch: { ignored: ['**/art/**', '**/docs/**'] },
    },
    plugins: [localSettings],
  }
})
