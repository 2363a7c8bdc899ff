/*
 * Mounts payment pages on a real stage and plays the portal with prepared answers. A test puts
 * replies into `answers` under the name of a request, adds a view to the stage and works it by its
 * visible texts with `fill` and `press`. What the page did is then read from `sent` (requests),
 * `told` (messages) and `textsIn` (shown texts). Replies arrive asynchronously, so most
 * expectations after a request are polled.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import {
  answers,
  button,
  fill,
  leaveStage,
  openStage,
  press,
  sent,
  standInForPortal,
  textsIn,
  told,
} from '#core/testing'
import { useDevice } from '#engine/device'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { HistoryView } from './history/HistoryView'
import { agencyView } from './shop/AgencyView'
import { SafeView } from './shop/SafeView'
import { TopupBankView } from './topup/TopupBankView'
import { TopupView } from './topup/TopupView'

/**
 * Proves that a page has asked again: the count for the path goes up by one with each request.
 */
const countOf = (path: string) => sent.filter(request => request.path === path).length

beforeAll(() => openStage('wallet'))
beforeEach(standInForPortal)
afterEach(leaveStage)

test('the safe shows the newest amounts, whichever answer comes last', async () => {
  let answerFirst = () => {}
  // The reply stays open until `answerFirst` is called, so the older amounts 900 and 100 can
  // arrive after the reply to the deposit.
  answers.GetBalance = () =>
    new Promise(resolve => (answerFirst = () => resolve({ ResponseCode: 1, balance: 900, safebalance: 100 })))
  // The deposit of 300 turns 900 into 600, and 100 in the safe into 400.
  answers['transfer-to-safe-wallet'] = async () => ({ success: 1, data: { Balance: 600, SafeBalance: 400 } })
  BalanceController.setBalance(900)
  const safe = new SafeView()
  stage.root.add(safe)
  fill({ 'Nhập số tiền': '300' })
  press('GỬI VÀO KÉT')
  await expect.poll(() => told).toEqual(['Gửi két thành công'])
  // Now the older reply comes in. Its 900 and 100 must not replace 600 and 400.
  answerFirst()
  await expect.poll(() => textsIn(safe.node)).toEqual(['600', '400'])
  // A deposit arrives while the page is open.
  BalanceController.readBalance(5_600)
  // Only the balance changes. The amount in the safe keeps the value from the deposit.
  await expect.poll(() => textsIn(safe.node)).toEqual(['5.600', '400'])
})

test('cards that could not be loaded are asked for again, and the chosen value stays when the list is renewed', async () => {
  let share = 1
  // The renewed list differs only in `AmountReceive`: with a share of 0.8 the card of 500.000
  // gives 400.000.
  const cards = () => [20_000, 500_000].map((Amount, id) => ({ id, Amount, AmountReceive: Amount * share }))
  let TotalCard = 1
  answers.TotalCardBonus = async () => ({ ResponseCode: 1, TotalCard })
  answers['get-deposit-cards'] = async () => ({ success: 0, message: 'Đang bận' })
  const page = new TopupView()
  stage.root.add(page)
  await expect.poll(() => told).toEqual(['Đang bận'])

  // All three lists hold the same values, so the chosen value can still be found after a change of
  // operator.
  answers['get-deposit-cards'] = async () => ({ success: 1, data: [1, 2, 3].map(() => ({ List: cards() })) })
  // No card can be chosen yet, so this press brings the message and also the second request for
  // the list.
  press('NẠP TIỀN')
  expect(told.at(-1)).toBe('Vui lòng chọn mệnh giá.')
  await expect.poll(() => countOf('get-deposit-cards')).toBe(2)
  // `press` throws while there is no such button and returns undefined once it has worked, so
  // polling it waits for the button and presses it.
  await expect.poll(() => press('500.000')).toBeUndefined()

  // After the last card with a bonus, the list is loaded again.
  answers['send-card'] = async () => ({ success: 1 })
  // Both must change before the card is sent, because the page reads them again after that.
  TotalCard = 0
  share = 0.8
  fill({ 'Nhập số seri': '1' })
  press('NẠP TIỀN')
  await expect.poll(() => textsIn(page.node)).toEqual(['400.000'])
  press('VINAPHONE')
  expect(textsIn(page.node)).toEqual(['400.000'])
})

test('the data of a bank transfer can be copied until its money has come, and no second press covers them', async () => {
  // Only the date is faked. The timers stay real, because `expect.poll` needs them to wait.
  vi.useFakeTimers({ toFake: ['Date'] })
  const copied: string[] = []
  // `push` returns the new length, which is above 0, so each copy is reported as successful.
  const restore = useDevice({ copyText: async text => copied.push(text) > 0 })
  const bank = { id: 3, code: 'ACB', bank_name: 'Ngân hàng ACB' }
  answers['get-bonus-percents'] = async () => ({ success: 1, data: { bank: 5 } })
  // The empty entry must not keep the bank after it from being shown.
  answers['get-deposit-banks'] = async () => ({ success: 1, data: [null, bank], min: 50_000, max: 50_000_000 })
  let number = 12_345_678_900
  // Some banks send numbers in place of texts.
  const order = () => ({ number: ++number, name: null, bankName: null, content: 88_123 })
  // Each order gets the next number: 12345678901 first, then 12345678902.
  answers['get-deposit-bank-info'] = async () => ({ success: 1, data: order() })
  stage.root.add(new TopupBankView())
  await expect.poll(() => press('Ngân hàng ACB')).toBeUndefined()

  for (const account of ['12345678901', '12345678902']) {
    fill({ 'Nhập số tiền': '1000000' })
    press('NẠP TIỀN')
    const copy = () => {
      press('Copy số tài khoản')
      return copied.at(-1)
    }
    // In the second round the first account may still be shown, so the copy is repeated until the
    // new number comes out.
    await expect.poll(copy).toBe(account)
    // A press right after the order must bring no message except those about copying.
    press('NẠP TIỀN')
    expect(told.filter(text => !text.startsWith('Bạn đã copy'))).toEqual([])
    // The clock moves on by three seconds and the loop makes one step, after which the next round
    // expects the button to order again.
    vi.setSystemTime(Date.now() + 3000)
    loop.step(0.016)
  }

  // This is less than the order of 1.000.000, so the data must stay.
  BalanceController.tellArrival(200_000)
  press('Copy nội dung chuyển khoản')
  expect(copied.at(-1)).toBe('88123')
  // 1.000.000 with the bonus of 5 percent is 1.050.000. This is the awaited money, so the data
  // disappear.
  BalanceController.tellArrival(1_050_000)
  expect(() => button('Copy số tài khoản')).toThrow()
  restore()
  vi.useRealTimers()
})

test('the history shows all changes of the balance on a day, also when they do not fit into one answer', async () => {
  const changes = (count: number, Description: string) =>
    Array.from({ length: count }, () => ({ CreateDate: '2026-12-23 20:14:05', Amount: 5, PosBalance: 95, Description }))
  answers.GetBalanceHistory = async () => {
    const { CurrentPage } = sent.at(-1)!.body as { CurrentPage: number }
    // A full first answer of 200 makes the page ask for the next one, which adds a single change
    // after an empty entry.
    return { ResponseCode: 1, list: CurrentPage === 1 ? changes(200, 'Cược') : [null, ...changes(1, 'Giftcode')] }
  }
  const history = new HistoryView()
  stage.root.add(history)
  press('Biến động')
  loop.step(0.25)
  await expect.poll(() => press('Trang sau')).toBeUndefined()
  await expect.poll(() => textsIn(history.node)).toEqual(['23-12-2026 20:14', 'Giftcode', '+5', '95'])
  // 201 changes need two pages. A third would mean that the view had gone on asking or counted
  // wrongly.
  expect(() => press('Trang 3')).toThrow()
})

test('lists are shown also when the server writes amounts and telephone numbers as numbers', async () => {
  const play = { time: '2026-12-23 20:14:05', game: 'Sicbo', description: null, refund_value: null }
  answers.histories = async () => ({
    success: 1,
    data: { total: 1, data: [{ ...play, bet_value: 5_000, prize_value: '+9.800' }] },
  })
  // A number has no `replace`, so the telephone number has to become a text before it is split
  // into lines.
  answers.GetList = async () => ({ ResponseCode: 1, List: [{ FullName: 'An', PhoneDisplay: 912_345_678 }] })
  const [history, agencies] = [new HistoryView(), agencyView()]
  for (const list of [history, agencies]) stage.root.add(list)
  loop.step(0.25)
  await expect.poll(() => textsIn(history.node)).toEqual(['20:14:05\n2026-12-23', 'Sicbo', '5.000', '0', '+9.800'])
  await expect.poll(() => textsIn(agencies.node)).toEqual(['1', 'An', '912345678'])
})
