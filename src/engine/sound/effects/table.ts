import { type Effect, level } from './effect'

/** Sounds of game tables: cards, chips, dice, and the player's turn. */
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
  /** The shot of a gun under water. It is heard very often. */
  shot: { level: level.tap, repeats: true, notes: [['drop', 420, 0]] },
  card: { level: level.table, repeats: true, notes: [['slip', 2600, 0]] },
  /** Dice that are shaken under a bowl. */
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
  /** One of the last seconds of a countdown. */
  countdown: { level: level.table, notes: [['wood', 740, 0]] },
  yourTurn: {
    level: level.table,
    notes: [
      ['bell', 'G5', 0, 0.8],
      ['bell', 'C6', 0.14],
    ],
  },
} satisfies Record<string, Effect>
