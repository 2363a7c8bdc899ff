// npm run build: creates the folder dist/, which any web server can deliver.
// PORTAL_SETTINGS can name a JSON file with settings, such as {"host": "portal.example"}.
import { ensurePackages, root } from './install.mjs'

ensurePackages()
const { build } = await import('vite')
await build({ root, logLevel: 'warn' })
console.error('Built dist/')
