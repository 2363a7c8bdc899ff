import { expect, it } from 'vitest'
import { rowsOf, winsOf, withoutWild, withWildOfTen as withWild } from './payTable'

const all = Array.from({ length: 30 }, (_, i) => i + 1)

/** Puts these symbols into the middle row. The other rows win nothing. */
const reels = (middle: number[]) => [9, 8, 9, 8, 9, ...middle, 8, 9, 8, 9, 8]

it('no two lines are alike', () => {
  expect(new Set(all.map(line => rowsOf(line).join(''))).size).toBe(30)
})

// Each case holds its name, the middle row, the winning cells and the sum of the prizes. The
// middle row has cells 6 to 10, so three equal symbols from the left give [6, 7, 8].
it.each([
  ['three from the first reel', [5, 5, 5, 7, 5], [[6, 7, 8]], 20],
  ['two are not enough', [5, 5, 7, 5, 5], [], 0],
  ['a wild stands for an ordinary symbol', [6, 1, 6, 1, 6], [[6, 7, 8, 9, 10]], 250],
  ['also on the first reel', [1, 1, 10, 7, 7], [[6, 7, 8]], 3],
  ['but not for the jackpot', [4, 1, 4, 4, 4], [], 0],
  ['five for the jackpot, which has no other prize', [4, 4, 4, 4, 4], [[6, 7, 8, 9, 10]], 0],
  ['free spins and bonus games are no lines', [2, 2, 2, 3, 3], [], 0],
])('%s', (_, middle, cells, pays) => {
  const wins = winsOf(reels(middle), [1], withWild)
  expect(wins.map(({ Items }) => Items)).toEqual(cells)
  expect(wins.reduce((sum, win) => sum + win.pays, 0)).toBe(pays)
})

it('pays chosen lines only, and knows no wild where there is none', () => {
  // Every line would win here, so the result shows that only the lines asked for are looked at.
  const same = Array(15).fill(7)
  expect(winsOf(same, [3, 12], withoutWild).map(({ LineID }) => LineID)).toEqual([3, 12])
  expect(winsOf(reels([1, 1, 1, 4, 4]), [1], withoutWild)[0]).toMatchObject({ symbol: 1, pays: 20 })
})
