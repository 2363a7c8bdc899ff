import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { finger } from '../testing'
import { editBox } from './editBox'
import { iconButton } from './iconButton'
import { scrollView } from './scrollView'

let page: HTMLElement

beforeAll(async () => {
  page = document.body.appendChild(document.createElement('main'))
  page.style.cssText = 'position:fixed;inset:0;overflow:hidden'
  await stage.open({ element: page, accessible: true })
})
afterEach(() => stage.root.destroyChildren())

test('scrolls to a button that gets the focus, and the page itself does not move', async () => {
  const games = ['first', 'last'].map((caption, i) => iconButton({ caption, x: (i * 2 - 1) * 900 }))
  const list = scrollView({
    direction: 'horizontal',
    width: 1300,
    height: 200,
    content: new Node({ width: 1900, height: 200, children: games }),
  })
  stage.root.add(list)
  const reach = async (caption: string) => {
    const button = () => document.querySelector<HTMLElement>(`[title=${caption}]`)
    await expect.poll(button).not.toBeNull()
    // In a test the page has no focus, so the event is sent by hand.
    button()!.dispatchEvent(new FocusEvent('focusin', { bubbles: true }))
    button()!.scrollIntoView()
    await expect.poll(() => page.scrollLeft).toBe(0)
  }
  await reach('last')
  expect(list.offset).toBe(list.furthest)
  await reach('first')
  expect(list.offset).toBe(0)
})

test('a tap opens a text field in a list or beside it, but a drag that begins on it only scrolls', async () => {
  const box = editBox({ placeholder: 'Tên', icon: 'coin', y: 300 })
  const content = new Node({ width: 400, height: 900, children: [box] })
  const list = scrollView({ width: 400, height: 300, content })
  stage.root.add(list)
  stage.root.add(editBox({ placeholder: 'Tin nhắn', icon: 'coin', y: -300 }))
  const framesDrawn = () => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))
  /** Touches the icon, moves the finger up and lifts it. */
  const touch = async (label: string, way: number) => {
    const field = document.querySelector<HTMLInputElement>(`[aria-label="${label}"]`)!
    field.blur()
    await framesDrawn()
    const { left, top, height } = field.getBoundingClientRect()
    const [x, y] = [left - 10, top + height / 2]
    finger(stage.canvas!, 'pointerdown', [x, y])
    finger(stage.canvas!, 'pointermove', [x, y - way])
    // The list follows the finger, so that the field is still below it.
    await framesDrawn()
    finger(stage.canvas!, 'pointerup', [x, y - way])
    // With a mouse, this comes also after a drag.
    stage.canvas!.click()
    return document.activeElement === field
  }
  // Until the stage has found that nothing covers the field, it takes no focus.
  await expect.poll(() => touch('Tên', 0)).toBe(true)
  expect(list.offset).toBe(0)
  expect(await touch('Tên', 40)).toBe(false)
  expect(list.offset).toBeGreaterThan(0)
  // The finger that has dragged the list is gone, also for a field beside it.
  expect(await touch('Tin nhắn', 0)).toBe(true)
})
