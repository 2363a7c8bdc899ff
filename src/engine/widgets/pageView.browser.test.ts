/*
 * Checks a view of three pages on an open stage. Time moves only through `loop.step`, so turns and
 * waits can be stopped halfway, and `swipe` stands in for the finger.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { loop } from '../loop'
import { Node } from '../node'
import { stage } from '../stage'
import { swipe } from '../testing'
import { PageView } from './pageView'
import { shade } from './shade'

beforeAll(async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), loadSheet('ui')])
})
// The stage is shared, so a view left on it would still be there in the next test.
afterEach(() => stage.root.destroyChildren())

function open(every?: number) {
  const pages = ['a', 'b', 'c'].map(name => new Node({ name, width: 400, height: 300, children: [shade()] }))
  const view = new PageView({ width: 400, height: 300, pages, every })
  stage.root.add(view)
  return { view, seen: () => pages.filter(page => page.active).map(page => page.name) }
}

test('the first page follows the last, and only visible pages are active', () => {
  const { view, seen } = open()
  view.turn(-1)
  loop.step(1)
  expect([view.index, seen()]).toEqual([2, ['c']])
  view.turn(1)
  // Just after the start of the turn from 2 to 0, the position is a little below 2, so both b and
  // c are active.
  loop.step(0.01)
  expect(seen().length).toBeGreaterThan(1)
  loop.step(1)
  expect([view.index, seen()]).toEqual([0, ['a']])
})

test('turns by itself while it is visible', () => {
  const { view } = open(3)
  // The first 3 seconds turn to page 1. Then 1 + 1.9 = 2.9 is still too short, and 0.1 more
  // completes the wait. The last 3 seconds lead from page 2 back to 0.
  const turns = [3, 1, 1.9, 0.1, 3].map(seconds => {
    loop.step(seconds)
    return view.index
  })
  expect(turns).toEqual([1, 1, 1, 2, 0])
})

test('follows the finger, and turns when it has moved far enough', async () => {
  const { view } = open()
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  const canvas = stage.canvas!
  swipe(canvas, [800, 393], [790, 393], [770, 393])
  expect(view.index).toBe(0)
  swipe(canvas, [800, 393], [790, 393], [700, 393])
  expect(view.index).toBe(1)
  // Lets the snap of 0.3 seconds finish, so that the swipe back starts from page 1 at rest.
  loop.step(0.3)
  swipe(canvas, [600, 393], [700, 393], [800, 393])
  expect(view.index).toBe(0)
})
