import { type BoomInfo, RaceDay, type RaceInfo } from '#games/mini/tq/race'
import type { Account } from '../../accounts'
import { text, whole } from '../../fields'
import { writtenNow } from '../../mails'
import { someNames } from '../../names'
import type { ServiceTools } from '../../service'

/** Seconds. Here races are short, and the next one comes soon. */
const lengths = { [RaceDay.RUNNING]: 600, [RaceDay.COMING]: 60 }
/** The bombs of the first players in the ranking. */
const leaders = [60, 52, 45, 39, 34, 28, 21, 15, 10, 6, 3]
/** The times of a day at which there are races. The running race always counts as the last one. */
const times = ['10h - 12h', '20h - 22h'].map((TimeName, at, { length }) => ({
  IsTime: 1,
  TimeName,
  TimeID: at + 7,
  IsActive: at === length - 1,
}))

const isDay = (order: unknown): order is RaceDay => Object.values(RaceDay).includes(order as RaceDay)
const dayBefore = (days: number) => writtenNow(new Date(Date.now() - days * 86_400_000)).slice(0, 10)
const prizeOf = (position: number) => Math.round(10_000_000 / position)

/**
 * The race for bombs at Divaza Rado. `force({ game: 'tq/race', result: -1 })` decides the next answer: -1 means that
 * there is no race.
 */
export function bombRace({ everySecond, get, results }: ServiceTools) {
  const nextDay = results.of('tq/race', isDay)
  const bombs = new Map<Account, number>()
  const rivals = someNames(leaders.length).map((Username, at) => ({ Username, TotalBoom: leaders[at]! }))
  let day: keyof typeof lengths = RaceDay.RUNNING
  let left = lengths[day]

  everySecond(() => {
    if (--left > 0) return
    day = day === RaceDay.RUNNING ? RaceDay.COMING : RaceDay.RUNNING
    left = lengths[day]
    if (day === RaceDay.RUNNING) bombs.clear()
  })

  const players = () =>
    [...bombs].map(([{ info, userName }, TotalBoom]) => ({ Username: info.AccountName ?? userName, TotalBoom }))
  const positionOf = (total: number) =>
    1 + [...rivals, ...players()].filter(({ TotalBoom }) => TotalBoom > total).length

  get('api/KingBoom/GetAccountInfo', {}, ({ player }): RaceInfo => {
    const TotaBoom = bombs.get(player) ?? 0
    return { EventDay: nextDay() ?? day, Position: positionOf(TotaBoom), TotaBoom, RemainTimes: left }
  })
  get('api/KingBoom/GetKbTime', {}, () => [
    ...[0, 1, 2].map(ago => ({ IsTime: 0, TimeName: dayBefore(ago), TimeID: ago + 1, IsActive: ago === 0 })),
    ...times,
  ])
  get('api/KingBoom/GetKbRanking', { topCount: whole, timeId: text, forDate: text }, ({ input, account }) => {
    const isNow = input.forDate === dayBefore(0) && input.timeId === String(times.at(-1)!.TimeID)
    const racers = [...rivals, ...(isNow ? players() : [])].sort((a, b) => b.TotalBoom - a.TotalBoom)
    const TotalBoom = (isNow && account && bombs.get(account)) || 0
    const Position = isNow ? positionOf(TotalBoom) : 0
    return {
      LstTop: racers.slice(0, input.topCount).map((racer, at) => ({
        ...racer,
        ServiceID: 1,
        FinishTime: writtenNow(),
        PrizeValue: prizeOf(at + 1),
      })),
      PrizeValue: TotalBoom && prizeOf(Position),
      Position,
      TotalBoom,
    }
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
