/*
 * Plays the slot game with one player and one portal for all tests. The first test opens the game,
 * and the later ones go on from where the player stands, so they need this order and cannot run
 * alone. Only the record of calls is cleared in between; balances carry over, so tests compare
 * them with a value read at their own start.
 */
import { gzipSync } from 'node:zlib'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { closeBrowser, openPortal, Player, type Portal } from './player'

const kilobyte = 1024
const limits = { scripts: 80 * kilobyte, calls: 100 }
/**
 * The price of one spin at the bet with which the game opens. The expected balances depend on it.
 */
const stake = 2500

let portal: Portal
let player: Player

beforeAll(async () => {
  portal = await openPortal()
  player = await Player.enter(portal, { as: 'demo01' })
})
beforeEach(() => portal.control.clearCalls())
afterAll(async () => {
  await closeBrowser()
  await portal.close()
})

const written = (amount: number) => amount.toLocaleString('vi-VN')
const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo01')!.Balance
const callsOf = (target: string) => portal.control.calls({ target }).length
/**
 * Queues one result for each coming spin, paid or free.
 */
const force = (...results: unknown[]) => {
  for (const result of results) portal.control.force({ game: 'haitac', result })
}

/** The game opens its first room by itself. */
async function enterGame() {
  await player.press('Hải Tặc')
  await player.sees('Quay')
}

test('the game loads few bytes and needs little of the graphics card', async () => {
  const scripts: Promise<number>[] = []
  // Set before the game is opened, or its first scripts would be missed.
  player.page.on('response', response => {
    if (response.request().resourceType() === 'script')
      scripts.push(response.body().then(body => gzipSync(body).byteLength))
  })
  await enterGame()
  const bytes = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0)
  force('lose', 'lose')
  // During the first spin the letters of its number are drawn.
  await player.press('Quay')
  await player.hears('Số dư')
  await player.press('Quay')
  const calls = await player.drawsSettled(2.5)
  console.log(`Hải Tặc: ${bytes >> 10} kB of scripts; spinning: ${calls} draw calls a frame`)
  expect(bytes).toBeGreaterThan(0)
  expect(bytes).toBeLessThan(limits.scripts)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThan(limits.calls)
  await player.press('Nhanh')
  await player.sees('Quay')
})

test('one press is one spin; a win is paid and shown', async () => {
  const before = balance()
  force('lose', 'win')
  await player.press('Quay')
  await player.hears(`Số dư ${written(before - stake)}`)
  await player.press('Quay')
  await player.hears('Thắng')
  await player.hears(`số dư ${written(balance())}`)
  // Two stakes were paid, so a balance above `before - 5000` means that the win paid something,
  // whatever its size.
  expect(balance()).toBeGreaterThan(before - 2 * stake)
  expect(callsOf('Spin')).toBe(2)
})

test('free spins can be won, continued after leaving the game, and cost nothing', async () => {
  force({ freeSpins: 2 }, 'lose', 'win')
  await player.press('Quay')
  await player.hears('freespin hệ số nhân')
  // Read after the paid spin, so from here on a free spin that loses must leave the balance as it
  // is.
  const before = balance()
  await player.press('Quay')
  await player.hears(`Số dư ${written(before)}`)

  await player.press('Phòng')
  await player.press('Thoát game')
  await enterGame()
  await player.press('Nhanh')
  await player.press('Quay')
  await player.hears('từ lượt quay miễn phí')
  await player.sees('Tăng cược')
  // The second free spin was played after leaving and coming back, so the count covers both
  // visits.
  expect([callsOf('Spin'), callsOf('FreeSpin')]).toEqual([1, 2])
  expect(balance()).toBeGreaterThan(before)
})

test('when the connection is lost during a spin, it is paid once, and the balance is right', async () => {
  const before = balance()
  force('silence', 'lose')
  await player.press('Quay')
  await expect.poll(() => callsOf('Spin')).toBe(1)
  // The portal has booked the spin, though the client has heard nothing. The result may be a win,
  // so the balance is only known not to fall by more than one stake.
  const afterwards = balance()
  expect(afterwards).toBeGreaterThanOrEqual(before - stake)
  portal.control.drop({ hub: 'egyptHub', forget: true })
  await expect.poll(() => callsOf('PlayNow')).toBe(1)
  await player.sees('Quay')
  // After the new connection the client must neither send the spin again nor change the balance.
  expect([callsOf('Spin'), balance()]).toEqual([1, afterwards])
  await player.press('Quay')
  await player.hears(`Số dư ${written(afterwards - stake)}`)
  expect(player.errors).toEqual([])
})
