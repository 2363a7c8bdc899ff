/*
 * Runs the controller over a real GameConnection against the sandbox portal, whose faults refuse,
 * ignore or mute a call. The tests follow a bet from sending to its end: taken, refused,
 * unanswered, or cut off by a lost connection. Their common rule is that one bet reaches the hub
 * at most once, and that the player hears of any doubt. The messages shown gather in `told`, the
 * player's bets in `own`. Time in the client moves by loop.step, time in the game by
 * portal.control.pass.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { GameConnection } from '#core/kit/play/GameConnection'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
import type { Pushes } from '#core/net/HubSession'
import { HubName } from '#core/net/hubs'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { TestClient } from '#sandbox/testing'
import type { BetRecord } from './commands'
import { LodeController } from './LodeController'
import { LodeType } from './rules'

const portal = useGamePortal()
const { told } = portal
let root: Node
let connection: GameConnection
let lode: LodeController
let own: BetRecord[] = []
/**
 * Two numbers at 10,000 each, hence the total of 20,000 expected below.
 */
const bet = { type: LodeType.LO, numbers: [5, 37], stake: 10_000 }
const target = 'xosoHub/Bet'
const sent = () => portal.control.calls({ target }).length

beforeEach(async () => {
  root = openRoot()
  // The connection wants the handlers and the controller wants the connection. An empty object
  // goes in first and is filled before the connection opens.
  const pushes: Pushes = {}
  connection = new GameConnection({ hub: HubName.LodeHub, pushes })
  lode = new LodeController(connection)
  Object.assign(pushes, lode.pushes)
  // Treats the two events as a view does: ownBets replaces the list, ownBet adds to it.
  lode.on('ownBets', bets => (own = [...bets]))
  lode.on('ownBet', one => own.push(one))
  root.attach(connection)
  connection.open()
  // Phase 1 means that the first session message has arrived. Clearing calls, messages and bets
  // afterwards keeps the entry itself out of the counts.
  await expect.poll(() => lode.currPharse).toBe(1)
  portal.control.clearCalls()
  told.length = 0
  own = []
})
afterEach(() => {
  root.destroy()
  portal.control.clearFaults()
})

it('places a bet once, and shows it with the new balance', async () => {
  expect(lode.bet(bet)).toBe(true)
  await expect.poll(() => own).toMatchObject([{ GateName: 'Lô', BetData: '05,37', TotalBetValue: 20_000 }])
  expect(told).toEqual(['ĐẶT CỬA THÀNH CÔNG!'])
  expect(BalanceController.getBalance()).toBe(12_480_000)
  // Lets more time pass than the 10.1 seconds after which the tests below find an unanswered bet
  // in doubt.
  loop.step(11)
  expect(connection.isOpen).toBe(true)
  expect(sent()).toBe(1)
})

it('tells a refusal that the hub itself does not tell', async () => {
  // With an empty message from the hub, the text has to come from the code -14 on the client's
  // side.
  portal.control.fault({ target, kind: 'refuse', code: -14, message: '' })
  lode.bet(bet)
  await expect.poll(() => told).toEqual(['Hết thời gian đặt cược (-14)'])
})

it('says that a bet without an answer may have been taken, and asks the server anew what it has', async () => {
  const asked = () => portal.control.calls({ target: 'xosoHub/EnterLobby' }).length
  portal.control.fault({ target, kind: 'ignore' })
  lode.bet(bet)
  await expect.poll(sent).toBe(1)
  loop.step(10.1)
  expect(told).toEqual([moneyOrderText])
  await expect.poll(asked).toBe(1)
  // Entering the lobby again asks for the bets. The bet itself must not go out a second time.
  expect(sent()).toBe(1)
})

it('raises no doubt when only the answer got lost and the bet itself was told', async () => {
  // Unlike "ignore", this fault lets the bet take effect. Its success push arrives, and that is
  // enough to settle it.
  portal.control.fault({ target, kind: 'mute' })
  lode.bet(bet)
  await expect.poll(() => own.length).toBe(1)
  loop.step(10.1)
  expect(told).toEqual(['ĐẶT CỬA THÀNH CÔNG!'])
})

it('after a drop tells the doubt, sends nothing again, and sends nothing while the connection is down', async () => {
  portal.control.fault({ target, kind: 'ignore' })
  lode.bet(bet)
  await expect.poll(sent).toBe(1)
  portal.control.drop({ hub: HubName.LodeHub })
  await expect.poll(() => told.join()).toContain('Mất kết nối khi đang đặt cược')
  // Refused at once rather than queued: after the reconnection below the count is still 1.
  expect(lode.bet(bet)).toBe(false)
  expect(told.at(-1)).toBe(noAnswerText)
  await expect.poll(() => connection.isOpen).toBe(true)
  expect(sent()).toBe(1)
})

it('tells the doubt also when the phone has slept and the connection turns out to be dead', async () => {
  portal.control.fault({ target, kind: 'ignore' })
  lode.bet(bet)
  await expect.poll(sent).toBe(1)
  // The bet is already unanswered. With the ping ignored too, waking finds a dead connection, and
  // the doubt is told after about three seconds instead of ten.
  portal.control.fault({ target: 'xosoHub/PingPong', kind: 'ignore' })
  portal.wake()
  await expect.poll(() => portal.control.state().faults).toEqual([])
  loop.step(3.1)
  expect(told).toEqual(['Mất kết nối khi đang đặt cược. Vui lòng kiểm tra lại tiền cược của bạn!'])
})

it('takes no bets between the periods, and pays by the numbers that were drawn', async () => {
  portal.control.force({ game: 'lode', result: ['00005'] })
  lode.bet({ type: LodeType.DE, numbers: [5], stake: 1000 })
  await expect.poll(() => own.length).toBe(1)
  const nextDraw = vi.fn()
  lode.on('nextDraw', nextDraw)
  // The end of betting and the draw are two steps. The phase turns to 0 first, and nextDraw
  // follows when the result has come after 15 more seconds.
  portal.control.pass({ seconds: 240 })
  await expect.poll(() => lode.currPharse).toBe(0)
  expect(lode.bet(bet)).toBe(false)
  expect(told.at(-1)).toBe('VUI LÒNG CHỜ PHIÊN TIẾP THEO!')
  portal.control.pass({ seconds: 15 })
  expect(nextDraw).not.toHaveBeenCalled()
  await expect.poll(() => lode.result?.SpecialPrizeData).toBe('00005')
  expect(nextDraw).toHaveBeenCalledOnce()
  const client = await new TestClient(portal.address).signIn()
  const [last] = await client.get('xoso./api/Xoso/GetHistory', { top: '1' })
  // The drawn 00005 ends in the chosen 05, and the stake of 1000 pays 95 times: 95,000.
  expect(last).toMatchObject({ GateName: 'Đề', BetData: '05', TotalBetValue: 1000, TotalAwardValue: 95_000 })
})
