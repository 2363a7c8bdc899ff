import { type Effect, level } from './effect'

/** What lies and moves on a table, and whose turn it is. */
export const table = {
  chip: { level: level.table, repeats: true, notes: [['chip', 1800, 0]] },
  coin: {
    level: level.table,
    repeats: true,
    seconds: 0.2,
    notes: [
      ['bell', 1300, 0, 0.6],
      ['bell', 1800, 0.04],
    ],
  },
  /** Of a gun under water, again and again. */
  shot: { level: level.tap, repeats: true, notes: [['drop', 420, 0]] },
  card: { level: level.table, repeats: true, notes: [['slip', 2600, 0]] },
  /** Dice under their bowl. */
  dice: {
    level: level.table,
    repeats: true,
    notes: [
      ['wood', 880, 0, 0.9],
      ['wood', 1040, 0.07, 0.6],
      ['wood', 800, 0.17],
      ['wood', 1120, 0.23, 0.5],
      ['wood', 720, 0.35, 0.8],
    ],
  },
  /** One of the last seconds. */
  countdown: { level: level.table, notes: [['wood', 740, 0]] },
  yourTurn: {
    level: level.table,
    notes: [
      ['bell', 'G5', 0, 0.8],
      ['bell', 'C6', 0.14],
    ],
  },
} satisfies Record<string, Effect>
