import { type Effect, level } from './effect'

/** Sounds of all screens: something was pressed, opened, finished or refused. */
export const signals = {
  tap: { level: level.tap, repeats: true, notes: [['blip', 660, 0]] },
  back: { level: level.tap, repeats: true, notes: [['drop', 660, 0]] },
  popup: {
    level: level.tap,
    notes: [
      ['blip', 440, 0, 0.8],
      ['blip', 660, 0.06],
    ],
  },
  success: {
    level: level.table,
    seconds: 0.18,
    notes: [
      ['marimba', 'D5', 0, 0.8],
      ['marimba', 'A5', 0.07],
    ],
  },
  error: {
    level: level.tap,
    seconds: 0.2,
    notes: [
      ['marimba', 'E4', 0],
      ['marimba', 'C4', 0.08, 0.8],
    ],
  },
} satisfies Record<string, Effect>
