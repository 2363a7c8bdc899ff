/*
 * Measures what the lobby costs: bytes, pixels and seconds until it can be used, and draw calls
 * and uploads once it stands. The loading tests start a browser of their own through `load`, which
 * takes the page's own timings and the counts of `countInPage`. The last test enters as a player
 * and measures over a few seconds at a time. The numbers are also logged, so that a slow growth
 * shows before a limit is reached.
 */
import { chromium as browsers, type Page } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { chromium } from '../scripts/chromium.mjs'
import { countDrawing } from './drawing'
import { closeBrowser, openPortal, Player, type Portal } from './player'

const kilobyte = 1024
const limits = { scripts: 195 * kilobyte, calls: 100, uploads: 1 }

let portal: Portal
beforeAll(async () => {
  portal = await openPortal()
})
afterAll(async () => {
  await closeBrowser()
  await portal.close()
})

const screens = {
  phone: { width: 844, height: 390, deviceScaleFactor: 3 },
  monitor: { width: 1920, height: 1080, deviceScaleFactor: 1 },
}

/** Opens the lobby in a new browser. Returns what was loaded, and when the lobby could be used. */
async function load(
  { deviceScaleFactor, ...size }: (typeof screens)['phone'],
  prepare: (page: Page) => Promise<unknown>,
) {
  // A new browser has an empty cache. Files from a cache would report a `transferSize` of 0 and
  // make the lobby look smaller than it is.
  const browser = await browsers.launch({ executablePath: chromium() })
  const page = await browser.newPage({ viewport: size, screen: size, deviceScaleFactor })
  // Must come before `goto`: the counting script reaches only pages opened after it is added, and
  // a slow network has to be slow from the first byte.
  await prepare(page)
  await page.goto(portal.address)
  await page.waitForFunction(() => performance.getEntriesByName('lobby').length > 0, undefined, { timeout: 60_000 })
  const { drawing, ready, resources } = await page.evaluate(() => ({
    drawing: window.drawing,
    ready: performance.getEntriesByName('lobby')[0]!.startTime,
    resources: (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map(
      ({ name, responseEnd, transferSize }) => ({ name, responseEnd, transferSize }),
    ),
  }))
  await browser.close()
  // Files still loading when the lobby stands are left out. The HTML page itself is not among the
  // resource entries and is not counted either.
  const before = resources.filter(({ responseEnd }) => responseEnd <= ready)
  const bytesOf = (some: typeof before) => some.reduce((sum, { transferSize }) => sum + transferSize, 0)
  return {
    scripts: bytesOf(before.filter(({ name }) => name.endsWith('.js'))),
    everything: bytesOf(before),
    seconds: ready / 1000,
    drawing,
  }
}

test.each([
  ['phone', 560, 7],
  ['monitor', 750, 11],
] as const)('on a %s, the lobby can be used after few bytes and pixels', async (screen, kilobytes, megapixels) => {
  const { scripts, everything, drawing } = await load(screens[screen], countDrawing)
  const { pixels, contexts } = drawing
  // The shift rounds down for the log, but the limits compare bytes: 200,000 bytes are shown as
  // 195 kB and still exceed 195 * 1024 = 199,680.
  const [all, code, million] = [everything >> 10, scripts >> 10, (pixels / 1e6).toFixed(1)]
  console.log(`${screen}: ${code} kB of scripts, ${all} kB in all; ${million} million pixels to the graphics card`)
  expect(scripts).toBeGreaterThan(0)
  expect(scripts).toBeLessThan(limits.scripts)
  expect(everything).toBeLessThan(kilobytes * kilobyte)
  expect(pixels).toBeGreaterThan(0)
  expect(pixels).toBeLessThan(megapixels * 1e6)
  // Opening a context takes a phone long.
  expect(contexts).toBe(1)
})

test('measures how long a player with a slow phone waits', async () => {
  const { seconds } = await load(screens.phone, async page => {
    const session = await page.context().newCDPSession(page)
    // The protocol wants bytes a second, so 9 Mbps become 1,125,000.
    const speed = (9 * 1_000_000) / 8
    await session.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 100,
      downloadThroughput: speed,
      uploadThroughput: speed,
    })
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  })
  console.log(`at 9 Mbps, 100 ms and a quarter of the processor the lobby stands after ${seconds.toFixed(1)} s`)
  // There is no upper limit, as the time depends on the machine that runs the test.
  expect(seconds).toBeGreaterThan(0)
})

test('the lobby needs little of the graphics card', async () => {
  const player = await Player.enter(portal, { as: 'demo01' })
  await player.draws(2)
  portal.control.topup({ account: 'demo01', amount: 10_000, text: 'Nạp thành công 10.000' })
  const busy = await player.draws(3)
  // Each banner is sent to the graphics card when it is first shown. On a busy machine the last one comes later.
  await player.draws(14)
  let uploads = 0
  // Repeats a measurement of three seconds until one is quiet enough, and keeps its value for the
  // log.
  const rest = async () => {
    uploads = (await player.draws(3)).uploads
    return uploads
  }
  await expect.poll(rest, { timeout: 60_000 }).toBeLessThanOrEqual(limits.uploads)
  console.log(`the lobby: ${busy.calls} draw calls a frame; at rest ${uploads} uploads a frame`)
  expect(busy.calls).toBeGreaterThan(0)
  expect(busy.calls).toBeLessThan(limits.calls)
})
