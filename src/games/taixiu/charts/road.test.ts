import { expect, it } from 'vitest'
import type { SessionResult } from '../history/commands'
import { taiXiu, taiXiuMd5 } from '../table'
import { cellPlace, columnsOf, measuresOf } from './road'

const results = (sides: string) => [...sides].map(side => ({ BetSide: side === 'T' ? 0 : 1 }) as SessionResult)
const lengths = (sides: string) => columnsOf(results(sides)).map(column => column.length)

it.each([
  ['XXTTTTTTT', [2, 5, 2]],
  ['TXTX', [1, 1, 1, 1]],
  ['', []],
  ['TX'.repeat(15), Array(20).fill(1)],
])('cuts %s into columns, the newest first', (sides, expected) => {
  expect(lengths(sides)).toEqual(expected)
})

it('begins every column at the top, with its newest cell at the foot', () => {
  const measures = measuresOf(taiXiu)
  expect([cellPlace(measures, 1, 0, 5), cellPlace(measures, 1, 4, 5)]).toEqual([
    { x: -39.8, y: 0 },
    { x: -39.8, y: 156 },
  ])
  expect(cellPlace(measures, 0, 1, 2).y).toBe(156)
  expect(cellPlace(measuresOf(taiXiuMd5), 2, 0, 2)).toEqual({ x: -62, y: 90 })
})
