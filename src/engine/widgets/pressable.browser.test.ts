import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { Node } from '../node'
import { stage } from '../stage'
import { onTouch } from '../touch'
import { button } from './button'
import { picture } from './picture'
import { shade } from './shade'

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

const frame = () => new Promise(requestAnimationFrame)
const finger = (type: string) =>
  stage.canvas!.dispatchEvent(
    new PointerEvent(type, { clientX: 699, clientY: 393, pointerId: 7, pointerType: 'touch', bubbles: true }),
  )
const drawn = async () => {
  await frame()
  await frame()
}

/** A button in the middle of a window that can be dragged. `above` covers it. */
function windowWith(press: () => void, above?: Node) {
  const window = new Node({ width: 600, height: 400, children: [button({ text: 'X1', press }), above ?? null] })
  onTouch(window, {})
  stage.root.add(window)
  return window
}

test('a glow above a button does not keep the touch', async () => {
  const press = vi.fn()
  windowWith(press, picture('glow', { width: 300, height: 300 }).node)
  await drawn()
  finger('pointerdown')
  finger('pointerup')
  expect(press).toHaveBeenCalledTimes(1)
})

test('a finger that rests on a button does not press it once something else covers it', async () => {
  const press = vi.fn()
  const window = windowWith(press)
  await drawn()
  finger('pointerdown')
  const result = shade()
  window.add(result.node)
  await drawn()
  finger('pointerup')
  expect(press).not.toHaveBeenCalled()
  result.node.destroy()
})

test('a button that comes back under a resting finger is not pressed when the finger is lifted', async () => {
  const press = vi.fn()
  const window = windowWith(press)
  await drawn()
  finger('pointerdown')
  window.active = false
  window.active = true
  await drawn()
  finger('pointerup')
  expect(press).not.toHaveBeenCalled()
})

test('a touch that was meant for a window does not reach the button behind it when the window closes by itself', async () => {
  const press = vi.fn()
  const behind = windowWith(press)
  const cover = shade()
  behind.add(cover.node)
  await new Promise(resolve => setTimeout(resolve, 600))
  cover.node.destroy()
  await drawn()
  finger('pointerdown')
  finger('pointerup')
  expect(press).not.toHaveBeenCalled()
  await new Promise(resolve => setTimeout(resolve, 400))
  finger('pointerdown')
  finger('pointerup')
  expect(press).toHaveBeenCalledTimes(1)
})

test('a double press does not reach the button that the first press has brought there', async () => {
  const confirm = vi.fn()
  const second = button({ text: 'confirm', press: confirm, active: false })
  const first = button({
    text: 'raise',
    press: () => {
      first.node.active = false
      second.node.active = true
    },
  })
  stage.root.add(new Node({ width: 600, height: 400, children: [first, second] }))
  const pause = () => new Promise(resolve => setTimeout(resolve, 500))
  const press = async () => {
    finger('pointerdown')
    finger('pointerup')
    await drawn()
  }
  await pause()
  await press()
  await press()
  expect(second.node.active).toBe(true)
  expect(confirm).not.toHaveBeenCalled()
  await pause()
  await press()
  expect(confirm).toHaveBeenCalledTimes(1)
})
