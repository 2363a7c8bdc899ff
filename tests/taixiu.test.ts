/*
 * Plays at the two dice tables from the bet to the payment, and measures what they load and draw.
 * Time in the sandbox moves only when a test passes it. So a guest from `watch` listens at the
 * table and passes seconds until the wanted phase has come, and `deal` uses him to fix the dice
 * and reach a fresh session before the player sits down. The tables run on from one test to the
 * next.
 */
import { expect, test } from 'vitest'
import { TaiXiuState } from '#core/config/taixiu'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { TestClient, type TestWindow } from '#sandbox/testing'
import { type Player, usePortal } from './player'

const kilobyte = 1024
/**
 * Scripts are counted in bytes as they come over the network, draw calls for one frame.
 */
const limits = { scripts: 80 * kilobyte, calls: 100 }
const { BETTING, END_BETTING, RESULT } = TaiXiuState

const portal = usePortal()
let player: Player

interface Table {
  title: string
  game: string
  label: SubdomainName
  hub: HubName
}

const plain: Table = { title: 'Tài Xỉu', game: 'taixiu', label: SubdomainName.TAI_XIU, hub: HubName.LuckyDiceHub }
const md5: Table = {
  title: 'Tài Xỉu MD5',
  game: 'taixiumd5',
  label: SubdomainName.TAI_XIU_MD5,
  hub: HubName.Md5LuckyDiceHub,
}

/** A guest at the table. He tells the test how far the session is. */
async function watch({ label, hub }: Table) {
  const guest: TestWindow = await new TestClient(portal.address).open(label, hub)
  let [info] = await guest.push(MethodHubOnName.SESSION_INFO)
  return async (phase: TaiXiuState) => {
    // No time passes if the phase is already there. `info` is kept between calls, so one guest can
    // lead through several phases.
    while (info.CurrentState !== phase) {
      portal.control.pass({ seconds: 1 })
      ;[info] = await guest.push(MethodHubOnName.SESSION_INFO)
    }
  }
}

async function sitDown(title: string) {
  await player.press(title)
  await player.sees('Đặt Tài')
}

/**
 * Returns a poll that still needs a matcher, because the stake reaches the caption a moment later.
 */
const staked = (side: string) => expect.poll(() => player.titleOf(`Đặt ${side}`))

/** Chooses the dice of the next session in which the player can bet. */
async function deal(table: Table, dice: readonly number[]) {
  const until = await watch(table)
  // The hash of the running session may be published already, and then its dice cannot change. So two sessions get
  // these dice.
  for (let i = 0; i < 2; i++) portal.control.force({ game: table.game, result: dice })
  // The table may be in BETTING already, and waiting for that alone would return at once. The way
  // through RESULT makes sure that a new session has begun.
  await until(RESULT)
  await until(BETTING)
  return until
}

async function bet(side: string, chip: string) {
  await player.press(`Đặt ${side}`)
  await player.press(chip)
  await player.press('ĐẶT')
}

test('a player bets, is refused, reloads the page, loses the connection and is paid', async () => {
  player = await portal.enter({ as: 'demo01' })
  const until = await deal(plain, [6, 6, 5])
  await sitDown(plain.title)
  await bet('Tài', '50K')
  await player.hears('Đặt cược thành công!')
  await bet('Xỉu', '10K')
  await player.hears('Không được đặt hai bên')
  // The refused bet must leave the first stake as it was.
  await staked('Tài').toBe('Đặt Tài: đã đặt 50.000')

  await player.open('demo01')
  await sitDown(plain.title)
  // The page has been loaded anew, so the stake must come from the server.
  await staked('Tài').toBe('Đặt Tài: đã đặt 50.000')

  await until(END_BETTING)
  // The connection is lost between the bet and the result, so the page must find its way back to
  // hear it.
  portal.control.drop({ hub: plain.hub, account: 'demo01', forget: true })
  await until(RESULT)
  // The dice 6, 6 and 5 make 17.
  await player.hears('Tổng 17: TÀI thắng')
  await until(BETTING)
  await staked('Tài').toBe('Đặt Tài')
})

test('the MD5 table accepts bets and pays', async () => {
  player = await portal.enter({ as: 'demo02' })
  const until = await deal(md5, [1, 2, 1])
  await sitDown(md5.title)
  await bet('Xỉu', '100K')
  await player.hears('Đặt cược thành công!')
  await until(RESULT)
  await player.hears('Nhận ')
})

test('the dice tables need little when they open and while they run', async () => {
  // The last test has left the tables when bets were closed, and time stands still.
  await (await watch(plain))(BETTING)
  player = await portal.enter({ as: 'demo01' })
  const session = await player.page.context().newCDPSession(player.page)
  await session.send('Network.enable')
  const scripts = new Set<string>()
  let bytes = 0
  // This event knows the type but not the final size, and the next one knows the size but not the
  // type. The request's id joins them.
  session.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script') scripts.add(requestId)
  })
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength
  })
  await player.press(plain.title)
  await player.sees('Đặt Tài')
  // The value is taken before the second table opens, so it covers the first one alone.
  const opened = bytes
  await player.press(md5.title)
  await player.page.waitForTimeout(3000)

  // A second passes in the sandbox for each real one, so the drawing is measured while both tables
  // run.
  const clock = setInterval(() => portal.control.pass({ seconds: 1 }), 1000)
  const busy = await player.draws(5)
  clearInterval(clock)
  console.log(`a dice table: ${opened >> 10} kB of scripts; both over the lobby: ${busy.calls} draw calls a frame`)
  expect(opened).toBeGreaterThan(0)
  expect(opened).toBeLessThan(limits.scripts)
  expect(busy.calls).toBeGreaterThan(0)
  expect(busy.calls).toBeLessThan(limits.calls)
})
