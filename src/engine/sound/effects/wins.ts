import type { Instrument } from '../synth/instruments'
import type { Note, Pitch } from '../synth/score'
import { type Effect, level } from './effect'

/** Notes that follow one another at equal distances. */
const run = (instrument: Instrument, gap: number, volume: number, pitches: readonly (Pitch | number)[], start = 0) =>
  pitches.map((pitch, i): Note => [instrument, pitch, start + i * gap, volume])

/** A marimba cannot hold a chord. So its notes are struck again and again, very fast, one after another. */
const rollGap = 0.055
const roll = Array.from({ length: 28 }, (_, i): Note => {
  const chord: Pitch[] = ['G3', 'B4', 'D4', 'G4']
  return ['marimba', chord[i % chord.length]!, i * rollGap, 0.5 - i * 0.01]
})

export const wins = {
  win: { level: level.win, notes: run('marimba', 0.1, 1, ['G4', 'B4', 'D5']) },
  bigWin: {
    level: level.win,
    overMusic: true,
    notes: [
      ...run('marimba', 0.09, 1, ['D5', 'E5', 'G5', 'A5', 'B5', 'D6', 'E6', 'G6']),
      ...run('bell', 0.11, 0.4, [1570, 1800, 1660, 1760, 1480], 0.5),
    ],
  },
  jackpot: {
    level: level.win,
    overMusic: true,
    notes: [...roll, ...run('bell', 0.18, 0.6, ['G5', 'B5', 'D6', 'G6', 'D6', 'B5', 'D6', 'G6'])],
  },
  /** For a surprise, such as a wild that spreads or a bonus game that begins. */
  sparkle: { level: level.table, notes: run('bell', 0.07, 0.8, ['A5', 'D6', 'E6', 'A6', 'B6']) },
} satisfies Record<string, Effect>
