import type { DrawResult } from './commands'

/** Before a draw there is time to bet. During the draw players wait. */
export const LodePharse = { WAITING: 0, BETTING: 1 } as const

/** The content of the push "currSessionInfo". Some servers send numbers as text. */
export interface SessionInfo {
  Phrase: number | string
  /** How many seconds of the phase are left. */
  Elapsed: number | string
  /** The day of the next draw. */
  OpenDate: string
  /** The last draw. */
  Result?: DrawResult | null
  LstGateInfo?: { GateID: number | string; Multiplier: number }[] | null
}
