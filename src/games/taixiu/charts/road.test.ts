/*
 * Checks how results are divided into columns and where the cells of a column stand.
 */
import { expect, it } from 'vitest'
import type { SessionResult } from '../history/commands'
import { cellPlace, columnsOf } from './road'

/**
 * A T becomes side 0 and any other letter side 1. Only BetSide is filled in, as columnsOf reads
 * nothing else itself.
 */
const results = (sides: string) => [...sides].map(side => ({ BetSide: side === 'T' ? 0 : 1 }) as SessionResult)
const lengths = (sides: string) => columnsOf(results(sides)).map(column => column.length)

// Seven equal sides make columns of 5 and 2. Thirty changes of side are cut to 20 columns.
it.each([
  ['XXTTTTTTT', [2, 5, 2]],
  ['TXTX', [1, 1, 1, 1]],
  ['', []],
  ['TX'.repeat(15), Array(20).fill(1)],
])('divides %s into columns, with the newest first', (sides, expected) => {
  expect(lengths(sides)).toEqual(expected)
})

it('every column is filled from the top, so its newest cell is the lowest', () => {
  // With two cells, the newest is at 39 * (5 - 2) = 117.
  const heights = (cells: number) => Array.from({ length: cells }, (_, cell) => cellPlace(0, cell, cells).y)
  expect(heights(5)).toEqual([0, 39, 78, 117, 156])
  expect(heights(2)).toEqual([117, 156])
})
