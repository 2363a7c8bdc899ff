import type { DrawResult } from './commands'

/** Phases of a betting period. */
export const LodePharse = { WAITING: 0, BETTING: 1 } as const

/** "currSessionInfo". Some servers write numbers as text. */
export interface SessionInfo {
  Phrase: number | string
  /** Seconds left. */
  Elapsed: number | string
  /** The day of the draw that is bet on. */
  OpenDate: string
  /** The last draw. */
  Result?: DrawResult | null
  LstGateInfo?: { GateID: number | string; Multiplier: number }[] | null
}
