/*
 * Checks the placing of windows by numbers alone. The first test measures the left and right edges
 * of a whole row, the second the top and bottom of a single window. The limits are the margins of
 * `desk.ts` less 0.1, so that rounding cannot fail a test.
 */
import { expect, it } from 'vitest'
import { belowTopBar, spotsOf } from './desk'

const [poker, highLow] = [
  { width: 672, scale: 1 },
  { width: 604, scale: 1 },
]
const half = ({ width }: { width: number }, scale: number) => (width * scale) / 2

it.each([
  ['one window', [poker], 1398, false],
  ['two that nearly fit', [poker, highLow], 1398, false],
  ['two on a wide phone', [poker, highLow], 1701, false],
  ['four', [poker, highLow, poker, poker], 1398, true],
  ['four on a wide phone', [poker, highLow, poker, poker], 1701, true],
])('%s: all stay on the screen, and the menu button at its right edge stays free', (_, windows, screen, cover) => {
  // On 1398 the room is 1278. Two windows want 672 + 24 + 604 = 1300, so a share of 0.98 is
  // enough.
  const spots = spotsOf(windows, screen)
  const edges = spots.map(({ x, scale }, i) => [x - half(windows[i]!, scale), x + half(windows[i]!, scale)] as const)
  expect(edges[0]![0]).toBeGreaterThanOrEqual(-screen / 2 + 15.9)
  expect(edges.at(-1)![1]).toBeLessThanOrEqual(screen / 2 - 103.9)
  expect(edges.some(([left], i) => i > 0 && left < edges[i - 1]![1])).toBe(cover)
})

it.each([
  ['a low window', { height: 522, below: 0 }, 0],
  ['the tallest one', { height: 650, below: 0 }, 0],
  ['one of many, with a part below it', { height: 618, below: 58 }, 18],
  ['its lower neighbour', { height: 618, below: 58 }, -18],
])('%s stays below the balance and on the screen', (_, { height, below }, fallen) => {
  // The windows with a part below get the scale (786 - 86 - 16 - 36) / (44 + 618 + 58) = 0.9.
  const { y, scale } = belowTopBar({ x: 0, y: fallen, scale: 1 }, { height, below }, 786)
  expect(y + (height / 2 + 44) * scale).toBeLessThanOrEqual(786 / 2 - 85.9)
  expect(y - (height / 2 + below) * scale).toBeGreaterThanOrEqual(-786 / 2 + 15.9)
})
