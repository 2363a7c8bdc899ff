import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { answers, leaveStage, openStage, press, standInForPortal, textsIn } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { popupMakers } from './popups'
import { TaiXiuController, TaiXiuMd5Controller } from './TaiXiuController'

const shown = () => textsIn(stage.root).join(' | ')

beforeAll(async () => {
  await openStage()
  await loadSheet('taixiu')
})
beforeEach(() => {
  standInForPortal()
  for (const controller of [TaiXiuController, TaiXiuMd5Controller])
    controller.popups.setPopupView(stage.root, popupMakers(controller))
})
afterEach(leaveStage)

const session = (SessionId: number, ...dice: [number, number, number]) => {
  const [FirstDice, SecondDice, ThirdDice] = dice
  const DiceSum = FirstDice + SecondDice + ThirdDice
  return { SessionId, CreatedDate: '2019-04-03T21:25:14.253', DiceSum, FirstDice, SecondDice, ThirdDice }
}
const bet = (UserName: string, BetSide: number, Bet: number, Refund = 0) => ({
  UserName,
  BetSide,
  Bet,
  Refund,
  CreateTime: '2019-04-03T21:25:14.253',
})

test('the details of a session never show the bets of another one', async () => {
  TaiXiuController.updateSessionHistory([session(8, 6, 4, 1), session(7, 4, 4, 2)])
  TaiXiuController.setDetailIndex(0)
  // Receives the resolver of the promise below, so that the test decides when the first request is
  // answered.
  let answerLate = (_bets: object) => {}
  const late = new Promise<object>(resolve => (answerLate = resolve))
  answers.GetSessionInfo = () => late
  TaiXiuController.popups.createSessionDetailView()
  // The step of 0.25 seconds is longer than the opening of 0.2, after which the popup requests its
  // data.
  loop.step(0.25)
  expect(shown()).toContain('#8 (21:25:14)')

  // From here on requests get this answer at once, while the one for session 8 is still waiting.
  answers.GetSessionInfo = async () => [bet('An', 0, 200_000, 100_000), bet('Binh', 1, 100_000)]
  press('Phiên trước')
  await expect.poll(shown).toContain('200.000          /          100.000')
  // The answer for session 8 arrives while session 7 is on the screen and has to be dropped.
  answerLate([bet('Cuong', 0, 5_000_000)])
  // Gives the late answer time to reach the screen. Without this pause the checks below could pass
  // before it was handled.
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(shown()).toContain('#7 (21:25:14)')
  expect(shown()).toMatch(/an .*binh/)
  expect(shown()).not.toContain('cuong')
})

test('past jackpots: two on a page, each with three winners at first', async () => {
  const names = ['An', 'Binh', 'Cuong', 'Dung', 'Em']
  // Sessions 1 and 2 have five winners each, and session 3 has null instead of a list.
  const jackpot = (id: number) => ({
    session: id,
    time: '',
    result: '1-1-1',
    userCount: 5,
    jackpot: 1_000_000,
    vinhDanh: id === 3 ? null : names.map(nickname => ({ nickname, coin: 1000 })),
  })
  answers.GetJackpotsHis = async () => ({ list: [1, 2, 3].map(jackpot), percentTai: 48, percentXiu: 52 })
  TaiXiuMd5Controller.popups.show('jackpotHistory')
  loop.step(0.25)
  await expect.poll(shown).toContain('#2')
  const winners = () => shown().match(/An|Binh|Cuong|Dung|Em/g)?.length
  // Two sessions with three names each make 6.
  expect(winners()).toBe(6)
  press('XEM THÊM')
  // One session now shows all five names and the other still three, which makes 8.
  expect(winners()).toBe(8)
  press('Trang 2')
  expect(shown()).toContain('#3')
  expect(shown()).not.toContain('#1')
  press('Trang 1')
  // Leaving the page and coming back folds the opened session again.
  expect(winners()).toBe(6)
})

test.each([0, 1, 3])('the charts work with %i sessions', async count => {
  const results = [session(3, 6, 4, 3), session(2, 1, 1, 2), session(1, 2, 3, 1)].slice(0, count)
  // The sums are 13, 4 and 6, so session 3 gets side 0 and the others side 1.
  answers.GetSoiCau = async () => results.map(result => ({ ...result, BetSide: result.DiceSum > 10 ? 0 : 1 }))
  TaiXiuController.popups.show('graph')
  loop.step(0.25)
  await expect.poll(shown).toContain(count ? 'Phiên gần nhất: #3 Tài(6-4-3)' : 'Chưa có dữ liệu')
})
