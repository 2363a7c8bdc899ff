import type { SessionResult } from '../history/commands'
import type { DiceTable } from '../table'

const highest = 5
const most = 20

/** Runs of one side, the newest first; a run that is too long for a column goes on in the next one. */
export function columnsOf(results: readonly SessionResult[]): SessionResult[][] {
  const columns: SessionResult[][] = []
  for (const result of results) {
    const column = columns.at(-1)
    if (column && column.length < highest && column[0]!.BetSide === result.BetSide) column.push(result)
    else columns.push([result])
  }
  return columns.slice(0, most)
}

interface Measures {
  /** From one column to the next, and from one cell to the one below it. */
  road: readonly [number, number]
  /** From one session to the next in the lines, and the height from the lowest value to the highest. */
  lines: readonly [number, number]
  lineWidth: number
}

/** The MD5 table shows more at once, in smaller marks. */
export const measuresOf = (table: DiceTable): Measures =>
  table.hash
    ? { road: [31, 30], lines: [35, 165], lineWidth: 2 }
    : { road: [39.8, 39], lines: [51, 192.5], lineWidth: 4 }

/** The newest cell lies lowest in the rightmost column, and every column begins at the top. */
export function cellPlace({ road: [across, down] }: Measures, column: number, cell: number, cells: number) {
  return { x: -across * column, y: down * (highest - cells + cell) }
}
