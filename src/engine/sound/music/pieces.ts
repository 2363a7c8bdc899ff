/*
 * Holds the music as text, from which `buildMusic` calculates one round of each piece. The number
 * of chords sets the length of the round, and the melodies are laid over it step by step. Line
 * breaks in a melody only help the reader: it is split at white space, and a note's time comes
 * from its position among the tokens. So one missing token moves every later note of that melody a
 * step earlier.
 */
import type { Instrument } from '../synth/instruments'

/** A piece of music that loops. In a melody each step is one pitch, or "-" for silence. Each line is one bar. */
export interface Piece {
  /**
   * With 8 steps in a bar, 0.42 gives bars of 3.36 seconds, and 8 chords then give a round of
   * 26.88 seconds.
   */
  secondsPerStep: number
  /** Soft chords in the background, one for each bar. */
  chords: readonly string[]
  /**
   * An instrument used here needs an entry in `loudness` of `buildMusic`, or the volume of its
   * notes becomes NaN.
   */
  melodies: Partial<Record<Instrument, string>>
}

/**
 * Sets how long a chord lasts and which notes are accented: steps 0, 8, 16 and so on have full
 * volume, the others 0.75 of it. With another value the melodies must be rewritten, or they no
 * longer match their chords.
 */
export const stepsPerBar = 8

export const pieces = {
  /** For the lobby: lanterns over still water. */
  lanternNight: {
    secondsPerStep: 0.42,
    chords: [
      'G3 B3 D4 A4',
      'E3 B3 D4 G4',
      'C3 G3 D4 E4',
      'D3 A3 D4 G4',
      'G3 B3 D4 A4',
      'E3 G3 B3 D4',
      'A3 C4 E4 G4',
      'D3 G3 A3 D4',
    ],
    melodies: {
      marimba: `
        G4 -  B4 D5 -  E5 D5 -
        E4 -  G4 B4 -  D5 B4 -
        C4 -  G4 D5 -  E5 G5 -
        D4 -  A4 D5 -  B4 A4 -
        G4 -  D5 E5 -  G5 E5 -
        E4 -  B4 D5 -  B4 G4 -
        A4 -  E5 G5 -  E5 D5 -
        D4 -  A4 B4 -  A4 -  -`,
      bell: `
        -  -  -  -  -  -  -  -
        -  -  -  -  D6 -  -  B5
        -  -  -  -  -  -  -  -
        -  -  -  -  A5 -  -  D6
        -  -  -  -  -  -  -  G6
        -  -  -  -  E6 -  -  -
        -  -  -  -  -  -  -  -
        -  -  D6 -  B5 -  G5 -`,
    },
  },
  /** For fast games: boats and drums by the river. */
  riverFair: {
    secondsPerStep: 0.28,
    chords: [
      'C3 G3 C4 E4',
      'A3 C4 E4 G4',
      'F3 A3 C4 G4',
      'G3 C4 D4 G4',
      'C3 G3 C4 E4',
      'A3 C4 E4 G4',
      'D3 A3 C4 F4',
      'G3 B3 D4 G4',
      'F3 A3 C4 E4',
      'E3 G3 C4 E4',
      'D3 A3 C4 F4',
      'G3 B3 D4 G4',
    ],
    melodies: {
      marimba: `
        C5 -  E5 G5 -  A5 G5 E5
        A4 -  C5 E5 -  G5 E5 -
        F4 -  A4 C5 D5 -  C5 A4
        G4 -  D5 -  G5 E5 D5 -
        C5 -  E5 G5 -  A5 C6 A5
        A4 -  E5 G5 -  E5 D5 C5
        D5 -  A4 -  C5 D5 -  E5
        G4 -  B4 D5 -  -  G5 -
        A5 -  G5 -  E5 C5 -  A4
        G4 -  C5 E5 -  G5 -  E5
        D5 -  C5 A4 -  C5 D5 -
        G4 -  D5 -  G5 -  D5 B4`,
      bell: `
        -  -  -  -  -  -  -  -
        -  -  -  -  -  -  C6 -
        -  -  -  -  -  -  -  -
        -  -  -  -  D6 -  G6 -
        -  -  -  -  -  -  -  -
        -  -  -  -  -  -  E6 -
        -  -  -  -  -  -  -  -
        -  -  -  -  G6 -  D6 -
        -  -  C6 -  -  -  E6 -
        -  -  -  -  -  -  -  -
        -  -  A5 -  -  -  D6 -
        -  -  -  -  G6 -  -  -`,
      wood: `
        G5 -  -  D5 -  -  G5 -
        G5 -  -  D5 -  D5 G5 -
        G5 -  -  D5 -  -  G5 -
        G5 -  D5 D5 -  D5 G5 D5
        G5 -  -  D5 -  -  G5 -
        G5 -  -  D5 -  D5 G5 -
        G5 -  -  D5 -  -  G5 -
        G5 -  D5 D5 -  D5 G5 D5
        G5 -  -  D5 -  -  G5 -
        G5 -  -  D5 -  D5 G5 -
        G5 -  -  D5 -  -  G5 -
        G5 -  D5 D5 -  D5 G5 D5`,
    },
  },
  /** For card tables: tea late in the evening. */
  teaHouse: {
    secondsPerStep: 0.46,
    chords: [
      'A2 E3 C4 G4',
      'D3 A3 C4 E4',
      'G2 D3 B3 E4',
      'C3 G3 B3 E4',
      'F3 C4 E4 A4',
      'D3 A3 C4 G4',
      'E3 B3 D4 G4',
      'A2 E3 B3 E4',
    ],
    melodies: {
      marimba: `
        A3 -  E4 -  A4 C5 -  -
        D4 -  A4 -  C5 -  A4 -
        G3 -  D4 -  B4 D5 -  -
        C4 -  G4 -  E5 -  D5 -
        F4 -  C5 -  A4 G4 -  -
        D4 -  A4 -  C5 -  D5 -
        E4 -  B4 -  G4 E4 -  -
        A3 -  E4 -  A4 -  -  -`,
      bell: `
        -  -  -  -  -  -  -  -
        -  -  -  -  -  -  -  E6
        -  -  -  -  -  -  -  -
        -  -  -  G5 -  -  -  -
        -  -  -  -  -  -  C6 -
        -  -  -  -  -  -  -  -
        -  -  -  -  -  -  D6 B5
        -  -  -  -  -  -  -  -`,
    },
  },
} satisfies Record<string, Piece>

/**
 * A new key in `pieces` is at once a valid `SoundName`. It must differ from the names in
 * `effects`, because the speaker takes a clip found there for an effect, not for music.
 */
export type MusicName = keyof typeof pieces
