import { expect, it } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from './loop'
import { stage } from './stage'
import { editBox } from './widgets/editBox'

it('moves the picture up so that the keyboard does not cover the field, and down again', async () => {
  const keyboard = Object.assign(new EventTarget(), { boundingRect: new DOMRect() })
  Object.defineProperty(navigator, 'virtualKeyboard', { value: keyboard, configurable: true })
  await openStage()
  const box = editBox({ placeholder: 'Tin nhắn', y: -300 })
  stage.root.add(box)
  const input = document.querySelector('input')!
  const bottom = async () => {
    await new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))
    loop.step(0.1)
    return input.getBoundingClientRect().bottom
  }
  const atRest = await bottom()
  const show = (height: number) => {
    keyboard.boundingRect = new DOMRect(0, innerHeight - height, innerWidth, height)
    keyboard.dispatchEvent(new Event('geometrychange'))
  }
  // Until the stage has found that nothing covers the field, it takes no focus.
  await expect
    .poll(() => {
      box.focus()
      return document.activeElement
    })
    .toBe(input)
  show(innerHeight / 2)
  // Browsers can report the same size several times.
  show(innerHeight / 2)
  expect(await bottom()).toBeCloseTo(innerHeight / 2 - 16, 0)
  show(0)
  expect(await bottom()).toBeCloseTo(atRest, 0)
  stage.root.destroyChildren()
})
