import { MethodHubOnName } from '#core/net/methods'
import { type SumNames, type TableBet, totalsOf } from '#games/tables/kit/bets'
import type { StateRecord } from '#games/tables/kit/statePushes'
import type { Push } from '../../hub'
import type { Dialect, Round } from './TableHouse'

interface Forms<Result> {
  /** The phase in which the client may know the result. */
  showing: number
  sumNames: SumNames
  /** What else the record of a round contains. */
  more?(round: Round<Result>): object
  /** The values for another player's bet, in the order that the server uses. */
  betUser(id: number, amount: number, gate: number, balance: number): readonly number[]
  history(results: readonly Result[], firstId: number): unknown
}

/** The sum of all bets on each gate, with the names that the server uses. */
export function namedSums(names: SumNames, bets: readonly TableBet[]) {
  const sums = totalsOf(bets)
  return Object.fromEntries(Object.entries(names).map(([name, gate]) => [name, sums.get(gate) ?? 0]))
}

/** For tables whose server sends phase, seconds and sums in one record. */
export function stateDialect<Result>({ showing, sumNames, more, betUser, history }: Forms<Result>): Dialect<Result> {
  const record = (round: Round<Result>): Push => {
    const told: StateRecord<Result> = {
      CurrentState: round.phase,
      Ellapsed: round.left,
      SessionID: round.id,
      Result: round.phase === showing ? round.result : null,
    }
    return [MethodHubOnName.SESSION_INFO, { ...told, ...namedSums(sumNames, round.bets), ...more?.(round) }]
  }
  return {
    phase: round => [record(round)],
    second: round => [record(round)],
    taken: ({ accountId, gate, value }, balance, isOwn, total) =>
      isOwn
        ? [
            MethodHubOnName.BET_SUCCESS,
            { BetValue: value, BetSide: gate, SumaryBet: total, AccountID: accountId },
            balance,
          ]
        : [MethodHubOnName.BET_USER, ...betUser(accountId, value, gate, balance)],
    history: (results, firstId) => [MethodHubOnName.GAME_HISTORY, history(results, firstId)],
  }
}
