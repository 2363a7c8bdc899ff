/*
 * Checks that cellsOf gives distinct cells for the lines in play, and that winsOf reports a win
 * just for chosen lines.
 */
import { expect, it } from 'vitest'
import { allLines } from '../dader77/rules'
import { cellsOf, winsOf } from './lines'

it('no two lines are alike', () => {
  expect(new Set(allLines.map(line => cellsOf(line).join())).size).toBe(20)
})

it.each([
  ['a straight line', [5, 6, 3, 4, 4, 4, 2, 1, 6], allLines, [[4, 5, 6]]],
  ['lines that were not chosen win nothing', [5, 6, 3, 4, 4, 4, 2, 1, 6], [1, 2], []],
  ['two are not enough', [5, 6, 5, 4, 4, 3, 2, 1, 3], allLines, []],
] as const)('%s', (_, symbols, lines, cells) => {
  expect(winsOf(symbols, lines).map(({ Items }) => Items)).toEqual(cells)
})
