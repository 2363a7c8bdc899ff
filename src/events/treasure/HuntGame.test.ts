/*
 * Drives `HuntGame` without a server, by calling its handlers in the order in which answers could
 * arrive. `enter` brings a game into a known state, and the tests then compare the calls sent to
 * the hub, the messages, the windows and the game's state. The cases concern late, lost and
 * overlapping answers, where carrots could be counted twice or a spin could hang.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { LobbyController } from '#core/controllers/LobbyController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { standInForPopups } from '#core/popups/testing'
import { stepTimers } from '#engine/timers'
import { HuntGame } from './HuntGame'
import type { CarrotUserInfo, TreasureFightResult, TreasureJumpResult, TreasureUserInfo } from './records'

// PixiJS, which controllers bring along, asks which browser it runs in.
vi.hoisted(() => Object.assign(globalThis, { navigator: { userAgent: '' } }))

const told: string[] = []
const windows: string[] = []

beforeEach(() => {
  // The arrays are emptied, not replaced, because the spies below push to these same objects.
  told.length = 0
  windows.length = 0
  standInForPopups(told)
  vi.spyOn(LobbyController, 'createTreasureGiftView').mockImplementation(() => void windows.push('gift'))
  vi.spyOn(LobbyController, 'destroyTreasureGiftView').mockImplementation(() => void windows.push('-'))
})

const info = (user: Partial<CarrotUserInfo>) =>
  ({
    CarrotUserInfo: { TreasureID: 12, StatusTreasure: 0, CurrentCarrot: 10, BloodMonster: 0, ...user },
    CarrotUserStages: [],
    CarrotTreasurePrize: null,
    CurrentTile: 0,
  }) as unknown as TreasureUserInfo

const jump = (result: Partial<TreasureJumpResult>) =>
  ({ TotalJumpStep: 5, TreasureID: 12, HasTreasure: false, BloodMonster: 0, ...result }) as TreasureJumpResult

function enter(user: Partial<CarrotUserInfo> = {}) {
  const connection = sampleConnection()
  const prize = { PrizeValue: 0, CarrotValue: 3 }
  const game = new HuntGame(connection, async () => ({ ok: true, data: prize, message: '' }))
  // Reading the calls also empties the list, so each check sees only what was sent since the one
  // before.
  const calls = () => connection.sent.splice(0).map(([name]) => name)
  game.ask()
  game.onInfo(info(user))
  calls()
  return { game, connection, calls, prize }
}

const [spin, fight, ask] = [
  'treasureCarrotJumpSpinCreate',
  'treasureCarrotFightSpinCreate',
  'treasureGetCarrotUserInfo',
]

test('carrots that are claimed during the last spin can be spent', () => {
  const { game, calls } = enter({ CurrentCarrot: 1 })
  game.startAuto()
  game.onJump(jump({ Carrot: 0 }))
  // The jump result leaves 0 carrots and the claim makes it 2. The game still asks the hub before
  // it spins again, and the new spin takes 1 of the 2.
  game.takeCarrots(2)
  game.seen()
  expect([game.state.carrots, calls()]).toEqual([2, [spin, ask]])
  game.onInfo(info({ CurrentCarrot: 2 }))
  expect([told, game.state.carrots, calls()]).toEqual([[], 1, [spin]])
})

test('carrots that are claimed while a chest is open are not counted twice', async () => {
  const { game, calls, prize } = enter({ TreasureID: 2, StatusTreasure: 1, CurrentCarrot: 7 })
  await vi.waitFor(() => expect(game.state.phase).toBe('chest'))
  // After a lost connection the hub answers, too.
  game.onChest(prize)
  // The argument is the new total, not an addition: 7 becomes 12. Opening the chest must not add
  // its 3 carrots on top, since 12 is expected below.
  game.takeCarrots(12)
  game.chestOpened(prize)
  expect([game.state.carrots, calls()]).toEqual([12, [ask]])
  game.onInfo(info({ TreasureID: 3, CurrentCarrot: 12 }))
  expect(game.state).toMatchObject({ carrots: 12, treasure: 3, phase: 'idle' })
})

// The third value lists the calls expected after the question to the hub. Automatic spinning may
// go on only where it holds a spin, that is, where no treasure is waiting.
test.each([
  ['a gift', { StatusTreasure: 1, BloodMonster: -1 }, []],
  ['a boss', { StatusTreasure: 1, BloodMonster: 300 }, []],
  ['a chest', { StatusTreasure: 1 }, []],
  ['no treasure', {}, [spin]],
])('after a lost connection, automatic spins that have led to %s', (_, user, next) => {
  const { connection, game, calls } = enter()
  game.startAuto()
  connection.answer(connection.sent.length - 1)
  calls()
  game.ask()
  game.onInfo(info(user))
  expect([game.state.isAutoSpin, calls()]).toEqual([next.length > 0, [ask, ...next]])
})

test('a gift that was chosen without an answer leads to the boss', () => {
  const { game, calls } = enter({ StatusTreasure: 1, BloodMonster: -1 })
  expect(windows.splice(0)).toEqual(['gift'])
  // The player has closed the window without a choice.
  game.spinClicked()
  // Two clicks give one request: while the first question is open, the second click sends nothing.
  game.spinClicked()
  expect(calls()).toEqual([ask])
  game.onInfo(info({ StatusTreasure: 1, BloodMonster: -1 }))
  game.refresh()
  // A value above 0 instead of -1 closes the gift window and puts the boss in its place.
  game.onInfo(info({ StatusTreasure: 1, BloodMonster: 900 }))
  expect([windows, game.state.place]).toEqual([['gift', '-'], 'boss'])
  game.spinClicked()
  expect(calls()).toEqual([ask, fight])
})

test('a beaten boss leaves a chest, which is asked for again if it does not come', () => {
  const { connection, game, calls } = enter({ TreasureID: 4, StatusTreasure: 1, BloodMonster: 5 })
  game.startAuto()
  game.onFight({ BloodMonster: 0, Carrot: 9, FightsData: '0,0,5', Symbol: 1 } satisfies TreasureFightResult)
  game.seen()
  expect(game.state).toMatchObject({ isAutoSpin: false, phase: 'resting', place: 'chest' })
  // Ends the rest after the fight, so the request for the chest is the last call sent and the one
  // given up below.
  stepTimers(1.5)
  connection.giveUp(connection.sent.length - 1)
  expect(calls()).toEqual([fight, 'treasureUserGetTreasure', ask])
})

test('a refusal as a message ends the spin, although its call has no answer', () => {
  const { game, calls } = enter()
  game.startAuto()
  game.onMessage('Hệ thống bận')
  game.onInfo(info({}))
  expect([told, calls(), game.state.phase]).toEqual([['Hệ thống bận'], [spin, ask], 'idle'])
})

test('a spin without an answer costs nothing, and its late result only changes the balance', () => {
  const { connection, game, calls } = enter()
  game.startAuto()
  connection.giveUp(connection.sent.length - 1)
  game.onInfo(info({}))
  // The spin was already given up and the hub has reported 10 carrots, so the 3 in this late
  // result must not replace them.
  game.onJump(jump({ Carrot: 3, Balance: 5 }))
  expect([calls(), game.state.carrots, game.state.phase]).toEqual([[spin, ask], 10, 'idle'])
})
