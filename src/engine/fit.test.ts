/*
 * Checks the pure calculations of `fitCanvas` and `isTurned` with plain sizes, so no page or stage
 * is needed.
 */
import { expect, it } from 'vitest'
import { fitCanvas, isTurned } from './fit'

it.each([
  ['the design itself', [1398, 786], [1398, 786]],
  ['half of it', [699, 393], [1398, 786]],
  ['a square', [1000, 1000], [1398, 1398]],
  ['a very wide one', [2000, 786], [2000, 786]],
  ['a phone', [844, 390], [1700.98, 786]],
  ['an upright phone', [390, 844], [1398, 3025.42]],
  ['a folded-away one', [0, 500], [1398, 786]],
])('in a window like %s the whole design is visible, and the rest is extra space', (_, [width, height], canvas) => {
  // Rounded to two decimals because the quotients do not end: 844 by 390 is wider than the design,
  // so the width becomes 786 * 844 / 390 = 1700.98.
  const fitted = fitCanvas({ width: width!, height: height! })
  expect([fitted.width, fitted.height].map(side => Math.round(side * 100) / 100)).toEqual(canvas)
})

it('works for other designs, too', () => {
  expect(fitCanvas({ width: 300, height: 100 }, { width: 100, height: 100 })).toEqual({ width: 300, height: 100 })
})

// Both conditions are needed: the tablet fails at 820 < 600, the square at 500 > 500.
it.each([
  ['a phone held upright', [390, 844], true],
  ['a phone lying', [844, 390], false],
  ['a tablet held upright', [820, 1180], false],
  ['a small square window', [500, 500], false],
])('%s', (_, [width, height], turned) => {
  expect(isTurned({ width: width!, height: height! })).toBe(turned)
})
