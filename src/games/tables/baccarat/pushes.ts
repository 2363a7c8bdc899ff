import type { LiveTable } from '../kit/LiveTable'
import { type StateRecord, statePushes } from '../kit/statePushes'
import { BacaratBetSite, type BaccaratResult } from './rules'

/** The server sends the sum of all bets on each side under these names. */
const totals = {
  TotalBetPlayerPair: BacaratBetSite.PLAYER_PAIR,
  TotalBetPlayer: BacaratBetSite.PLAYER,
  TotalBetTie: BacaratBetSite.TIE,
  TotalBetBanker: BacaratBetSite.BANKER,
  TotalBetBankerPair: BacaratBetSite.BANKER_PAIR,
} as const

export type BaccaratRecord = StateRecord<BaccaratResult> & Partial<Record<keyof typeof totals, number>>

export const totalNames = Object.entries(totals) as [keyof typeof totals, BacaratBetSite][]

export const baccaratPushes = (table: LiveTable<BaccaratResult>) =>
  statePushes(table, {
    totals: (record: BaccaratRecord) => new Map(totalNames.map(([name, gate]) => [gate, record[name] ?? 0])),
    betUser: ([id = 0, amount, gate, balance]) => ({
      id,
      amount: Number(amount),
      gate: Number(gate),
      balance: Number(balance),
    }),
  })
