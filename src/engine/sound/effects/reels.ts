import type { Note } from '../synth/score'
import { type Effect, level } from './effect'

const ticksPerSecond = 12
const ticks = 18

const tick = (at: number, volume: number): Note => ['wood', at % 2 ? 560 : 620, at / ticksPerSecond, volume]

/** Volume of the last tick, compared with the first. */
const quiet = 0.15

/** Some games never tell when the last reel stops. So this sound fades out by itself. */
const turning = Array.from({ length: ticks }, (_, i) => tick(i, 1 - ((1 - quiet) * i) / ticks))

const wholeTone = 2 ** (2 / 12)

/** Each reel stops with a higher tone than the one before. */
const stop = (before: number) =>
  ({ level: level.table, notes: [['knock', 110 * wholeTone ** before, 0]] }) satisfies Effect

export const reels = {
  reelTurn: { level: level.tap, notes: turning },
  /** Loops after `reelTurn` has ended. */
  reelTurnOn: { level: quiet * level.tap, seconds: 2 / ticksPerSecond, notes: [tick(0, 1), tick(1, 1)] },
  reelStop1: stop(0),
  reelStop2: stop(1),
  reelStop3: stop(2),
  reelStop4: stop(3),
  reelStop5: stop(4),
} satisfies Record<string, Effect>
