import { MethodHubOnName } from '#core/net/methods'
import type { Push } from '../../hub'
import type { Dialect, Round } from './TableHouse'

interface Codes {
  betting: number
  /** The phases in which the client may know the result. */
  open: readonly number[]
}

/**
 * For tables whose server sends phases, seconds and bets in separate messages. `record` returns more fields for the
 * record of a round.
 */
export const phaseDialect = <Result>(
  { betting, open }: Codes,
  history: (results: readonly Result[]) => unknown,
  record: (round: Round<Result>, isOpen: boolean) => object = () => ({}),
): Dialect<Result> => ({
  phase(round) {
    const isOpen = open.includes(round.phase)
    const told = { SessionID: round.id, Result: isOpen ? round.result : null, ...record(round, isOpen) }
    const pushes: Push[] = [
      [MethodHubOnName.SESSION_INFO, { Phrase: round.phase, ...told }],
      [MethodHubOnName.START_ACTION_TIMER, told, round.left, round.phase],
    ]
    return round.phase === betting ? [...pushes, [MethodHubOnName.UPDATE_ROOM_TIME, round.left]] : pushes
  },
  second: round => (round.phase === betting ? [[MethodHubOnName.UPDATE_ROOM_TIME, round.left]] : []),
  taken: ({ accountId, value, gate }, balance) => [MethodHubOnName.PLAYER_BET, accountId, value, gate, balance],
  history: results => [MethodHubOnName.GAME_HISTORY, history(results)],
})
