import { cellsOf, type PayTable, reels, rows } from '#games/slots/engine/lines/payTable'

const cells = reels * rows

const any = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!
const below = (count: number) => Math.floor(Math.random() * count)

/** How often each ordinary symbol comes, the dearest first. */
const frequencies = [3, 4, 5, 6, 7, 8]

/** Special symbols come at most once on a reel. */
const specialOnReel = { wild: 0.085, freeSpin: 0.12, bonus: 0.11, jackpot: 0.12 }

/** Without what is special; the dearest first. */
export const ordinaryOf = ({ lines, jackpot }: PayTable) =>
  Object.keys(lines)
    .map(Number)
    .filter(symbol => symbol !== jackpot)

/** Fifteen symbols, row by row, as the reels happen to stop. In free spins nothing but wilds and lines is won. */
export function drawSymbols(table: PayTable, free = false): number[] {
  const ordinary = ordinaryOf(table).flatMap((symbol, at) => Array(frequencies[at]).fill(symbol))
  const symbols = Array.from({ length: cells }, () => any<number>(ordinary))
  for (let reel = 0; reel < reels; reel++) {
    const place = (symbol: number | undefined, chance: number) => {
      if (symbol !== undefined && Math.random() < chance) symbols[below(3) * reels + reel] = symbol
    }
    place(table.jackpot, specialOnReel.jackpot)
    if (!free) place(table.freeSpin, specialOnReel.freeSpin)
    if (!free) place(table.bonus, specialOnReel.bonus)
    if (reel > 0 && reel < reels - 1) place(table.wild, specialOnReel.wild)
  }
  return symbols
}

/** Reels on which nothing wins: the first two have no symbol in common, and the cheapest is nowhere. */
export function losingSymbols(table: PayTable): number[] {
  const ordinary = ordinaryOf(table).slice(0, -1)
  const half = Math.ceil(ordinary.length / 2)
  const onReel = [ordinary.slice(0, half), ordinary.slice(half)]
  return Array.from({ length: cells }, (_, cell) => any(onReel[cell % reels] ?? ordinary))
}

/** So many equal symbols on a line. */
export function onLine(symbols: readonly number[], symbol: number, count: number, line = 1): number[] {
  const crossed = cellsOf(line).slice(0, count)
  return symbols.map((each, at) => (crossed.includes(at + 1) ? symbol : each))
}

/** One on each of the first reels, wherever. */
export function scattered(symbols: readonly number[], symbol: number, count: number): number[] {
  const result = [...symbols]
  for (let reel = 0; reel < count; reel++) result[below(3) * reels + reel] = symbol
  return result
}

export const countOf = (symbols: readonly number[], symbol: number) => symbols.filter(each => each === symbol).length

/** A reel with a wild is all wild, from top to foot. */
export function expanded(symbols: readonly number[], wild: number | undefined): number[] {
  return symbols.map((symbol, at) => {
    const reel = [0, 1, 2].map(row => symbols[row * reels + (at % reels)])
    return wild !== undefined && reel.includes(wild) ? wild : symbol
  })
}
