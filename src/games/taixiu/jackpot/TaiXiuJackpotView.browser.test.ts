/*
 * Checks that a won jackpot is claimed once, whatever ends the offer: a press, the clock or the
 * window closing. Each test starts with the board open for session 7 while the table already
 * reports session 8. Replies come from the entries in answers, and the tests compare the requests
 * in sent and the messages in told.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText } from '#core/net/answer'
import { ServerConnector } from '#core/net/ServerConnector'
import { answers, leaveStage, openStage, press, sent, standInForPortal, told } from '#core/testing'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { NumberLabel } from '#engine/widgets/numberLabel'
import type { SessionInfo } from '../records'
import { DiceController } from '../TaiXiuController'
import { taiXiu } from '../table'
import { TaiXiuJackpotView } from './TaiXiuJackpotView'

const path = 'reward-tx-jackpot'
const claim = { path, body: { session_id: 7, jackpot_amount: 500_000 } }
const claimText = 'NHẬN THƯỞNG'

/**
 * Inactive nodes are skipped with all their children, so the result holds just the figures on
 * visible panels.
 */
const figuresIn = (node: Node): string[] =>
  node.active ? [node.get(NumberLabel)?.text ?? '', ...node.children.flatMap(figuresIn)].filter(Boolean) : []
/**
 * Goes one second at a time, so that timers and tweens pass through the seconds between.
 */
const pass = (seconds: number) => {
  for (let left = seconds; left > 0; left--) loop.step(1)
}

let view: TaiXiuJackpotView
let controller: DiceController
let refreshed: () => number
beforeAll(() => openStage())
beforeEach(() => {
  standInForPortal()
  ServerConnector.setToken('token')
  // The view calls this after the answer has come, also after a failure, so waiting for the count
  // means waiting for the answer.
  const refresh = vi.spyOn(LobbyController, 'refreshAccountInfo').mockImplementation(() => {})
  refreshed = () => refresh.mock.calls.length
  answers[path] = async () => ({ success: 1, data: { Amount: 42_000 } })

  controller = new DiceController(taiXiu)
  const tell = (SessionID: number, AmountHuTaiXiu: number) =>
    controller.updateInfo({ SessionID, AmountHuTaiXiu, CurrentState: TaiXiuState.RESULT } as SessionInfo)
  tell(7, 500_000)
  view = new TaiXiuJackpotView(controller)
  stage.root.add(view)
  controller.showJackpot()
  // The next session begins before the player has taken his reward.
  tell(8, 100)
})
afterEach(() => {
  ServerConnector.setToken(null)
  leaveStage()
})

it.each<[string, () => void]>([
  [
    'two presses',
    () => {
      press(claimText)
      press(claimText)
    },
  ],
  ['the end of its time', () => pass(5)],
  [
    'a press and the end of its time',
    () => {
      // The steps leave no time for the answer, so the five seconds of the offer end while the
      // request is open. The press has already taken the claim, and the timer finds nothing due.
      press(claimText)
      pass(6)
    },
  ],
])('requests the reward once, after %s, and counts it up', async (_, act) => {
  expect(figuresIn(view.node)).toEqual(['500.000'])
  act()
  await expect.poll(refreshed).toBe(1)
  // Counting up takes three seconds, so after four the full amount stands.
  pass(4)
  expect(figuresIn(view.node)).toEqual(['42.000'])
  expect(sent).toEqual([claim])
  // Eight seconds in total are more than the six for which the reward is shown.
  pass(4)
  expect(figuresIn(view.node)).toEqual([])
})

it.each([
  ['a refusal', { success: 0, message: 'Đã nhận rồi' }, 'Đã nhận rồi'],
  ['no answer', null, moneyOrderText],
])('shows a message after %s, and the player can go on', async (_, reply, text) => {
  answers[path] = async () => reply ?? Promise.reject(new Error('offline'))
  press(claimText)
  await expect.poll(() => told).toEqual([text])
  expect(figuresIn(view.node)).toEqual([])
  expect(refreshed()).toBe(1)
  controller.showJackpot()
  press(claimText)
  await expect.poll(refreshed).toBe(2)
  expect(sent).toHaveLength(2)
})

it.each([
  ['requests the reward when the window closes before the player has done it', false],
  ['shows no message when the window closes during the request', true],
])('%s', async (_, pressed) => {
  if (pressed) press(claimText)
  view.node.destroy()
  await expect.poll(refreshed).toBe(1)
  expect(sent).toEqual([claim])
  expect(told).toEqual([])
})

it('requests nothing for a player who has signed out', () => {
  // The token has to go before the window closes, since the cleanup looks for it before it sends
  // the claim.
  ServerConnector.setToken(null)
  view.node.destroy()
  expect(sent).toEqual([])
})
