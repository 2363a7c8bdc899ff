/*
 * Sends pointer events to the canvas and checks whether a button in a window takes them as a
 * press. The usual path is to build the window, wait until it is drawn, put the finger down,
 * change something, lift the finger and look at the `press` mock. The last two tests are about
 * time: for a while after the things on top have changed, a touch must not count, so they wait
 * with real timers.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { Node } from '../node'
import { stage } from '../stage'
import { finger, untilTouchable } from '../testing'
import { onTouch } from '../touch'
import { button } from './button'
import { picture } from './picture'
import { shade } from './shade'

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

const frame = () => new Promise(requestAnimationFrame)
const drawn = async () => {
  await frame()
  await frame()
}

/** A button in the middle of a window that can be dragged. `above` covers it. */
function windowWith(press: () => void, above?: Node) {
  const window = new Node({ width: 600, height: 400, children: [button({ text: 'X1', press }), above ?? null] })
  // Even without handlers this makes the window listen for touches, so the button is tested inside
  // a parent that does so too.
  onTouch(window, {})
  stage.root.add(window)
  return window
}

test('a glow above a button does not keep the touch', async () => {
  const press = vi.fn()
  windowWith(press, picture('glow', { width: 300, height: 300 }).node)
  await drawn()
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointerup')
  expect(press).toHaveBeenCalledTimes(1)
})

test('a button can be pressed again after the phone has taken the touch away for a gesture of its own', async () => {
  const press = vi.fn()
  windowWith(press)
  await drawn()
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointercancel')
  expect(press).not.toHaveBeenCalled()
  await untilTouchable()
  // Every touch has a number of its own.
  finger(stage.canvas!, 'pointerdown', undefined, 8)
  finger(stage.canvas!, 'pointerup', undefined, 8)
  expect(press).toHaveBeenCalledTimes(1)
})

test('a finger that rests on a button does not press it once something else covers it', async () => {
  const press = vi.fn()
  const window = windowWith(press)
  await drawn()
  finger(stage.canvas!, 'pointerdown')
  // The shade arrives while the finger is down. The lift happens at the same point, but
  // `isStillOnTop` no longer finds the button there.
  const result = shade()
  window.add(result.node)
  await drawn()
  finger(stage.canvas!, 'pointerup')
  expect(press).not.toHaveBeenCalled()
  result.node.destroy()
})

test('a button that comes back under a resting finger is not pressed when the finger is lifted', async () => {
  const press = vi.fn()
  const window = windowWith(press)
  await drawn()
  finger(stage.canvas!, 'pointerdown')
  // Switching off clears the button's down state through `onDisable`. Switching on again does not
  // restore it, so the lift has no press to finish.
  window.active = false
  window.active = true
  await drawn()
  finger(stage.canvas!, 'pointerup')
  expect(press).not.toHaveBeenCalled()
})

test('a touch that was meant for a window does not reach the button behind it when the window closes by itself', async () => {
  const press = vi.fn()
  const behind = windowWith(press)
  const cover = shade()
  behind.add(cover.node)
  // The button has been under the cover for 600 ms by then, so what is tested is the uncovering
  // and not a button that is new.
  await new Promise(resolve => setTimeout(resolve, 600))
  cover.node.destroy()
  await drawn()
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointerup')
  expect(press).not.toHaveBeenCalled()
  await new Promise(resolve => setTimeout(resolve, 400))
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointerup')
  expect(press).toHaveBeenCalledTimes(1)
})

test.each(['appears', 'lay behind a window'])('a press that is repeated does not reach a button that %s', async how => {
  // In one case `next` is inactive until the first button is pressed. In the other it is active
  // all the time, under a shade that goes away with the window.
  const isNew = how === 'appears'
  const press = vi.fn()
  const next = button({ text: '1.000', press, active: !isNew })
  const window = new Node({ width: 600, height: 400 })
  const ground = isNew ? null : shade()
  const first = button({
    text: 'Phòng 1',
    press: () => {
      window.active = false
      next.node.active = true
    },
  })
  window.add(ground?.node ?? null)
  window.add(first.node)
  stage.root.add(new Node({ width: 600, height: 400, children: [next, window] }))
  const pause = (ms = 500) => new Promise(resolve => setTimeout(resolve, ms))
  const tap = async () => {
    finger(stage.canvas!, 'pointerdown')
    finger(stage.canvas!, 'pointerup')
    await drawn()
  }
  await pause()
  await tap()
  expect(window.active).toBe(false)
  // These quick taps are all refused. After the last one come 200 + 500 ms without a touch, and
  // then a tap counts again.
  for (let i = 0; i < 3; i++) {
    await tap()
    await pause(200)
  }
  expect(press).not.toHaveBeenCalled()
  await pause()
  await tap()
  expect(press).toHaveBeenCalledTimes(1)
})
