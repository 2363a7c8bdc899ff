import type { Note } from '../synth/score'

/** How loud each family is at its loudest. */
export const level = { tap: 0.25, table: 0.45, win: 0.7 } as const

export interface Effect {
  level: number
  notes: readonly Note[]
  /** A hand stops all notes by then; left out, they ring until they have died away. */
  seconds?: number
  /** Heard again and again: each time at a slightly different pitch. */
  repeats?: boolean
  /** The music steps back while it plays. */
  overMusic?: boolean
}
