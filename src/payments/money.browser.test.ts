import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { answers, fill, leaveStage, openStage, press, sent, standInForPortal, textsIn, told } from '#core/testing'
import { stage } from '#engine/stage'
import { SafeView } from './shop/SafeView'
import { TopupView } from './topup/TopupView'

const countOf = (path: string) => sent.filter(request => request.path === path).length

beforeAll(() => openStage('wallet'))
beforeEach(standInForPortal)
afterEach(leaveStage)

test('the safe shows the newest amounts, whichever answer comes last', async () => {
  let answerFirst = () => {}
  answers.GetBalance = () =>
    new Promise(resolve => (answerFirst = () => resolve({ ResponseCode: 1, balance: 900, safebalance: 100 })))
  answers['transfer-to-safe-wallet'] = async () => ({ success: 1, data: { Balance: 600, SafeBalance: 400 } })
  BalanceController.setBalance(900)
  const safe = new SafeView()
  stage.root.add(safe)
  fill({ 'Nhập số tiền': '300' })
  press('GỬI VÀO KÉT')
  await expect.poll(() => told).toEqual(['Gửi két thành công'])
  answerFirst()
  await expect.poll(() => textsIn(safe.node)).toEqual(['600', '400'])
  // A deposit arrives while the page is open.
  BalanceController.readBalance(5_600)
  await expect.poll(() => textsIn(safe.node)).toEqual(['5.600', '400'])
})

test('cards that could not be loaded are asked for again, and the chosen value stays when the list is renewed', async () => {
  let share = 1
  const cards = () => [20_000, 500_000].map((Amount, id) => ({ id, Amount, AmountReceive: Amount * share }))
  let TotalCard = 1
  answers.TotalCardBonus = async () => ({ ResponseCode: 1, TotalCard })
  answers['get-deposit-cards'] = async () => ({ success: 0, message: 'Đang bận' })
  const page = new TopupView()
  stage.root.add(page)
  await expect.poll(() => told).toEqual(['Đang bận'])

  answers['get-deposit-cards'] = async () => ({ success: 1, data: [1, 2, 3].map(() => ({ List: cards() })) })
  press('NẠP TIỀN')
  expect(told.at(-1)).toBe('Vui lòng chọn mệnh giá.')
  await expect.poll(() => countOf('get-deposit-cards')).toBe(2)
  await expect.poll(() => press('500.000')).toBeUndefined()

  // After the last card with a bonus, the list is loaded again.
  answers['send-card'] = async () => ({ success: 1 })
  TotalCard = 0
  share = 0.8
  fill({ 'Nhập số seri': '1' })
  press('NẠP TIỀN')
  await expect.poll(() => textsIn(page.node)).toEqual(['400.000'])
  press('VINAPHONE')
  expect(textsIn(page.node)).toEqual(['400.000'])
})
