/*
 * Checks how long a paid amount stays visible, depending on the phase in which it was paid. Each
 * case pays once, lets six seconds pass and then starts a new session, which must hide the amount
 * in every phase.
 */
import { beforeAll, expect, it } from 'vitest'
import { loadSheets } from '#assets/sheets'
import { TaiXiuState } from '#core/config/taixiu'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import type { SessionInfo } from '../records'
import { DiceController } from '../TaiXiuController'
import { taiXiu } from '../table'
import { TaiXiuResultEffectView } from './TaiXiuResultEffectView'

const { BETTING, END_BETTING, RESULT } = TaiXiuState

beforeAll(() => loadSheets('ui', 'taixiu'))

it.each([
  ['stays until the next session', RESULT, true],
  ['makes room for the next bet when it comes late', BETTING, false],
  ['is no longer there when the dice fall if it was a refund', END_BETTING, false],
])('a prize %s', (_, CurrentState, stays) => {
  const root = new Node()
  Node.plant(root)
  const controller = new DiceController(taiXiu)
  const tell = (SessionID: number) =>
    controller.updateInfo({ SessionID, CurrentState, Ellapsed: 9, TotalBetTai: 0, TotalBetXiu: 0 } as SessionInfo)
  // Told before the view exists, so the view can learn the phase only when it is added.
  tell(7)
  const view = new TaiXiuResultEffectView(controller)
  root.add(view)
  const isShown = () => view.node.children[0]!.active
  controller.playEffectWin(9800)
  loop.step(1)
  expect(isShown()).toBe(true)
  // With the step above this makes 6 seconds, more than the 4 after which a late amount
  // disappears.
  for (let second = 0; second < 5; second++) loop.step(1)
  expect(isShown()).toBe(stays)
  tell(8)
  expect(isShown()).toBe(false)
  root.destroyChildren()
})
