/** The state of the bomb race: players collect bombs for some time, and the first ranks win prizes. */
export const RaceDay = { NONE: -1, RUNNING: 0, COMING: 1 } as const
export type RaceDay = (typeof RaceDay)[keyof typeof RaceDay]

/** The server's answer. It writes `TotaBoom`. */
export interface RaceInfo {
  EventDay: RaceDay
  /** The player's rank in the race. */
  Position: number
  /** How many bombs the player has. */
  TotaBoom: number
  /** Seconds until the race ends, or until a coming race begins. */
  RemainTimes: number
}

/** What the server sends after a spin: the player's new number of bombs, and by how much the spin multiplied them. */
export interface BoomInfo {
  multiplier: number
  total: number
}
