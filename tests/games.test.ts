import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const kilobyte = 1024
const limits = { scripts: 80 * kilobyte, calls: 100 }

interface Game {
  /** The caption of its tile. */
  tile: string
  /** A button that tells that the game stands. */
  ready: string
  /** Seconds until the table takes bets. */
  waits?: number
  /** Buttons of a round, one after the other. */
  round: readonly string[]
  /** What the player hears then. */
  told: string
  /** Buttons on the way back to the lobby. */
  leave: readonly string[]
}

/** Every game has a line here: it is opened, played and left again, and what it costs is measured. */
const games: readonly Game[] = [
  { tile: 'Hải Tặc', ready: 'Quay', round: ['Quay'], told: 'Số dư', leave: ['Thoát game'] },
  { tile: 'Tài Xỉu', ready: 'Đặt Tài', round: ['Đặt Tài', '50K', 'ĐẶT'], told: 'thành công', leave: ['Đóng'] },
  { tile: 'Tài Xỉu MD5', ready: 'Đặt Xỉu', round: ['Đặt Xỉu', '10K', 'ĐẶT'], told: 'thành công', leave: ['Đóng'] },
  { tile: 'Xóc Dĩa', ready: 'CHẴN', waits: 7, round: ['CHẴN'], told: 'CHẴN', leave: ['Quay lại'] },
]

const portal = usePortal()

/** Counts the scripts that come from now on. */
function countScripts({ page }: Player) {
  const sizes: Promise<number>[] = []
  page.on('response', response => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then(body => gzipSync(body).byteLength))
  })
  return async () => (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
}

test.each(games)('$tile is played, and costs little', async ({ tile, ready, waits = 0, round, told, leave }) => {
  const player = await portal.enter({ as: 'demo01' })
  // What runs behind the lobby comes a moment after it.
  await player.page.waitForLoadState('networkidle')
  const scripts = countScripts(player)
  await player.press(tile)
  await player.sees(ready)
  const bytes = await scripts()
  portal.control.pass({ seconds: waits })
  for (const button of round) await player.press(button)
  await player.hears(told)
  const { calls, uploads } = await player.draws(1)
  console.log(`${tile}: ${bytes >> 10} kB of scripts; ${calls} draw calls and ${uploads} uploads a frame`)
  expect(bytes).toBeGreaterThan(0)
  expect(bytes).toBeLessThan(limits.scripts)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThan(limits.calls)
  for (const button of leave) await player.press(button)
  await player.missesSoon(ready)
  await player.sees(tile)
})
