/*
 * Simulates an on-screen keyboard through a replaced `navigator.virtualKeyboard` and measures
 * where the real input element ends up in the window. The keyboard opens, the stage is turned and
 * turned back, and the keyboard closes.
 */
import { expect, it } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from './loop'
import { stage } from './stage'
import { openField } from './testing'
import { editBox } from './widgets/editBox'

it('moves the picture up so that the keyboard does not cover the field, also after the phone was turned', async () => {
  const keyboard = Object.assign(new EventTarget(), { boundingRect: new DOMRect() })
  Object.defineProperty(navigator, 'virtualKeyboard', { value: keyboard, configurable: true })
  await openStage()
  stage.root.add(editBox({ placeholder: 'Tin nhắn', y: -300 }))
  const input = document.querySelector('input')!
  // Each call also moves the loop on by 0.1 seconds, so polling it lets a movement run to its end.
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
  await openField(input)
  show(innerHeight / 2)
  // Browsers can report the same size several times.
  show(innerHeight / 2)
  // In a window 800 high the keyboard begins at 400, and the field must end 16 pixels above it, at
  // 384.
  await expect.poll(bottom).toBeCloseTo(innerHeight / 2 - 16, 0)

  const element = document.querySelector('main')!
  const lying = element.style.cssText
  // 390 by 780 meets both conditions of `isTurned`: below 600, and higher than wide.
  element.style.cssText = 'position:fixed;left:0;top:0;width:390px;height:780px'
  await expect.poll(() => stage.turned).toBe(true)
  show(innerHeight / 3)
  await bottom()
  element.style.cssText = lying
  show(innerHeight / 2)
  await expect.poll(bottom).toBeCloseTo(innerHeight / 2 - 16, 0)

  show(0)
  await expect.poll(bottom).toBeCloseTo(atRest, 0)
  stage.root.destroyChildren()
})
