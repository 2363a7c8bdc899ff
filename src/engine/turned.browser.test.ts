/*
 * Checks in a real browser that touching, scrolling and typing work on a page higher than wide,
 * where the stage is shown turned by a quarter. The tests share one stage, opened once in an
 * element of phone size, and resize that element to play a rotated phone or an open keyboard.
 * `seen` converts a node's place to page pixels, where made-up events are sent. What was added
 * must be drawn before it is touched.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { column } from './layout'
import { loop } from './loop'
import { Node } from './node'
import { stage } from './stage'
import { finger, swipe, untilTouchable } from './testing'
import { button } from './widgets/button'
import { editBox } from './widgets/editBox'
import { scrollView } from './widgets/scrollView'

const phone = { width: 390, height: 780 }
const element = document.body.appendChild(document.createElement('main'))
const resize = (width: number, height: number) => {
  element.style.cssText = `position:fixed;left:0;top:0;width:${width}px;height:${height}px`
}
beforeAll(async () => {
  resize(phone.width, phone.height)
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
})
beforeEach(async () => {
  resize(phone.width, phone.height)
  // The stage follows the new size some time later, so its state is polled and not read once.
  await expect.poll(() => stage.turned).toBe(true)
})
// Nodes stay on the stage until all tests are done, so a new test must place its own clear of the
// others.
afterAll(() => stage.root.destroyChildren())

/** Where the middle of a node is seen on the page. What is higher on the stage is farther right there. */
function seen(node: Node) {
  // World y is 0 at the top of the stage and negative below. So the top lies at the right edge of
  // the page, 390, and y = -100 is seen at 290.
  const { x, y } = node.toWorld()
  return [phone.width + y, x] as const
}
/** What the browser does some time after a touch. */
function click(target: HTMLElement) {
  const options = { bubbles: true, cancelable: true, detail: 1 }
  const isFree = target.dispatchEvent(new MouseEvent('mousedown', options))
  // A made-up mousedown does not move the focus, so this does it. `dispatchEvent` returns false
  // when a listener has called `preventDefault`, and then a real browser would keep the focus,
  // too.
  if (isFree) (document.activeElement as HTMLElement).blur()
  target.dispatchEvent(new MouseEvent('click', options))
}
const pictureDrawn = async () => {
  await new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))
  loop.step(0.2)
}

it('a button can be pressed where it is seen, and is large enough for a finger', async () => {
  let pressed = 0
  const small = button({ text: 'Nhỏ', width: 40, height: 62, x: 400, y: 200, press: () => pressed++ })
  stage.root.add(small)
  await pictureDrawn()
  const [x, y] = seen(small.node)
  expect([x > phone.width / 2, y > phone.height / 2]).toEqual([true, true])
  // Page pixels: an offset across the page tests the button's height of 62 stage units, one along
  // the page its width of 40.
  for (const [dx, dy] of [
    [0, 0],
    [18, 0],
    [0, -18],
  ] as const)
    swipe(stage.canvas!, [x + dx, y + dy])
  expect(pressed).toBe(3)
  swipe(stage.canvas!, [x, y + 22])
  expect(pressed).toBe(3)
})

it('lists scroll in the direction of the finger and of the wheel', async () => {
  const content = column({ width: 400 }, [new Node({ width: 400, height: 2000 })])
  const list = scrollView({ width: 400, height: 400, x: -300, content })
  stage.root.add(list)
  await pictureDrawn()
  const [x, y] = seen(list.node)
  swipe(stage.canvas!, [x, y], [x + 20, y], [x + 60, y])
  list.stop()
  expect(list.offset).toBeCloseTo(60 / stage.scale, 0)
  const wheel = (deltaX: number, deltaY: number) =>
    stage.canvas!.dispatchEvent(new WheelEvent('wheel', { clientX: x, clientY: y, deltaX, deltaY, bubbles: true }))
  list.scrollToStart()
  wheel(0, 100)
  expect(list.offset).toBe(100)
  // Right on the page is up on the stage, so this goes back towards the start: 100 - 30 = 70.
  wheel(30, 0)
  expect(list.offset).toBe(70)
})

it('the text field is shown upright above the keyboard, and a button leads to the next one', async () => {
  const [name, password] = ['Tên', 'Mật khẩu'].map((placeholder, i) =>
    editBox({ placeholder, y: -i * 90, form: 'way' }),
  )
  stage.root.add(column({ x: 300 }, [name, password]))
  await pictureDrawn()
  const input = (label: string) => document.querySelector<HTMLInputElement>(`[aria-label="${label}"]`)!
  const atRest = input('Tên').getBoundingClientRect()
  expect(atRest.height).toBeGreaterThan(atRest.width)

  // A slow phone opens the field long after the touch.
  finger(input('Tên'), 'pointerdown')
  await untilTouchable()
  name!.focus()
  const field = input('Tên').getBoundingClientRect()
  expect(field.width).toBeGreaterThan(250)
  expect(field.bottom).toBeLessThan(phone.height / 2)
  // Searched anew at each call, because the button comes and goes. Undefined means that the sheet
  // is closed, and later checks rely on that.
  const next = () => [...element.querySelectorAll('button')].find(({ textContent }) => textContent)!
  expect(next().textContent).toBe('TIẾP')
  const sheet = () => next().parentElement!.parentElement!
  // The player has tapped on the field again, and the phone handles that late, too.
  finger(sheet(), 'pointerdown')
  await untilTouchable()
  // Neither click has a touch of its own just before it, so both must leave the focus in the first
  // field.
  for (const part of [next(), sheet()]) {
    click(part)
    expect(document.activeElement).toBe(input('Tên'))
  }
  finger(next(), 'pointerdown')
  click(next())
  expect(document.activeElement).toBe(input('Mật khẩu'))
  expect(next().textContent).toBe('XONG')
  password!.clue = 'data:,late'
  expect(element.querySelector('img')?.src).toBe('data:,late')
  expect(document.activeElement).toBe(input('Mật khẩu'))

  // When the keyboard makes the page lower, the field must still be visible.
  resize(phone.width, 300)
  // The page is now wider than high, 390 by 300, but the stage must stay turned: the canvas still
  // has its width along the page's height.
  await expect.poll(() => stage.canvas!.clientWidth).toBe(300)
  expect(input('Mật khẩu').getBoundingClientRect().bottom).toBeLessThan(300)
  expect(next().getBoundingClientRect().bottom).toBeLessThan(300)

  resize(phone.height, phone.width)
  await expect.poll(() => next()).toBeUndefined()
  resize(phone.width, phone.height)
  await expect.poll(() => next()?.textContent).toBe('XONG')
  await untilTouchable()
  finger(sheet(), 'pointerdown')
  click(sheet())
  expect(next()).toBeUndefined()
  await expect.poll(() => input('Mật khẩu').getBoundingClientRect().width).toBeCloseTo(atRest.width, 0)

  // A key or a screen reader presses the button without a touch.
  name!.focus()
  next().click()
  expect(document.activeElement).toBe(input('Mật khẩu'))

  // The return key sends the form. Then the player must see the answer.
  const sheets: unknown[] = []
  name!.onReturn = () => {
    name!.focusAgain()
    // Noted after `focusAgain`, while the handler still runs: the sheet must be closed by then and
    // must not open again.
    sheets.push(next())
  }
  name!.focus()
  expect(next()).toBeDefined()
  // Also when the field is left before the next frame.
  input('Tên').dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
  expect(sheets).toEqual([undefined])
  await expect.poll(() => input('Tên').getBoundingClientRect().width).toBeCloseTo(atRest.width, 0)
})
