import type { PayTable } from '#games/slots/engine/lines/payTable'
import type { SlotGame } from './games'
import { drawSymbols, losingSymbols, onLine, ordinaryOf, scattered } from './reels'

/** What `force` can ask of a spin. Fifteen symbols, row by row, do as well. */
const outcomes = ['lose', 'win', 'bigWin', 'jackpot', 'freeSpins', 'bonus', 'refuse', 'silence', 'collected'] as const
type Outcome = (typeof outcomes)[number]
/** So many free spins, to come to the last one soon. */
interface FreeSpins {
  freeSpins: number
}
export type Forced = Outcome | FreeSpins | readonly number[]

export interface Stop {
  symbols: readonly number[]
  /** In place of what the symbols give. */
  freeSpins?: number
  /** The player hears nothing of it, though it counts. */
  silent?: boolean
  refused?: boolean
  /** Completes what a player collects from spin to spin. */
  collected?: boolean
}

export const isForced = (value: unknown): value is Forced =>
  outcomes.some(outcome => outcome === value) ||
  (Array.isArray(value) && value.length === 15 && value.every(Number.isInteger)) ||
  (value instanceof Object && Number.isInteger((value as FreeSpins).freeSpins))

const dearest = (table: PayTable) => ordinaryOf(table)[0]!
const cheapest = (table: PayTable) => ordinaryOf(table).at(-1)!

function symbolsFor(outcome: Outcome, game: SlotGame, line: number, free: boolean): readonly number[] {
  const table = game.theme.payTable
  const nothing = losingSymbols(table)
  switch (outcome) {
    case 'lose':
      return nothing
    case 'win':
    // What came of it must be found out from the balance, and nothing else may change that.
    case 'silence':
      return onLine(nothing, cheapest(table), 3, line)
    case 'bigWin':
      return onLine(nothing, dearest(table), 5, line)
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

/** Where the reels stop when the operator had a say. `line` is one that is played. */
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
