import type { Note } from '../synth/score'

/** The highest volume for each kind of sound. */
export const level = { tap: 0.25, table: 0.45, win: 0.7 } as const

export interface Effect {
  level: number
  notes: readonly Note[]
  /** After this time all notes are stopped, as with a hand. Without it they fade out by themselves. */
  seconds?: number
  /** For sounds that are heard very often: each time the pitch is a little different. */
  repeats?: boolean
  /** The music is quieter while this sound plays. */
  overMusic?: boolean
}
