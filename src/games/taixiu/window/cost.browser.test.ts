/*
 * Measures what the dice windows cost: pictures uploaded while sessions run, and things left
 * behind after closing. The browser's listener and upload functions are replaced by counting ones
 * before the stage opens, so its own calls are counted too. `playSession` then feeds the
 * controllers second by second and moves the engine's loop along. Both tests compare against a
 * state reached after a warm-up, not against zero use from the start.
 */
import { afterEach, beforeAll, expect, it } from 'vitest'
import { TaiXiuState } from '#core/config/taixiu'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { type DiceController, TaiXiuController, TaiXiuMd5Controller } from '../TaiXiuController'
import { TaiXiuMd5View, TaiXiuView } from './TaiXiuView'

const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState
/**
 * Each phase with its length in seconds, 16 for a whole session.
 */
const phases = [
  [BETTING, 7],
  [END_BETTING, 2],
  [RESULT, 5],
  [PREPARE_NEW_SESSION, 2],
] as const

/** How many pictures were sent to the graphics card. */
let uploads = 0
/** Listeners of the page and its window. */
let listeners = 0

beforeAll(async () => {
  for (const target of [window, document]) {
    // The real functions are taken out before they are replaced, and need `target` passed as
    // `this`. Calls are counted, not distinct listeners, so adding the same one twice counts as
    // two.
    const { addEventListener, removeEventListener } = target
    target.addEventListener = (...args: Parameters<typeof addEventListener>) => {
      listeners++
      addEventListener.apply(target, args)
    }
    target.removeEventListener = (...args: Parameters<typeof removeEventListener>) => {
      listeners--
      removeEventListener.apply(target, args)
    }
  }
  // Changed on the prototype, so contexts created later are counted as well.
  const card = WebGL2RenderingContext.prototype as unknown as Record<string, (...args: unknown[]) => unknown>
  for (const name of ['texImage2D', 'texSubImage2D']) {
    const run = card[name]!
    // Needs `function` instead of an arrow, because `this` is the context that the real call must
    // run on.
    card[name] = function (...args: unknown[]) {
      // A call without pixels only reserves memory.
      if (args.at(-1)) uploads++
      return run.apply(this, args)
    }
  }
  await openStage('taixiu')
})
afterEach(() => stage.root.destroyChildren())

/**
 * Waits for the browser's next animation frame.
 */
const drawn = () => new Promise(requestAnimationFrame)

async function playSession(SessionID: number, controllers: readonly DiceController[]) {
  for (const [CurrentState, seconds] of phases)
    for (let left = seconds; left > 0; left--) {
      const isOver = CurrentState === RESULT || CurrentState === PREPARE_NEW_SESSION
      // The factor grows as time runs out, 92 at seven seconds left and 93 at six, so the totals
      // on the table change with each step.
      const totals = { TotalBetTai: SessionID * 977 * (99 - left), TotalBetXiu: SessionID * 1013 * (99 - left) }
      const Result = isOver ? { Dice1: 1 + (SessionID % 6), Dice2: 5, Dice3: 2 } : null
      const texts = { Md5Encript: `${SessionID}9e107d9d372bb6826`, Md5Decript: isOver ? `#${SessionID} 6-5-2` : '' }
      for (const controller of controllers) {
        controller.updateInfo({ SessionID, CurrentState, Ellapsed: left, ...totals, Result, ...texts })
        controller.updateTimerInfo(left)
      }
      // Four steps of 0.25 make up the second that was just announced.
      for (let frame = 0; frame < 4; frame++) loop.step(0.25)
      await drawn()
    }
}

it('sends no picture to the graphics card while sessions run at both tables', async () => {
  stage.root.add(new TaiXiuView())
  stage.root.add(new TaiXiuMd5View())
  const controllers = [TaiXiuController, TaiXiuMd5Controller]
  // In the first sessions, letters are drawn for the first time.
  for (const id of [1234567, 1234890]) await playSession(id, controllers)
  // The two ids before this contain all ten digits between them, so the counted session brings no
  // new digit in its number.
  uploads = 0
  await playSession(1234568, controllers)
  expect(uploads).toBe(0)
})

it.each([
  ['plain', TaiXiuController, TaiXiuView],
  ['MD5', TaiXiuMd5Controller, TaiXiuMd5View],
])('the %s table leaves nothing in memory after it was closed', (_, controller, View) => {
  // Opens a popup as well, so that what it creates is included. The node is destroyed directly,
  // without the closing clip.
  const openAndClose = () => {
    const view = new View()
    stage.root.add(view)
    loop.step(0.3)
    controller.popups.createHelpView()
    loop.step(0.3)
    view.node.destroy()
    loop.step(0.3)
  }
  // Listeners, elements of the page, resize callbacks, and whether the controller counts as open.
  const count = () => [listeners, document.querySelectorAll('*').length, stage.resized.size, controller.getIsOpen()]
  // One round runs before the first count, so things created once and then kept do not look like a
  // leak. Ten more rounds would multiply a real one.
  openAndClose()
  const before = count()
  for (let i = 0; i < 10; i++) openAndClose()
  expect(count()).toEqual(before)
})
