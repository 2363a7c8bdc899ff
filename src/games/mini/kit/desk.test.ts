import { expect, it } from 'vitest'
import { spotsOf } from './desk'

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
  const spots = spotsOf(windows, screen)
  const edges = spots.map(({ x, scale }, i) => [x - half(windows[i]!, scale), x + half(windows[i]!, scale)] as const)
  expect(edges[0]![0]).toBeGreaterThanOrEqual(-screen / 2 + 15.9)
  expect(edges.at(-1)![1]).toBeLessThanOrEqual(screen / 2 - 103.9)
  expect(edges.some(([left], i) => i > 0 && left < edges[i - 1]![1])).toBe(cover)
})
