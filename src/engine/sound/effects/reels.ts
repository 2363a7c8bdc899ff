import type { Note } from '../synth/score'
import { type Effect, level } from './effect'

const ticksPerSecond = 12
const ticks = 18

/** Nobody tells this sound when the last reel stops, so it dies away by itself. */
const turning = Array.from(
  { length: ticks },
  (_, i): Note => ['wood', i % 2 ? 560 : 620, i / ticksPerSecond, 1 - (0.85 * i) / ticks],
)

const wholeTone = 2 ** (2 / 12)

/** Every reel stops a tone higher than the one before. */
const stop = (before: number) =>
  ({ level: level.table, notes: [['knock', 110 * wholeTone ** before, 0]] }) satisfies Effect

export const reels = {
  reelTurn: { level: level.tap, notes: turning },
  reelStop1: stop(0),
  reelStop2: stop(1),
  reelStop3: stop(2),
  reelStop4: stop(3),
  reelStop5: stop(4),
} satisfies Record<string, Effect>
