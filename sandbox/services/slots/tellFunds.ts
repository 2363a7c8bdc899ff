import type { GameId } from '#core/config/games'
import { MethodHubOnName } from '#core/net/methods'
import type { Hub } from '../../hub'
import type { ServiceTools } from '../../service'

const pause = 3

/** Sends the jackpots of a game to all its players whenever they have changed. */
export function tellFunds<Seat>({ every, jackpots }: ServiceTools, table: Hub<Seat>, gameId: GameId, rooms: number) {
  let lastSent = ''
  every(pause, () => {
    const values = Array.from({ length: rooms }, (_, i) => jackpots.amount(gameId, i + 1)).join('|')
    if (values !== lastSent) table.pushAll(MethodHubOnName.UPDATE_JACKPOT, values)
    lastSent = values
  })
}
