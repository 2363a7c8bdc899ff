import { expect, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { loadSheet } from '#assets/sheets'
import { loadFirstPictures } from '#core/pictures'
import { stage } from '#engine/stage'
import { press } from '#engine/testButtons'
import { countInPage } from '../../../tests/drawing'
import { Lobby } from './lobby/Lobby'
import { account } from './net/account'
import { FishingServer, fishAt } from './testing'

/** A phone is about this many times slower than this machine. */
const slower = 4
const limits = { milliseconds: 4, calls: 30, uploads: 0 }

/** Gives every frame the same length, 1/60 second, also when this machine draws slowly. */
function keepTime() {
  const { requestAnimationFrame } = window
  let time = Date.now()
  Date.now = () => time
  window.requestAnimationFrame = run =>
    requestAnimationFrame(() => {
      time += 1000 / 60
      run(time)
    })
}

const devTools = cdp() as unknown as { send(method: string, params?: object): Promise<{ metrics: Metric[] }> }
interface Metric {
  name: string
  value: number
}

/** Seconds in which scripts have used the processor. Other programs do not count. */
async function scriptTime() {
  const { metrics } = await devTools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'ScriptDuration')!.value
}

test('60 fish, 40 shots and 30 coins are not too much for a phone', async () => {
  keepTime()
  countInPage()
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;width:350px;height:197px'
  await Promise.all([stage.open({ element }), ...loadFirstPictures(), loadSheet('fishing')])
  const server = new FishingServer()
  server.players = [0, 1, 2, 3].map(posIndex => ({
    ...server.me,
    playerId: posIndex ? `#BOT${posIndex}` : 'me',
    posIndex,
  }))
  server.fishs = Array.from({ length: 60 }, (_, i) =>
    fishAt(i + 1, ((i % 10) - 4.5) * 130, 280 - Math.floor(i / 10) * 105),
  )
  stage.root.add(new Lobby())
  const soon = (check: () => void) => vi.waitFor(check, { timeout: 60_000 })
  await soon(() => expect(account.UsernameFish).toBe('me'))
  press('Phòng 1')
  await soon(() => expect(server.routes()).toContain('getJackpot'))

  const fill = () => {
    for (let shot = 0; shot < 40; shot++) {
      // No fish is there, so the shots fly until they end.
      const rad = 0.3 + shot / 16
      server.push('OnShoot', { playerId: `#BOT${1 + (shot % 3)}`, type: 1 + (shot % 4), rad, target: 999, cash: 1000 })
    }
    for (let id = 1; id <= 10; id++) {
      server.push('OnObjectDie', { id, value: 2500, playerId: '#BOT1' })
      server.push('OnUpdateObject', server.fishs[id - 1]!)
    }
  }
  const play = async (count: number) => {
    for (let frame = 0; frame < count; frame++) await new Promise(drawn => requestAnimationFrame(drawn))
  }
  /**
   * The lowest value of several seconds is taken, because other programs use the processor, too. They can make it slower
   * for a while, so it goes on until the limit is kept. A scene that costs too much never gets there.
   */
  let milliseconds = Number.POSITIVE_INFINITY
  for (let round = 0; round < 6 || (round < 40 && milliseconds >= limits.milliseconds); round++) {
    fill()
    await play(5)
    if (round === 1) Object.assign(window.drawing, { calls: 0, uploads: 0 })
    const before = await scriptTime()
    await play(50)
    milliseconds = Math.min(milliseconds, (slower * 1000 * ((await scriptTime()) - before)) / 50)
  }
  const { calls, uploads } = window.drawing
  console.log(`fishing: ${milliseconds.toFixed(1)} ms of script, ${calls} draw calls and ${uploads} uploads a frame`)
  expect(milliseconds).toBeLessThan(limits.milliseconds)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThanOrEqual(limits.calls)
  expect(uploads).toBeLessThanOrEqual(limits.uploads)
})
