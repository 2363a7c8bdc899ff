import type { PayTable } from '#games/slots/engine/lines/payTable'
import type { SlotGame } from './games'
import { drawSymbols, losingSymbols, onLine, ordinaryOf, scattered } from './reels'

/** The results that `force` accepts. Fifteen symbols, row by row, are possible, too. */
const outcomes = ['lose', 'win', 'bigWin', 'jackpot', 'freeSpins', 'bonus', 'refuse', 'silence', 'collected'] as const
type Outcome = (typeof outcomes)[number]
/** The number of free spins. With a small number, a test soon reaches the last one. */
interface FreeSpins {
  freeSpins: number
}
export type Forced = Outcome | FreeSpins | readonly number[]

/** What is known before a spin: its symbols, and what the operator has chosen with `force`. */
export interface Stop {
  symbols: readonly number[]
  /** Replaces the number of free spins that the symbols would give. */
  freeSpins?: number
  /** True when the spin counts, but no result is sent. */
  silent?: boolean
  refused?: boolean
  /** True when the player finds all pieces that are still missing. */
  collected?: boolean
}

export const isForced = (value: unknown): value is Forced =>
  outcomes.some(outcome => outcome === value) ||
  (Array.isArray(value) && value.length === 15 && value.every(Number.isInteger)) ||
  (value instanceof Object && Number.isInteger((value as FreeSpins).freeSpins))

const mostValuable = (table: PayTable) => ordinaryOf(table)[0]!
const cheapest = (table: PayTable) => ordinaryOf(table).at(-1)!

function symbolsFor(outcome: Outcome, game: SlotGame, line: number, free: boolean): readonly number[] {
  const table = game.theme.payTable
  const nothing = losingSymbols(table)
  switch (outcome) {
    case 'lose':
      return nothing
    case 'win':
    // Tests see only from the balance that this spin counts. A random win could be as high as the stake, and then the
    // balance would not change.
    case 'silence':
      return onLine(nothing, cheapest(table), 3, line)
    case 'bigWin':
      return onLine(nothing, mostValuable(table), 5, line)
    case 'jackpot':
      return onLine(nothing, table.jackpot, 5, line)
    case 'freeSpins':
      return scattered(nothing, table.freeSpin, 3)
    case 'bonus':
      return scattered(nothing, table.bonus, 3)
    default:
      return drawSymbols(table, free)
  }
}

/** The symbols for the operator's choice. `line` is one of the pay lines that the player has chosen. */
export function stopFor(forced: Forced, game: SlotGame, line: number, free: boolean): Stop {
  if (typeof forced === 'string')
    return {
      symbols: symbolsFor(forced, game, line, free),
      silent: forced === 'silence',
      refused: forced === 'refuse',
      collected: forced === 'collected',
    }
  if ('freeSpins' in forced) return { symbols: symbolsFor('freeSpins', game, line, free), freeSpins: forced.freeSpins }
  return { symbols: forced }
}
