/*
 * Follows one player's money from the lobby into the fishing game and back. The steps build on
 * each other: coins must be bought before he can shoot, and the connection is dropped only after a
 * kill. The portal's balance is compared with its value at the start.
 */
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { usePortal } from './player'

const kilobyte = 1024
const limits = { scripts: 80 * kilobyte, calls: 30 }

const portal = usePortal()
const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo01')!.Balance
const callsOf = (target: string) => portal.control.calls({ target }).length

test('a player buys coins, kills a fish, loses the connection, and gets his coins back in the lobby', async () => {
  const player = await portal.enter({ as: 'demo01' })
  const before = balance()
  const scripts: Promise<number>[] = []
  // Listens before the game is opened, so its scripts count and those of the lobby do not. Bodies
  // arrive unpacked, so they are compressed again to get a size near that of the transfer.
  player.page.on('response', response => {
    if (response.request().resourceType() === 'script')
      scripts.push(response.body().then(body => gzipSync(body).byteLength))
  })

  await player.press('Bắn Cá')
  await player.press('500.000')
  const bytes = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0)
  await player.press('CHUYỂN')
  await expect.poll(balance).toBe(before - 500_000)
  await player.press('Đóng')
  await player.press('Phòng 1')
  await player.hears('Phòng 1, số dư 500.000')

  portal.control.force({ game: 'fishing', result: 'kill' })
  await player.press('Tự động')
  await player.hears('Thắng')

  // Cleared just before the drop, so the one `getJackpot` belongs to the new connection.
  portal.control.clearCalls()
  portal.control.drop({ hub: 'fish.' })
  await expect.poll(() => callsOf('getJackpot')).toBe(1)
  await player.hears('Phòng 1, số dư')
  const calls = await player.drawsSettled(3)
  console.log(`Bắn Cá: ${bytes >> 10} kB of scripts; ${calls} draw calls a frame`)
  expect(bytes).toBeGreaterThan(0)
  expect(bytes).toBeLessThan(limits.scripts)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThan(limits.calls)

  await player.press('Rời bàn')
  await player.press('Chuyển tiền')
  await player.press('RÚT VỀ ZOL')
  await player.press('200.000')
  await player.press('CHUYỂN')
  // Of the 500.000 paid in, 200.000 have come back.
  await expect.poll(balance).toBe(before - 300_000)
  await player.press('Đóng')
  await player.press('Thoát game')
  await player.sees('Hồ sơ')
  expect(callsOf('pomvuCashin')).toBe(1)
})
