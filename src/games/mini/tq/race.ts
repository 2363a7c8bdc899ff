/** Whether a race for bombs runs. */
export const RaceDay = { NONE: -1, RUNNING: 0, COMING: 1 } as const
export type RaceDay = (typeof RaceDay)[keyof typeof RaceDay]

/** Spellings are the server's own. */
export interface RaceInfo {
  EventDay: RaceDay
  /** The player's rank. */
  Position: number
  /** The player's bombs. */
  TotaBoom: number
  /** Seconds until the race ends, or begins. */
  RemainTimes: number
}

/** The player's bombs after a spin, which may have multiplied them. */
export interface BoomInfo {
  multiplier: number
  total: number
}
