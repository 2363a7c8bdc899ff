import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import type { LiveTable } from '../kit/LiveTable'
import type { AccountRecord } from '../kit/seats'
import { type BetRecord, betsOf } from '../kit/tablePushes'
import { BauCuaBetSide, type BauCuaResult } from './rules'

/** The server sends the sum of all bets on each gate under these names. */
const totals = {
  TotalBetGourd: BauCuaBetSide.Gourd,
  TotalBetCrab: BauCuaBetSide.Crab,
  TotalBetFish: BauCuaBetSide.Fish,
  TotalBetChicken: BauCuaBetSide.Rooster,
  TotalBetShrimp: BauCuaBetSide.Lobster,
  TotalBetDeer: BauCuaBetSide.Deer,
} as const

export type PhaseRecord = {
  Phrase: number | string
  SessionID: number
  Result?: BauCuaResult | null
} & Partial<Record<keyof typeof totals, number>>

export const totalNames = Object.entries(totals) as [keyof typeof totals, BauCuaBetSide][]

export function bauCuaPushes(table: LiveTable<BauCuaResult>): Pushes {
  const enter = (record: PhaseRecord) => {
    table.enter(record.Phrase, record.SessionID, { result: record.Result })
    // Some messages contain only the phase, without the sums.
    if (record.TotalBetGourd !== undefined)
      table.setTotals(new Map(totalNames.map(([name, gate]) => [gate, record[name] ?? 0])))
  }
  return {
    [MethodHubOnName.SESSION_INFO]: enter,
    [MethodHubOnName.NOTIFY_CHANGE_PHRASE]: enter,
    [MethodHubOnName.UPDATE_ROOM_TIME]: (seconds: number | string) => table.tellTime(Number(seconds)),
    [MethodHubOnName.JOIN_GAME]: (
      { Account }: { Account: AccountRecord },
      record: PhaseRecord,
      _: unknown,
      _own: unknown,
      lists: BetRecord[][] | null,
    ) => {
      table.join(Account)
      enter(record)
      table.setBets(betsOf(lists))
    },
    [MethodHubOnName.BET_SUCCESS]: ({ BetValue, BetSide }: BetRecord, balance: number) =>
      table.taken(table.ownId, BetValue, BetSide, balance),
    // The server reports the player's own bets in "betSuccess".
    [MethodHubOnName.PLAYER_BET]: (id: number | string, amount: number, gate: number | string, balance: number) => {
      if (Number(id) !== table.ownId) table.taken(id, amount, gate, balance)
    },
  }
}
