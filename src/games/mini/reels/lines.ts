import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import type { LineShapes } from '#games/kit/lines/linePicture'

export const size = 3

const all = [1, 2, 3].flatMap(a => [1, 2, 3].flatMap(b => [1, 2, 3].map(c => [a, b, c] as const)))
const isStraight = ([a, b, c]: (typeof all)[number]) => a - b === b - c
/** Straight lines come first, because players look for them first. Games with fewer lines use the first ones. */
const shapes = [...all.filter(isStraight), ...all.filter(shape => !isStraight(shape))]

/** The row that a line crosses in each column, from left to right. The top row is 1. */
export const rowsOf = (line: number): readonly number[] => shapes[line - 1]!

/** The cells that a line crosses. Cells are counted row by row, from 1. */
export const cellsOf = (line: number): readonly number[] =>
  rowsOf(line).map((row, column) => (row - 1) * size + column + 1)

export const lineShapes = (count: number): LineShapes => ({ count, reels: size, cellsOf })

/** By symbol: three equal ones on a line pay the stake times this number. */
export type Pays = Readonly<Record<number, number>>

export interface LineWin extends PrizeLine {
  symbol: number
}

/** Those of the chosen lines that show three equal symbols. */
export const winsOf = (symbols: readonly number[], lines: readonly number[]): LineWin[] =>
  lines.flatMap(LineID => {
    const Items = cellsOf(LineID)
    const [symbol, ...others] = Items.map(cell => symbols[cell - 1]!)
    return others.every(other => other === symbol) ? [{ LineID, Items, symbol: symbol! }] : []
  })
