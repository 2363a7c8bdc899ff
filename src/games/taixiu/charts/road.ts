import { runsOf } from '#games/kit/charts/runs'
import type { SessionResult } from '../history/commands'

const highest = 5
const most = 20

/** Runs of one side, the newest first; a run that is too long for a column goes on in the next one. */
export const columnsOf = (results: readonly SessionResult[]) =>
  runsOf(results, ({ BetSide }) => BetSide, highest).slice(0, most)

/** From one column to the next, and from one cell to the one below it. */
export const roadStep = { x: 39.8, y: 39 }

/** The newest cell lies lowest in the rightmost column, and every column begins at the top. */
export const cellPlace = (column: number, cell: number, cells: number) => ({
  x: -roadStep.x * column,
  y: roadStep.y * (highest - cells + cell),
})
