import { runsOf } from '#games/kit/charts/runs'
import type { SessionResult } from '../history/commands'

const highest = 5
const most = 20

/**
 * Divides the results into columns, the newest first. Results of the same side stand in one column. If it is full, they
 * continue in the next one.
 */
export const columnsOf = (results: readonly SessionResult[]) =>
  runsOf(results, ({ BetSide }) => BetSide, highest).slice(0, most)

/** Distance from one column to the next, and from one cell to the cell below. */
export const roadStep = { x: 39.8, y: 39 }

/**
 * The place of a cell. The newest column is at the right. Each column is filled from the top, so its newest cell is the
 * lowest.
 */
export const cellPlace = (column: number, cell: number, cells: number) => ({
  x: -roadStep.x * column,
  y: roadStep.y * (highest - cells + cell),
})
