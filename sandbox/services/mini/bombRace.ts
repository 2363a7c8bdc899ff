import { type BoomInfo, RaceDay, type RaceInfo } from '#games/mini/tq/race'
import type { Account } from '../../accounts'
import type { ServiceTools } from '../../service'

/** Seconds. Here races are short, and the next one comes soon. */
const lengths = { [RaceDay.RUNNING]: 600, [RaceDay.COMING]: 60 }
/** The bombs of the first players in the ranking. */
const leaders = [60, 52, 45, 39, 34, 28, 21, 15, 10, 6, 3]

/**
 * The race for bombs at Divaza Rado. `force({ game: 'tq/race', result: -1 })` decides the next answer: -1 means that
 * there is no race.
 */
export function bombRace({ everySecond, get, results }: ServiceTools) {
  const bombs = new Map<Account, number>()
  let day: keyof typeof lengths = RaceDay.RUNNING
  let left = lengths[day]

  everySecond(() => {
    if (--left > 0) return
    day = day === RaceDay.RUNNING ? RaceDay.COMING : RaceDay.RUNNING
    left = lengths[day]
    if (day === RaceDay.RUNNING) bombs.clear()
  })

  const isDay = (order: unknown): order is RaceDay => Object.values(RaceDay).includes(order as RaceDay)
  get('api/KingBoom/GetAccountInfo', {}, ({ player }): RaceInfo => {
    const TotaBoom = bombs.get(player) ?? 0
    const EventDay = results.next('tq/race', () => day, isDay)
    const Position = 1 + leaders.filter(others => others > TotaBoom).length
    return { EventDay, Position, TotaBoom, RemainTimes: left }
  })

  return {
    /** Returns how many bombs the player has now. Null when there is no race or he has won none. */
    win(player: Account, won: number, multiplier: number): BoomInfo | null {
      if (day !== RaceDay.RUNNING || won === 0) return null
      const total = ((bombs.get(player) ?? 0) + won) * multiplier
      bombs.set(player, total)
      return { multiplier, total }
    },
  }
}
