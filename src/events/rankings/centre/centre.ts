import type { Ranking } from '../ranking'
import { balances, giftBoxes, jackpots, treasure } from './lists'
import { bombRace, jackpotRace } from './races'
import { streaks } from './streaks'
import { vpByDay, vpByMonth, vpByWeek } from './vp'

/** The rankings of the event centre. The portal does not open it yet, but the stage page shows it. */
// biome-ignore lint/suspicious/noExplicitAny: each ranking knows what fills its own menus
export const centre: readonly Ranking<any>[] = [
  vpByMonth,
  vpByDay,
  vpByWeek,
  streaks,
  treasure,
  balances,
  jackpots,
  giftBoxes,
  jackpotRace,
  bombRace,
]
