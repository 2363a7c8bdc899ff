/*
 * Shows the system's popups on a real stage in a browser and checks what a player can see, read
 * and touch. All tests share one `PopupView`, one stage and one page element, so a test that
 * depends on the size of the window sets it first. Animations move on when a test steps the loop,
 * while changes of size arrive by themselves and have to be polled for. The last test also
 * connects the view to `PopupController` and follows a sign-out to the portal.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { answers, leaveStage, press, sent, standInForPortal } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { openField } from '#engine/testing'
import { editBox } from '#engine/widgets/editBox'
import { PopupController } from './PopupController'
import { PopupView } from './PopupView'

const element = document.body.appendChild(document.createElement('main'))
const resize = (width: number, height: number) => {
  element.style.cssText = `position:fixed;left:0;top:0;width:${width}px;height:${height}px`
}
const popups = new PopupView()
const toast = () => popups.node.children.find(({ name }) => name === 'toast')!

/**
 * Takes the place of the browser's virtual keyboard, so that a test can set its size and report
 * the change itself.
 */
const keyboard = Object.assign(new EventTarget(), { boundingRect: new DOMRect() })

beforeAll(async () => {
  Object.defineProperty(navigator, 'virtualKeyboard', { value: keyboard, configurable: true })
  resize(innerWidth, innerHeight)
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
  stage.root.add(popups)
})
afterAll(leaveStage)

it('shows no old message when a tablet is turned', async () => {
  resize(1000, 700)
  await expect.poll(() => stage.height).toBeLessThan(1000)
  popups.showMessage('Thành công')
  // Together 5.3 seconds, well over the 3 of `messageTime`, so the message has come and gone
  // before the turn.
  for (const seconds of [0.3, 4, 1]) loop.step(seconds)
  resize(700, 1000)
  await expect.poll(() => stage.height).toBeGreaterThan(1000)
  // A bottom edge at 0 or less lies above the window. The hidden toast must move along when the
  // stage gets higher, or the old message would come into view.
  await expect.poll(() => toast().view.getBounds().bottom).toBeLessThanOrEqual(0)
})

it('shows also the first line of a long message', async () => {
  resize(innerWidth, innerHeight)
  await expect.poll(() => stage.canvas?.clientWidth).toBe(innerWidth)
  popups.showMessageError(Array(6).fill('Giao dịch không thành công').join('\n'))
  loop.step(0.3)
  const [message] = toast().children
  // Makes sure that the message really has several lines; a short one would pass the next check
  // anyway.
  expect(message!.height).toBeGreaterThan(100)
  // Here y grows upwards from the middle of the stage, so the middle of the message plus half its
  // height is its upper edge, and half the stage's height is the edge of the screen.
  expect(stage.root.fromWorld(message!.toWorld()).y + message!.height / 2).toBeLessThan(stage.height / 2)
})

it("shows an error where the phone's keyboard does not cover it", async () => {
  resize(innerWidth, innerHeight)
  await expect.poll(() => stage.canvas?.clientWidth).toBe(innerWidth)
  stage.root.add(editBox({ placeholder: 'Mã captcha', y: -300 }))
  loop.step(0.1)
  const field = document.querySelector<HTMLInputElement>('[aria-label="Mã captcha"]')!
  // The field follows the size of the window a moment later, to its place near the lower edge.
  await expect.poll(() => field.getBoundingClientRect().bottom).toBeGreaterThan(innerHeight * 0.8)
  await openField(field)
  // The keyboard covers the lower half, so only the space from 0 to half the window's height is
  // left for the toast.
  keyboard.boundingRect = new DOMRect(0, innerHeight / 2, innerWidth, innerHeight / 2)
  keyboard.dispatchEvent(new Event('geometrychange'))
  // The stage reacts to the keyboard a little later. Without this wait the toast could be measured
  // in its old place.
  await expect.poll(() => stage.hiddenTop).toBeGreaterThan(0)
  popups.showMessageError('Vui lòng nhập mã captcha')
  loop.step(0.3)
  const { top, bottom } = toast().view.getBounds()
  expect(top).toBeGreaterThan(0)
  expect(bottom).toBeLessThan(innerHeight / 2)
})

it.each([
  ['a success', () => popups.showMessage(''), 'Thành công'],
  ['a refusal', () => popups.showMessageError('', -5), 'Đã có lỗi xảy ra (-5)'],
  ['a refusal without a code', () => popups.showMessageError('', Number.NaN), 'Đã có lỗi xảy ra'],
])('shows a default text for %s when the server has sent none', (_, tell, text) => {
  tell()
  expect(document.querySelector('[role=status]')?.textContent).toBe(text)
})

/** The captions of all buttons that a finger can touch on the line from the top to the bottom of the window. */
function touchable() {
  const captions = new Set<string>()
  // A touch may hit a picture inside a button, so the inner loop climbs through the parents until
  // it has found every caption. Steps of 8 pixels could miss something lower than that.
  for (let y = 0; y < innerHeight; y += 8)
    for (let part = stage.hit(innerWidth / 2, y); part; part = part.parent)
      if (part.accessibleTitle) captions.add(part.accessibleTitle)
  return [...captions]
}

it('who has signed in elsewhere can say that he has read it while something is loading', async () => {
  popups.setBusy(true)
  popups.showPopupOtherDevice('Tài khoản đăng nhập trên thiết bị khác', '8')
  await expect
    .poll(() => {
      // Each attempt also moves the animation on, or the popup might never arrive.
      loop.step(0.1)
      return touchable()
    })
    .toEqual(['Đồng ý'])
  popups.closePopup()
})

it('his sign-out is sent once, also after two presses, and covers the screen until the portal has answered', async () => {
  standInForPortal()
  // This also sets the overlay to the controller's own state and so removes the one that the test
  // before has left on.
  PopupController.setPopupView(popups)
  let refuse = (_: object) => {}
  // The answer stays open until the test calls `refuse`, which leaves time to look at the state in
  // between.
  answers.Logout = () => new Promise(resolve => (refuse = resolve))
  popups.showPopupOtherDevice('Tài khoản đăng nhập trên thiết bị khác', '8')
  press('Đồng ý')
  press('Đồng ý')
  await expect.poll(() => sent.map(({ path }) => path)).toEqual(['Logout'])
  expect([PopupController.isBusy, PopupController.isOtherDevice]).toEqual([true, true])
  refuse({ ResponseCode: -5, Message: 'Không' })
  await expect.poll(() => PopupController.isBusy).toBe(false)
  // Even a refused sign-out ends this state, so the player is not held in the popup.
  expect(PopupController.isOtherDevice).toBe(false)
})
