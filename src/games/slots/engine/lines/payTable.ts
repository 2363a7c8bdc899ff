import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import type { LineShapes } from '#games/kit/lines/linePicture'

export const rows = 3
export const reels = 5

/**
 * The pay lines. Each digit is the row on one reel, from left to right. The top row is 1. Games with fewer lines use
 * the first ones.
 */
const shapes = [
  '22222 11111 33333 12321 32123',
  '21112 23332 11233 33211 23212',
  '21232 12221 32223 12121 32323',
  '22122 22322 11311 33133 13331',
  '31113 23132 21312 13131 31313',
  '11211 33233 13231 31213 12233',
].flatMap(five => five.split(' '))

export const rowsOf = (line: number): readonly number[] => [...shapes[line - 1]!].map(Number)

/** The cells that a line crosses. They count from 1, row by row. */
export const cellsOf = (line: number): readonly number[] =>
  rowsOf(line).map((row, reel) => (row - 1) * reels + reel + 1)

/** The pay lines of a game that has `count` of them. */
export const lineShapes = (count: number): LineShapes => ({ count, reels, cellsOf })

/** The prizes for 3, 4 and 5 equal symbols on a line. They are multiplied by the stake on the line. */
export type Pays = readonly [three: number, four: number, five: number]

/** The symbols of a game, with the numbers that the servers use, and their prizes. */
export interface PayTable {
  /** Replaces any usual symbol on a line, but not that of the jackpot. */
  wild?: number
  /** Three or more of them, anywhere on the reels, win free spins. */
  freeSpin: number
  /** Three or more of them, anywhere on the reels, win a bonus game. */
  bonus: number
  /** Five of them on a line win the jackpot. */
  jackpot: number
  lines: Readonly<Record<number, Pays>>
}

export const withWild = {
  wild: 1,
  freeSpin: 2,
  bonus: 3,
  jackpot: 4,
  lines: {
    4: [10, 50, 0],
    5: [20, 100, 500],
    6: [12, 60, 250],
    7: [8, 30, 120],
    8: [6, 20, 80],
    9: [4, 12, 50],
  },
} as const satisfies PayTable

/** The same with one more symbol. */
export const withWildOfTen = {
  ...withWild,
  lines: { ...withWild.lines, 10: [3, 8, 30] },
} as const satisfies PayTable

export const withoutWild: PayTable = {
  freeSpin: 2,
  bonus: 3,
  jackpot: 1,
  lines: { 1: [20, 100, 0], 4: [20, 80, 400], 5: [10, 30, 120], 6: [4, 12, 50], 7: [2, 6, 25] },
}

/** All symbols of a game. */
export const symbolsIn = ({ wild, freeSpin, bonus, lines }: PayTable): readonly number[] => [
  ...(wild === undefined ? [] : [wild]),
  freeSpin,
  bonus,
  ...Object.keys(lines).map(Number),
]

/** How many free spins the player wins with 3, 4 and 5 of their symbols. */
export const freeSpinsFor: Pays = [8, 12, 20]

export interface LineWin extends PrizeLine {
  symbol: number
  /** The prize, as a multiple of the stake on the line. 0 for five jackpot symbols, because they win the jackpot. */
  pays: number
}

/** Finds the winning lines. Their equal symbols must begin on the first reel. */
export function winsOf(symbols: readonly number[], lines: readonly number[], table: PayTable): LineWin[] {
  return lines.flatMap(line => {
    const cells = cellsOf(line)
    const onLine = cells.map(cell => symbols[cell - 1]!)
    const symbol = onLine.find(each => each !== table.wild) ?? onLine[0]!
    const wild = symbol === table.jackpot ? undefined : table.wild
    const end = onLine.findIndex(each => each !== symbol && each !== wild)
    const count = end < 0 ? onLine.length : end
    const pays = table.lines[symbol]?.[count - 3]
    return pays === undefined ? [] : [{ LineID: line, Items: cells.slice(0, count), symbol, pays }]
  })
}
