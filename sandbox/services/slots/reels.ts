import { cellsOf, type PayTable, reels, rows } from '#games/slots/engine/lines/payTable'
import { anyNumber, anyOf } from '../../chance'

const cells = reels * rows

/** How often each usual symbol comes. The most valuable one comes first. */
const frequencies = [3, 4, 5, 6, 7, 8]

/** The chances of special symbols. Each comes at most once on a reel. */
const specialOnReel = { wild: 0.085, freeSpin: 0.12, bonus: 0.11, jackpot: 0.12 }

/** The symbols without special ones. The most valuable one comes first. */
export const ordinaryOf = ({ lines, jackpot }: PayTable) =>
  Object.keys(lines)
    .map(Number)
    .filter(symbol => symbol !== jackpot)

/** Fifteen random symbols, row by row. In free spins there are no special symbols except wilds. */
export function drawSymbols(table: PayTable, free = false): number[] {
  const ordinary = ordinaryOf(table).flatMap((symbol, at) => Array(frequencies[at]).fill(symbol))
  const symbols = Array.from({ length: cells }, () => anyOf<number>(ordinary))
  for (let reel = 0; reel < reels; reel++) {
    const place = (symbol: number | undefined, chance: number) => {
      if (symbol !== undefined && Math.random() < chance) symbols[anyNumber(0, 2) * reels + reel] = symbol
    }
    place(table.jackpot, specialOnReel.jackpot)
    if (!free) place(table.freeSpin, specialOnReel.freeSpin)
    if (!free) place(table.bonus, specialOnReel.bonus)
    if (reel > 0 && reel < reels - 1) place(table.wild, specialOnReel.wild)
  }
  return symbols
}

/** Reels that win nothing: the first two have no common symbol, and the cheapest symbol does not appear. */
export function losingSymbols(table: PayTable): number[] {
  const ordinary = ordinaryOf(table).slice(0, -1)
  const half = Math.ceil(ordinary.length / 2)
  const onReel = [ordinary.slice(0, half), ordinary.slice(half)]
  return Array.from({ length: cells }, (_, cell) => anyOf(onReel[cell % reels] ?? ordinary))
}

/** Puts this many equal symbols on a pay line. */
export function onLine(symbols: readonly number[], symbol: number, count: number, line = 1): number[] {
  const crossed = cellsOf(line).slice(0, count)
  return symbols.map((each, at) => (crossed.includes(at + 1) ? symbol : each))
}

/** Puts one symbol on each of the first reels, at any place. */
export function scattered(symbols: readonly number[], symbol: number, count: number): number[] {
  const result = [...symbols]
  for (let reel = 0; reel < count; reel++) result[anyNumber(0, 2) * reels + reel] = symbol
  return result
}

export const countOf = (symbols: readonly number[], symbol: number) => symbols.filter(each => each === symbol).length

/** Turns every symbol of a reel with a wild into a wild. */
export function expanded(symbols: readonly number[], wild: number | undefined): number[] {
  return symbols.map((symbol, at) => {
    const reel = [0, 1, 2].map(row => symbols[row * reels + (at % reels)])
    return wild !== undefined && reel.includes(wild) ? wild : symbol
  })
}
