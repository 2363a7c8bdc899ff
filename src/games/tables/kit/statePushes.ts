import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { ownSumsOf, readSums, type SumNames } from './bets'
import type { LiveTable } from './LiveTable'
import type { BetRecord } from './tablePushes'

/** The record of a round that the servers of the two card tables send. */
export interface StateRecord<Result> {
  CurrentState: number
  /** Seconds left in this state. */
  Ellapsed: number
  SessionID: number
  Result?: Result | null
}

type FourNumbers = [number, number, number, number]

interface Reading {
  sumNames: SumNames
  /** Reads another player's bet. The two servers send its values in different orders. */
  betUser(...values: FourNumbers): { id: number; amount: number; gate: number; balance: number }
}

/** Handlers for tables whose server sends phase, seconds and sums in one record. */
export const statePushes = <Result>(table: LiveTable<Result>, { sumNames, betUser }: Reading): Pushes => ({
  [MethodHubOnName.SESSION_INFO]: (record: StateRecord<Result>) => {
    const { CurrentState, SessionID, Ellapsed, Result } = record
    table.enter(CurrentState, SessionID, { result: Result, seconds: Number(Ellapsed) })
    table.setTotals(readSums(sumNames, record))
  },
  [MethodHubOnName.BET_OF_ACCOUNT]: (sums: Pick<BetRecord, 'BetSide' | 'BetValue'>[] | null) =>
    table.completeOwnBets(ownSumsOf(sums, ({ BetValue }) => BetValue)),
  [MethodHubOnName.BET_SUCCESS]: ({ BetValue, BetSide }: BetRecord, balance: number) =>
    table.taken(table.ownId, BetValue, BetSide, balance),
  [MethodHubOnName.BET_USER]: (...args: (number | string)[]) => {
    const { id, amount, gate, balance } = betUser(...(args.map(Number) as FourNumbers))
    // The server reports the player's own bets in "betSuccess".
    if (id !== table.ownId) table.taken(id, amount, gate, balance)
  },
})
