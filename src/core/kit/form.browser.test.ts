/*
 * Checks what happens to orders of money when answers are lost or late, when the player changes,
 * and when he presses again. Popups are replaced: their texts are collected in `told`, and
 * `refreshed` counts how often the account is read again. Both start anew before each test. Most
 * tests hold an answer back in a promise and release it at a chosen moment, so that something can
 * happen while the order is under way.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { type Answer, moneyOrderText, noAnswerText, unanswered } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { standInForPopups } from '#core/popups/testing'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { button } from '#engine/widgets/button'
import { submitOrder } from './form'
import { readUnasked } from './readUnasked'

beforeAll(() => openStage())

let told: string[]
let refreshed: number

beforeEach(() => {
  told = []
  refreshed = 0
  standInForPopups(told)
  LobbyController.setLobbyView({ alive: true, refreshAccountInfo: () => refreshed++ } as never)
})

test('an order is sent once, and the balance is loaded again even if the answer was lost', async () => {
  let lose = () => {}
  const send = vi.fn(() => new Promise<Answer<unknown>>(resolve => (lose = () => resolve(unanswered(moneyOrderText)))))
  const order = () => submitOrder({ button: null, checks: [], send })
  const first = order()
  // The first order still waits under the busy overlay, so the second ends with null before it
  // reaches `send`.
  expect(await order()).toBeNull()
  expect(send).toHaveBeenCalledTimes(1)
  lose()
  expect(await first).toBeNull()
  expect(told).toEqual([moneyOrderText])
  expect(refreshed).toBe(1)
})

test('a list that cannot be read after an order does not replace the answer to it', async () => {
  // Only the date is faked, so promises and timers go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  PopupController.showMessage('Đã chuyển')
  expect(await readUnasked(Promise.resolve(unanswered()))).toBeNull()
  expect(told).toEqual(['Đã chuyển'])
  vi.setSystemTime(Date.now() + 3000)
  await readUnasked(Promise.resolve(unanswered()))
  expect(told).toEqual(['Đã chuyển', noAnswerText])
  vi.useRealTimers()
})

test('the next player neither hears how an order of the last one ended nor loses what he has typed', async () => {
  const spent = vi.fn()
  const answers: Answer<unknown>[] = [{ ok: true, data: null, message: 'Đã chuyển' }, unanswered(moneyOrderText)]
  for (const answer of answers) {
    // The player must be signed in before the order starts. For a guest, `submit` does not compare
    // players at all.
    LoginController.setLoginState(true)
    let end = () => {}
    const order = submitOrder({
      button: null,
      checks: [],
      send: () => new Promise<Answer<unknown>>(go => (end = () => go(answer))),
      spent,
      recheck: spent,
    })
    // The player changes while the answer is held back. The order then ends with null, whether it
    // succeeded or got no answer, and neither the fields nor the account are touched.
    LoginController.clear()
    LoginController.setLoginState(true)
    end()
    expect(await order).toBeNull()
  }
  expect([told, spent.mock.calls, refreshed]).toEqual([[], [], 0])
  LoginController.clear()
})

test.each([
  ['has the money after all', 500, false, [], 1],
  ['has too little money', 499, false, ['Số dư không đủ'], 0],
  ['signs out meanwhile, and the next player has the money', 500, true, [], 0],
])(
  'an order waits for the account when the player seems to be poor: he %s',
  async (_, balance, leaves, text, orders) => {
    LoginController.setLoginState(true)
    BalanceController.setBalance(0)
    let arrive = () => {}
    // Keeps the order waiting until `arrive` is called, by which time the new balance is set.
    const awaitAccountInfo = () => new Promise<void>(resolve => (arrive = resolve))
    LobbyController.setLobbyView({ alive: true, refreshAccountInfo() {}, awaitAccountInfo } as never)
    const send = vi.fn(async () => ({ ok: true as const, data: null, message: '' }))
    const order = submitOrder({ button: null, checks: [], needs: [500, 'Số dư không đủ'], send })
    if (leaves) LoginController.clear()
    LoginController.setLoginState(true)
    BalanceController.setBalance(balance)
    arrive()
    await order
    // A balance of exactly 500 is enough, and 499 is not. After a change of player the order is
    // refused too, but `submit` drops the message, so nothing is told.
    expect([told, send.mock.calls.length]).toEqual([text, orders])
    LoginController.clear()
  },
)

test('a form with an empty field is not sent', async () => {
  const send = vi.fn()
  // Two fields are empty, but only the first failed check is told.
  const checks = [
    [true, 'Vui lòng nhập số tiền'],
    ['', 'Vui lòng nhập mã OTP'],
    ['', 'Vui lòng nhập lý do'],
  ] as const
  expect(await submitOrder({ button: null, checks, send })).toBeNull()
  expect(told).toEqual(['Vui lòng nhập mã OTP'])
  expect(send).not.toHaveBeenCalled()
})

test('a second press neither orders twice nor hears that the field is empty, which the first order has cleared', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  // The answer takes longer than the button waits for another press.
  const send = vi.fn(async () => {
    pass(4)
    return { ok: true as const, data: null, message: '' }
  })
  let code = '123456'
  const pay = button({ text: 'RÚT TIỀN' })
  stage.root.add(pay.node)
  // The checks are built at each press, so they see the code as it is then, also after `spent` has
  // cleared it.
  const press = () =>
    submitOrder({ button: pay, checks: [[code, 'Vui lòng nhập mã OTP']], send, spent: () => void (code = '') })
  // Moves the date and then runs one step of the loop, so that the button can notice the time.
  // `send` may use it although it is declared later, because it first runs on a press.
  const pass = (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000)
    loop.step(0.016)
  }
  await press()
  await press()
  // The 3 seconds count from the answer, not from the press 4 seconds earlier. After 2.9 the
  // button is still locked, and the press ends before the empty code is checked.
  pass(2.9)
  await press()
  expect([send.mock.calls.length, told]).toEqual([1, []])

  code = '654321'
  // Now 3.1 seconds have passed since the answer, so the new code is sent.
  pass(0.2)
  await press()
  expect(send).toHaveBeenCalledTimes(2)
  vi.useRealTimers()
})
