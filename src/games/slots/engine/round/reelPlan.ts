import type { SlotTheme } from '../theme'

/** When a reel starts and when it begins to stop, in seconds after the result has arrived. */
export interface ReelTimes {
  reel: number
  start: number
  stop: number
}

const inOrder = [0, 1, 2, 3, 4]

/** The reels stop one after another. They also start one after another, unless the theme lets them start together. */
export function reelPlan({ timings, reels }: SlotTheme, isFast: boolean, random = Math.random): ReelTimes[] {
  const gap = isFast ? timings.TIME_COLUMN_FAST : timings.TIME_COLUMN_NORMAL
  const wait = isFast ? timings.TIME_CALL_STOP_FAST : timings.TIME_CALL_STOP_NORMAL
  const order = reels === 'random' ? shuffled(inOrder, random) : inOrder
  return order.map((reel, turn) => ({
    reel,
    start: reels === 'together' ? 0 : turn * gap,
    stop: wait + turn * gap,
  }))
}

const shuffled = <T>(list: readonly T[], random: () => number) =>
  list
    .map(item => [random(), item] as const)
    .sort(([a], [b]) => a - b)
    .map(([, item]) => item)
