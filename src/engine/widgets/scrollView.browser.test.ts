import { beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { iconButton } from './iconButton'
import { scrollView } from './scrollView'

let page: HTMLElement

beforeAll(async () => {
  page = document.body.appendChild(document.createElement('main'))
  page.style.cssText = 'position:fixed;inset:0;overflow:hidden'
  await stage.open({ element: page, accessible: true })
})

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
