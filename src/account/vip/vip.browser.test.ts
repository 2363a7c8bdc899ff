import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { answers, button, leaveStage, openStage, press, sent, standInForPortal, told } from '#core/testing'
import { loadFailedText } from '#core/windows/fetchModule'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { within } from '#engine/testButtons'
import { Label } from '#engine/widgets/label'
import { player } from '../center/center.stage'
import { LoanView } from './LoanView'
import { VIP2View } from './VIP2View'
import { loadVIPIcons } from './VIPIcons'

/**
 * `data` is spread last, so a test can add fields and also replace the code or the message.
 */
const done = (data = {}) => ({ ResponseCode: 1, Message: 'Xong', ...data })
/**
 * Each call makes new objects, because a test changes RedeemStatus in place.
 */
const newLevels = () =>
  [0, 500, 2_000].map((VipPoint, i) => ({ RankID: i + 1, VipPoint, RefundAmount: 10, RedeemStatus: 0 }))
const countOf = (path: string) => sent.filter(request => request.path === path).length

beforeAll(async () => {
  await openStage()
  await loadVIPIcons()
})
beforeEach(() => {
  standInForPortal()
  LoginController.setLoginResponse(player)
})
afterEach(leaveStage)

test('a reward is requested once, however often the button is pressed, also after a refusal', async () => {
  // Only Date is faked. Real timers go on, which the polling and the setTimeout below need, while
  // the test can still move the clock.
  vi.useFakeTimers({ toFake: ['Date'] })
  const levels = newLevels()
  answers.GetUserVP = async () => done({ VP: 600, ListReWard: levels })
  stage.root.add(new VIP2View())
  await expect.poll(() => button('Nhận: VIP 2').activeInTree).toBe(true)
  // 600 points reach the 500 of level 2 but not the 2,000 of level 3.
  expect(button('Nhận: VIP 3').view.accessible).toBe(false)

  answers.ChangeVPToGif = async () => ({ ResponseCode: -1, Message: 'Để sau' })
  press('Nhận: VIP 2')
  // This press comes before the first one is answered, so it must not send a second request.
  press('Nhận: VIP 2')
  await expect.poll(() => told).toEqual(['Để sau'])
  // The list has been read again, and the button still waits.
  await expect.poll(() => countOf('GetUserVP')).toBe(2)
  // Gives the view a turn of the event loop to take in the second list before the next press.
  await new Promise(resolve => setTimeout(resolve))
  press('Nhận: VIP 2')
  // Three presses so far, two before the refusal and one after it, have sent one request.
  expect(countOf('ChangeVPToGif')).toBe(1)
  // The wait depends on the clock: 3.1 seconds later, and after one step of the loop, the next
  // press gets through.
  vi.setSystemTime(Date.now() + 3_100)
  loop.step(0.016)

  answers.ChangeVPToGif = async () => {
    // GetUserVP answers with this same array, so a later read shows level 2 as received.
    levels[1]!.RedeemStatus = 1
    return done()
  }
  press('Nhận: VIP 2')
  await expect.poll(() => told.at(-1)).toBe('Xong')
  expect(button('Đã nhận: VIP 2').view.accessible).toBe(false)
  vi.useRealTimers()
})

test.each([
  ['null among the levels', { ListReWard: [null, ...newLevels(), null] }, 'Thưởng cấp VIP', 'VIP 3'],
  ['null in place of the levels', { ListReWard: null }, 'Thưởng cấp VIP', loadFailedText],
  ['null in place of the periods', { CardNotYetReceived: null }, 'Thẻ cào', 'Chưa có khuyến mại thẻ cào nào'],
])('the programme does not go on loading when the server writes %s', async (_, reply, section, shown) => {
  // Both requests get the same reply, so a case can name a field without saying which section
  // reads it.
  answers.GetUserVP = answers.VIPCheckCardBonus = async () => done({ VP: 600, ...reply })
  stage.root.add(new VIP2View())
  press(section)
  await expect.poll(() => [...within(stage.root)].map(node => node.get(Label)?.text)).toContain(shown)
})

test('a loan is paid back, and the page shows the next offer', async () => {
  // The answer reads this variable at each request, so assigning it changes what the next read
  // returns.
  let LoanInfor: object | null = { LoanAmount: 300, OldDebt: 800 }
  answers.GetQuaterInfo = async () => done({ LoanInfor, QuaterInfo: null, BeforeQuaterInfo: null })
  stage.root.add(new LoanView())
  await expect.poll(() => button('HOÀN TRẢ').activeInTree).toBe(true)
  LoanInfor = { LoanAmount: 1_000, OldDebt: 0 }
  answers.LoanReturn = async () => done({ Balance: 4_200 })
  press('HOÀN TRẢ')
  await expect.poll(() => button('VAY NGAY').activeInTree).toBe(true)
  expect(BalanceController.getBalance()).toBe(4_200)

  press('VAY NGAY')
  expect(told.at(-1)).toBe('Bạn chưa nhập mã OTP.')
  // The missing code is reported without a request being sent.
  expect(countOf('LoanProcess')).toBe(0)
})

test('after a debt is paid back in the shop, the page of the programme below it shows the new offer', async () => {
  let LoanInfor = { LoanAmount: 0, OldDebt: 800 }
  answers.GetQuaterInfo = async () => done({ LoanInfor, QuaterInfo: null, BeforeQuaterInfo: null })
  answers.LoanReturn = async () => done({ Balance: 4_200 })
  stage.root.add(new VIP2View())
  press('Thưởng quý & Vay')
  await expect.poll(() => button('Hoàn trả ngay').activeInTree).toBe(true)
  // The programme stays on the stage below, so a repayment made in this view has to reach the
  // other one as well.
  stage.root.add(new LoanView())
  await expect.poll(() => button('HOÀN TRẢ').activeInTree).toBe(true)
  LoanInfor = { LoanAmount: 1_000, OldDebt: 0 }
  press('HOÀN TRẢ')
  await expect.poll(() => button('Vay nhanh bằng mã OTP').activeInTree).toBe(true)
})
