import type { Plugin } from 'vite'
import { fillAddress, usualPlaces } from '../src/core/config/places.ts'

/**
 * The first requests of the lobby. Each has the label of a service, or an empty one for the REST service, and a path.
 * They must be exactly those that the lobby sends.
 */
const questions = [
  ['', 'api/v1/games/config?service_id=6'],
  ['velq.', 'api/Jackpot/GetJackpotInfo?roomId=-1'],
  ['velq.', 'api/System/GetNotify'],
]

/**
 * This script runs in the page while the client's scripts are loading. `src/engine/device/http.ts` uses its
 * `earlyReplies`. For a player with a stored token it sends no requests, because they must contain the token.
 */
const pageScript = `
  earlyReplies = {}
  if (!localStorage.getItem('@atn') && !location.search.includes('access_token')) {
    const { host, address, apiLabel } = { ...${JSON.stringify(usualPlaces)}, ...JSON.parse(document.getElementById('settings').textContent) }
    for (const [label, path] of ${JSON.stringify(questions)}) {
      const full = (${fillAddress})(address, { origin: location.origin, label: label || apiLabel, host }) + '/' + path
      const headers = { 'Content-Type': 'application/json; charset=UTF-8' }
      earlyReplies[full] = fetch(full, { headers, credentials: 'include', priority: 'low', signal: AbortSignal.timeout?.(10000) })
        .then(async reply => ({ status: reply.status, text: await reply.text() }))
        .catch(() => null)
    }
  }
`

/** Sends the portal's first requests while the client's scripts are loading. */
export const early: Plugin = {
  name: 'early',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    // The script reads the settings, so it stands after them. Behind a stylesheet it would have to wait for that file.
    handler: html =>
      html.replace(/id="settings">[^<]*<\/script>/, settings => `${settings}\n    <script>{${pageScript}}</script>`),
  },
}
