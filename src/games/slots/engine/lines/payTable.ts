import type { PrizeLine } from '#core/kit/game/PayLinesViewBase'
import { cellsOf } from './payLines'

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

export const withWild: PayTable = {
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
    10: [3, 8, 30],
  },
}

export const withoutWild: PayTable = {
  freeSpin: 2,
  bonus: 3,
  jackpot: 1,
  lines: { 1: [20, 100, 0], 4: [20, 80, 400], 5: [10, 30, 120], 6: [4, 12, 50], 7: [2, 6, 25] },
}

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
