/*
 * Drags windows, a bowl, a list and a floating button with simulated touches on a drawn stage, and
 * checks where they end up. Places are measured from the middle of the screen, with y upwards, and
 * `at` turns them into canvas places. The stage is shared, so it is emptied after each test.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { swipe } from '#engine/testing'
import { button } from '#engine/widgets/button'
import { scrollView } from '#engine/widgets/scrollView'
import { shade } from '#engine/widgets/shade'
import { AutoMoveToLeftOrRight } from './AutoMoveToLeftOrRight'
import { FloatingWindow } from './FloatingWindow'
import { PullAway } from './PullAway'

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

/** Converts a place measured from the middle of the screen. The screen is as large as the design. */
const at = (x: number, y: number) => [699 + x, 393 - y] as const
async function drag(...points: (readonly [number, number])[]) {
  // A touch only reaches what is already drawn.
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  swipe(stage.canvas!, ...points.map(([x, y]) => at(x, y)))
}

function openWindow(...children: Node[]) {
  const table = new Node({ width: 600, height: 400, children: [shade(), ...children] })
  table.attach(new FloatingWindow())
  stage.root.add(table)
  return table
}

test('a window follows the finger, comes to the front, and cannot leave the screen', async () => {
  const [first, second] = [openWindow(), openWindow()]
  // At -500 only the first window is under the finger, as the second begins at -300. The finger
  // moves 120 to the right, so x goes from -300 to -180.
  first.x = -300
  await drag([-500, 0], [-480, 0], [-380, 50])
  expect([first.x, first.y]).toEqual([-180, 50])
  expect(stage.root.children.at(-1)).toBe(first)
  await drag([-180, 0], [-180, -100], [-180, -5000])
  // The middle of the window stops at the screen's lower edge, 393 below the centre.
  expect(first.y).toBeCloseTo(-393)
  expect([second.x, second.y]).toEqual([0, 0])
})

test('the bowl opens when it is pulled far enough in one movement, and its window does not move', async () => {
  const reveal = vi.fn()
  const bowl = new Node({ width: 200, height: 200, children: [shade()] })
  const away = bowl.attach(new PullAway(reveal))
  const table = openWindow(bowl)
  await drag([0, 0], [150, 0])
  // Together the two pulls make 290, but each counts alone, with 150 and 140.
  await drag([150, 0], [290, 0])
  expect(reveal).not.toHaveBeenCalled()
  expect(bowl.x).toBe(290)
  // This pull is 190 across and 221 up, about 291 in a straight line.
  await drag([290, 0], [400, 100], [480, 221])
  expect(reveal).toHaveBeenCalledTimes(1)
  expect(bowl.active).toBe(false)
  expect([table.x, table.y]).toEqual([0, 0])
  away.cover()
  expect([bowl.active, bowl.x, bowl.y]).toEqual([true, 0, 0])
  // The bowl reaches only 100 up from the middle, so this touch lands on the table beside it.
  await drag([0, 190], [40, 190])
  expect(table.x).toBe(40)
})

test('in a window that can be dragged, lists scroll and buttons can be pressed', async () => {
  const press = vi.fn()
  const content = new Node({ width: 300, height: 900, children: [button({ text: 'NHẬN', y: 400, press })] })
  const list = scrollView({ width: 300, height: 300, content })
  const table = openWindow(list.node)
  // The button is 50 below the top of the content, which is at 100 in the unscrolled list. A touch
  // without movement presses it.
  await drag([0, 100], [0, 100])
  expect(press).toHaveBeenCalledTimes(1)
  await drag([0, 100], [2, 108], [4, 116], [6, 160])
  expect(list.offset).toBeGreaterThan(40)
  expect([table.x, table.y]).toEqual([0, 0])
  expect(press).toHaveBeenCalledTimes(1)
})

test('a floating button moves to the nearer side when it appears again', () => {
  const floating = new Node({ width: 96, height: 96 })
  stage.root.add(floating)
  floating.attach(new AutoMoveToLeftOrRight())
  const comeBack = (x: number) => {
    Object.assign(floating, { x, active: false })
    floating.active = true
    loop.step(0.3)
    return floating.x
  }
  // Half the screen less half the button is 699 - 48 = 651, and a margin of 4 leaves 647.
  expect(comeBack(-20)).toBe(-647)
  expect(comeBack(10)).toBe(647)
})
