import type { Plugin } from 'vite'
import { showsSmallPictures } from '../src/assets/screen.ts'
import { fillAddress, usualPlaces } from '../src/core/config/places.ts'
import { openCanvas } from '../src/engine/canvas.ts'

/** What the first screen shows: some in two sizes, of which the page fetches one. */
const firstPictures = /(ui|lobby|bay)(\.small)?-[\w-]+\.webp$/
const firstFonts = /(latin|vietnamese)-\d00-normal-[\w-]+\.woff2$/

const sheetOf = (file: string) => file.split('/').at(-1)!.split(/[.-]/)[0]!
const isSmall = (file: string) => file.includes('.small-')

/** What the lobby asks the portal first, as it does it: a service's label, none for the REST service, and a path. */
const questions = [
  ['', 'api/v1/games/config?service_id=6'],
  ['velq.', 'api/Jackpot/GetJackpotInfo?roomId=-1'],
  ['velq.', 'api/System/GetNotify'],
]

/**
 * Runs in the page while the scripts are on their way. `earlyPictures` are for `src/assets/sheets.ts`, `earlyReplies` for
 * `src/engine/device/http.ts`, `earlyCanvas` for `src/engine/context.ts`. Who has a token asks with it, and later.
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

/** Pictures, fonts, the portal's first answers and the graphics card get ready while the scripts are still on their way. */
export const early: Plugin = {
  name: 'early',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) => {
      const files = Object.keys(bundle)
      const script = `<script>{${pageScript(files.filter(file => firstPictures.test(file)))}}</script>`
      return {
        // It reads the settings, and would wait for a stylesheet before it.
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
