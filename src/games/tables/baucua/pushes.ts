/*
 * Translates the hub's messages for bau cua into calls on the live table. Phase messages and the
 * join message share one function, which enters the phase and sets the totals if sums came along.
 * Bets arrive by two messages, one for the player and one for the others, and both end in the same
 * call on the table.
 */
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { ownSumsOf, readSums } from '../kit/bets'
import type { LiveTable } from '../kit/LiveTable'
import type { AccountRecord } from '../kit/seats'
import { type BetRecord, betsOf } from '../kit/tablePushes'
import { BauCuaBetSide, type BauCuaResult } from './rules'

export const sumNames = {
  TotalBetGourd: BauCuaBetSide.Gourd,
  TotalBetCrab: BauCuaBetSide.Crab,
  TotalBetFish: BauCuaBetSide.Fish,
  TotalBetChicken: BauCuaBetSide.Rooster,
  TotalBetShrimp: BauCuaBetSide.Lobster,
  TotalBetDeer: BauCuaBetSide.Deer,
}

/** The sum of the player's own bets on a gate. */
export interface OwnSum {
  BetSide: number | string
  /**
   * May be text, such as "3000".
   */
  SummaryBet: number | string
}

/**
 * The sums are optional fields named by the keys of `sumNames`, so a new gate there extends this
 * type too.
 */
export type PhaseRecord = {
  Phrase: number | string
  SessionID: number
  Result?: BauCuaResult | null
} & Partial<Record<keyof typeof sumNames, number>>

export function bauCuaPushes(table: LiveTable<BauCuaResult>): Pushes {
  const enter = (record: PhaseRecord) => {
    table.enter(record.Phrase, record.SessionID, { result: record.Result })
    // Some messages contain only the phase, without the sums.
    if (record.TotalBetGourd !== undefined) table.setTotals(readSums(sumNames, record))
  }
  return {
    [MethodHubOnName.SESSION_INFO]: enter,
    [MethodHubOnName.NOTIFY_CHANGE_PHRASE]: enter,
    [MethodHubOnName.UPDATE_ROOM_TIME]: (seconds: number | string) => table.tellTime(Number(seconds)),
    [MethodHubOnName.JOIN_GAME]: (
      { Account }: { Account: AccountRecord },
      record: PhaseRecord,
      _: unknown,
      ownSums: OwnSum[] | null,
      lists: BetRecord[][] | null,
    ) => {
      table.join(Account)
      enter(record)
      table.setBets(betsOf(lists))
      // This has to come after `setBets`, because it fills in what that list lacks: 500 from
      // another player and an own sum of 3000 make a total of 3500.
      table.completeOwnBets(ownSumsOf(ownSums, ({ SummaryBet }) => SummaryBet))
    },
    [MethodHubOnName.BET_SUCCESS]: ({ BetValue, BetSide }: BetRecord, balance: number) =>
      table.taken(table.ownId, BetValue, BetSide, balance),
    // The server reports the player's own bets in "betSuccess".
    [MethodHubOnName.PLAYER_BET]: (id: number | string, amount: number, gate: number | string, balance: number) => {
      // Without this check an own bet would reach the table twice. The id is made a number first,
      // as the text "5" would never equal the number 5.
      if (Number(id) !== table.ownId) table.taken(id, amount, gate, balance)
    },
  }
}
