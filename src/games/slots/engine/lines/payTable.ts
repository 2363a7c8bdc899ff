import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import type { LineShapes } from '#games/kit/lines/linePicture'

export const rows = 3
export const reels = 5

/** The row of each reel from the left; the uppermost is 1. Games with fewer lines take the first ones. */
const shapes = [
  '22222 11111 33333 12321 32123',
  '21112 23332 11233 33211 23212',
  '21232 12221 32223 12121 32323',
  '22122 22322 11311 33133 13331',
  '31113 23132 21312 13131 31313',
  '11211 33233 13231 31213 12233',
].flatMap(five => five.split(' '))

export const rowsOf = (line: number): readonly number[] => [...shapes[line - 1]!].map(Number)

/** The cells that a line crosses, counted from 1, row by row. */
export const cellsOf = (line: number): readonly number[] =>
  rowsOf(line).map((row, reel) => (row - 1) * reels + reel + 1)

/** Of a game with so many lines. */
export const lineShapes = (count: number): LineShapes => ({ count, reels, cellsOf })

/** What a symbol pays for 3, 4 and 5 of it on a line, in line bets. */
export type Pays = readonly [three: number, four: number, five: number]

/** The symbols of a game and what they pay. Numbers are those that the servers send. */
export interface PayTable {
  /** Stands for any ordinary symbol. */
  wild?: number
  /** Three or more anywhere give free spins, a bonus game. */
  freeSpin: number
  bonus: number
  /** Five on a line win the fund. */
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

/** The same with one symbol more. */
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

/** Every symbol that a game has. */
export const symbolsIn = ({ wild, freeSpin, bonus, lines }: PayTable): readonly number[] => [
  ...(wild === undefined ? [] : [wild]),
  freeSpin,
  bonus,
  ...Object.keys(lines).map(Number),
]

/** Free spins for 3, 4 and 5 of their symbol. */
export const freeSpinsFor: Pays = [8, 12, 20]

export interface LineWin extends PrizeLine {
  symbol: number
  /** In line bets; five jackpot symbols pay the fund instead. */
  pays: number
}

/** The lines that win, with their cells. Equal symbols count from the first reel on. */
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
