/*
 * Plays through a bet in the real view and controller, with a sample connection that records what
 * is sent. Session messages go straight into the controller's push handler, so the test decides
 * when a draw changes.
 */
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { MethodHubOnName } from '#core/net/methods'
import { button, fill, leaveStage, openStage, press, standInForPortal, told } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { LodeChooseView } from './LodeChooseView'
import { LodeController } from './LodeController'
import { LodeType } from './rules'

beforeAll(() => openStage('lottery'))
beforeEach(standInForPortal)
afterEach(leaveStage)

it('keeps the question while the same draw is told again, and asks anew when another draw begins', () => {
  const connection = sampleConnection()
  const lode = new LodeController(connection)
  const tell = (OpenDate: string) =>
    lode.pushes[MethodHubOnName.CURR_SESSION_INFO]?.({ Phrase: 1, Elapsed: 100, OpenDate } as never)
  BalanceController.updateRealBalance(1_000_000)
  // The first message emits no nextDraw, because the controller knew no earlier openDate to
  // compare with.
  tell('2026-12-24T18:15:00')
  stage.root.add(new LodeChooseView(lode, LodeType.LO).node)
  loop.step(0.5)
  press('05')
  press('37')
  fill({ 'Tiền cược': '10.000' })
  press('ĐẶT CƯỢC')
  tell('2026-12-24T18:15:00')
  expect(() => button('XÁC NHẬN')).not.toThrow()
  tell('2026-12-25T18:15:00')
  expect(() => button('XÁC NHẬN')).toThrow()
  expect(told).toEqual(['Đã sang kỳ quay mới. Vui lòng xác nhận lại!'])
  press('ĐẶT CƯỢC')
  press('XÁC NHẬN')
  // One entry proves that the question dropped at the change of draw sent nothing, and that
  // numbers and stake outlived it.
  expect(connection.sent).toEqual([['lodeBet', LodeType.LO, 10_000, '05,37']])
})
