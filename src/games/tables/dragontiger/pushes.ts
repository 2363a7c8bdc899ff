import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import type { LiveTable } from '../kit/LiveTable'
import { type StateRecord, statePushes } from '../kit/statePushes'
import { type BetRecord, betsOf } from '../kit/tablePushes'
import { DragonTigerBetSide, type DragonTigerResult } from './rules'

/** The server sends the sum of all bets on each side under these names. */
const totals = {
  TotalBetDragon: DragonTigerBetSide.RONG,
  TotalBetTie: DragonTigerBetSide.HOA,
  TotalBetTiger: DragonTigerBetSide.HO,
} as const

export type DragonTigerRecord = StateRecord<DragonTigerResult> & {
  /** True if the cards are shuffled after this round. */
  IsShuffler?: boolean
} & Partial<Record<keyof typeof totals, number>>

export const totalNames = Object.entries(totals) as [keyof typeof totals, DragonTigerBetSide][]

export const dragonTigerPushes = (table: LiveTable<DragonTigerResult>): Pushes => ({
  ...statePushes(table, {
    totals: (record: DragonTigerRecord) => new Map(totalNames.map(([name, gate]) => [gate, record[name] ?? 0])),
    betUser: ([amount, gate, id = 0, balance]) => ({
      id,
      amount: Number(amount),
      gate: Number(gate),
      balance: Number(balance),
    }),
  }),
  // This push has the bets without their owners, for a player who comes back. "betSession" has the owners, so it is
  // better.
  [MethodHubOnName.REJOIN]: (lists: BetRecord[][] | null) => {
    if (table.state.bets.length === 0) table.setBets(betsOf(lists).map(bet => ({ ...bet, accountId: 0 })))
  },
})
