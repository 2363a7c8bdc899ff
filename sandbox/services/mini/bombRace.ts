import { type BoomInfo, RaceDay, type RaceInfo } from '#games/mini/tq/race'
import type { Account } from '../../accounts'
import type { ServiceTools } from '../../service'

/** Seconds. Races are short here, and soon followed by the next. */
const lengths = { [RaceDay.RUNNING]: 600, [RaceDay.COMING]: 60 }
/** Bombs of those who lead. */
const leaders = [60, 52, 45, 39, 34, 28, 21, 15, 10, 6, 3]

/** The race for bombs at Divaza Rado. `force({ game: 'tq/race', result: -1 })` tells the next who asks that there is none. */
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
    /** What the player has then, or nothing where no race runs or no bomb was won. */
    win(player: Account, won: number, multiplier: number): BoomInfo | null {
      if (day !== RaceDay.RUNNING || won === 0) return null
      const total = ((bombs.get(player) ?? 0) + won) * multiplier
      bombs.set(player, total)
      return { multiplier, total }
    },
  }
}
