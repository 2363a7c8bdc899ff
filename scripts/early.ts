import type { Plugin } from 'vite'
import { showsSmallPictures } from '../src/assets/screen.ts'
import { fillAddress, usualPlaces } from '../src/core/config/places.ts'
import { openCanvas } from '../src/engine/canvas.ts'

/** The pictures of the first screen. Some exist in two sizes, and the page loads only one of them. */
const firstPictures = /(ui|lobby|bay)(\.small)?-[\w-]+\.webp$/
const firstFonts = /(latin|vietnamese)-\d00-normal-[\w-]+\.woff2$/

const sheetOf = (file: string) => file.split('/').at(-1)!.split(/[.-]/)[0]!
const isSmall = (file: string) => file.includes('.small-')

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
 * This script runs in the page while the client's scripts are loading. `src/assets/sheets.ts` uses its `earlyPictures`,
 * `src/engine/device/http.ts` its `earlyReplies`, and `src/engine/context.ts` its `earlyCanvas`. For a player with a
 * stored token it sends no requests, because they must contain the token.
 */
function pageScript(pictures: string[]) {
  const small = pictures.filter(isSmall)
  const large = pictures.filter(file => !isSmall(file))
  const onlyLarge = large.filter(file => !small.some(other => sheetOf(other) === sheetOf(file)))
  return `
  earlyPictures = {}
  for (const file of (${showsSmallPictures})() ? ${JSON.stringify([...small, ...onlyLarge])} : ${JSON.stringify(large)})
    earlyPictures[new URL(file, document.baseURI)] = fetch(file, { priority: 'low' })
      .then(reply => reply.blob())
      .then(picture => createImageBitmap(picture))
      .catch(() => null)
  // After the loading screen has been drawn, unless the scripts were faster.
  requestAnimationFrame(() => setTimeout(() => {
    if (globalThis.earlyCanvas === undefined) earlyCanvas = (${openCanvas})()
  }))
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
}

/**
 * Loads pictures, fonts and the portal's first answers, and opens the graphics card's context, while the client's
 * scripts are still loading.
 */
export const early: Plugin = {
  name: 'early',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) => {
      const files = Object.keys(bundle)
      const script = `<script>{${pageScript(files.filter(file => firstPictures.test(file)))}}</script>`
      return {
        // The script reads the settings, so it stands after them. Behind a stylesheet it would have to wait for that
        // file.
        html: html.replace(/id="settings">[^<]*<\/script>/, settings => `${settings}\n    ${script}`),
        tags: files
          .filter(file => firstFonts.test(file))
          .map(href => ({
            tag: 'link',
            attrs: { rel: 'preload', as: 'font', type: 'font/woff2', crossorigin: true, href },
          })),
      }
    },
  },
}
