/*
 * Checks in a real browser how typed keys become a bet: the side is chosen with a click, and the
 * digits and the return key arrive as events on the document. The controller gets a fake portal
 * whose bet function records its arguments.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { leaveStage, openStage, press, standInForPortal } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { TaiXiuBetSide } from '../records'
import { DiceController, type DicePortal } from '../TaiXiuController'
import { taiXiu } from '../table'
import { TaiXiuInputBetView } from './TaiXiuInputBetView'

beforeAll(async () => {
  await openStage()
  await loadSheet('taixiu')
})
afterEach(leaveStage)

const type = (keys: readonly string[]) => {
  for (const key of keys) document.dispatchEvent(new KeyboardEvent('keydown', { key }))
}

it('the return key sends a typed bet, but not while a button has the focus', async () => {
  standInForPortal()
  const bet = vi.fn(() => true)
  const controller = new DiceController(taiXiu)
  controller.setTaiXiuPortalView({ alive: true, bet } as Partial<DicePortal> as DicePortal)
  stage.root.add(new TaiXiuInputBetView(controller))
  press('Đặt Tài')
  // Longer than the 0.24 seconds in which the tray opens, so it stands at its final place.
  loop.step(0.3)
  // Only after a picture was drawn, it is known what lies on top.
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
  type(['5', '0', '0', '0'])

  const cancel = document.body.appendChild(document.createElement('button'))
  cancel.focus()
  type(['Enter'])
  expect(bet).not.toHaveBeenCalled()
  // Removing the focused button takes the focus from it, so the next return key belongs to the
  // view again.
  cancel.remove()
  type(['Enter'])
  // The whole list of calls is compared, so one bet too many would fail as well.
  expect(bet.mock.calls).toEqual([[5000, TaiXiuBetSide.TAI]])
})
