import type { CDPSession } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { closeBrowser, openPortal, Player, type Portal } from './player'

let portal: Portal
let player: Player

declare global {
  interface Window {
    /** Lets this many seconds pass at once. */
    pass: (seconds: number) => Promise<void>
  }
}

/** Runs in the page. The test decides when its frames come; there are four in a second. */
function takeTheClock() {
  // Nobody sees the pictures, and drawing them would need most of the time.
  const card = WebGL2RenderingContext.prototype
  card.drawElements = card.drawElementsInstanced = () => {}
  let waiting: FrameRequestCallback[] = []
  let now = performance.now()
  window.requestAnimationFrame = run => waiting.push(run)
  window.pass = async seconds => {
    for (let quarter = 0; quarter < seconds * 4; quarter++) {
      now += 250
      const frame = waiting
      waiting = []
      for (const run of frame) run(now)
      // The servers need real time to answer.
      if (quarter % 20 === 0) await new Promise(resolve => setTimeout(resolve, 4))
    }
  }
}

beforeAll(async () => {
  portal = await openPortal()
  player = await Player.enter(portal, { as: 'demo01', width: 400, height: 225 })
  await player.page.evaluate(takeTheClock)
})
afterAll(async () => {
  await closeBrowser()
  await portal.close()
})

/** Spends this many minutes in the lobby, while others play and win. */
async function spend(minutes: number) {
  for (let minute = 0; minute < minutes; minute++) {
    portal.control.feed({ game: '4', room: 4, amount: 5_000 })
    portal.control.pass({ seconds: 60 })
    if (minute % 3 === 0)
      portal.control.jackpot({ NickName: `nguoichoi_${minute}`, JackpotValue: 1_000_000 + minute, GameName: 'Ai Cập' })
    if (minute % 10 === 0) portal.control.notice({ text: `Thông báo ${minute}` })
    await player.page.evaluate(() => window.pass(60))
  }
}

/** Bytes of the page's own objects and texts. The code that the browser compiles from time to time does not count. */
async function bytesOfObjects(session: CDPSession) {
  const chunks: string[] = []
  const read = ({ chunk }: { chunk: string }) => void chunks.push(chunk)
  session.on('HeapProfiler.addHeapSnapshotChunk', read)
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false })
  session.off('HeapProfiler.addHeapSnapshotChunk', read)
  const { snapshot, nodes } = JSON.parse(chunks.join(''))
  const fields: string[] = snapshot.meta.node_fields
  const kinds: string[] = snapshot.meta.node_types[0]
  const [kind, size] = [fields.indexOf('type'), fields.indexOf('self_size')]
  let sum = 0
  for (let node = 0; node < nodes.length; node += fields.length)
    if (!['code', 'native', 'hidden'].includes(kinds[nodes[node + kind]]!)) sum += nodes[node + size]
  return sum
}

async function held(session: CDPSession) {
  await session.send('HeapProfiler.collectGarbage')
  const { metrics } = await session.send('Performance.getMetrics')
  const value = (name: string) => metrics.find(metric => metric.name === name)!.value
  return {
    kilobytes: Math.round((await bytesOfObjects(session)) / 1024),
    elements: value('Nodes'),
    listeners: value('JSEventListeners'),
  }
}

test('after an hour in the lobby nothing has grown', async () => {
  const session = await player.page.context().newCDPSession(player.page)
  await session.send('Performance.enable')
  // At the beginning memory grows, because code is compiled and caches are filled.
  await spend(30)
  const before = await held(session)
  await spend(60)
  const after = await held(session)
  console.log(`after half an hour ${JSON.stringify(before)}, an hour later ${JSON.stringify(after)}`)
  expect(after.kilobytes).toBeLessThan(before.kilobytes + 200)
  expect(after.elements).toBeLessThan(before.elements + 20)
  expect(after.listeners).toBeLessThan(before.listeners + 20)
})

test('behind a slot game the lobby sends no requests', async () => {
  const polls = () =>
    ['api/Jackpot/GetJackpotInfo', 'api/System/GetNotify'].flatMap(target => portal.control.calls({ target })).length
  portal.control.clearCalls()
  await spend(1)
  await expect.poll(polls).toBeGreaterThan(10)
  await player.press('Hải Tặc')
  const lobby = player.page.getByTitle('Rút ZOL')
  await expect.poll(() => player.page.evaluate(() => window.pass(1)).then(() => lobby.count())).toBe(0)
  portal.control.clearCalls()
  await spend(2)
  expect(polls()).toBe(0)
})
