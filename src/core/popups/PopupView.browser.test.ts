import { afterAll, expect, it } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { editBox } from '#engine/widgets/editBox'
import { PopupView } from './PopupView'

afterAll(() => stage.root.destroyChildren())

it('tells a mistake where it can be read above a phone’s keyboard', async () => {
  const keyboard = Object.assign(new EventTarget(), {
    boundingRect: new DOMRect(0, innerHeight / 2, innerWidth, innerHeight / 2),
  })
  Object.defineProperty(navigator, 'virtualKeyboard', { value: keyboard, configurable: true })
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
  const popups = new PopupView()
  const box = editBox({ placeholder: 'Mã captcha', y: -300 })
  stage.root.add(popups)
  stage.root.add(box)
  loop.step(0.1)
  await new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))
  box.focus()
  expect(stage.hiddenTop).toBeGreaterThan(0)
  popups.showMessageError('Vui lòng nhập mã captcha')
  loop.step(0.3)
  const toast = popups.node.children.find(({ name }) => name === 'toast')!
  const { top, bottom } = toast.view.getBounds()
  expect(top).toBeGreaterThan(0)
  expect(bottom).toBeLessThan(innerHeight / 2)
})
