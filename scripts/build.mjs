// npm run build: the static folder dist/, for any web server. Settings of the deployment come from the file that
// PORTAL_SETTINGS names, a JSON object such as {"host": "portal.example"}.
import { ensurePackages, root } from './install.mjs'

ensurePackages()
const { build } = await import('vite')
await build({ root, logLevel: 'warn' })
console.error('Built dist/')
