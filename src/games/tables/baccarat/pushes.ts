/*
 * Connects the server's messages to the baccarat table through the shared state pushes. It adds
 * the field names of the sums and the order of a bet's values, in which the gate comes before the
 * balance.
 */
import type { LiveTable } from '../kit/LiveTable'
import { statePushes } from '../kit/statePushes'
import { BacaratBetSite, type BaccaratResult } from './rules'

export const sumNames = {
  TotalBetPlayerPair: BacaratBetSite.PLAYER_PAIR,
  TotalBetPlayer: BacaratBetSite.PLAYER,
  TotalBetTie: BacaratBetSite.TIE,
  TotalBetBanker: BacaratBetSite.BANKER,
  TotalBetBankerPair: BacaratBetSite.BANKER_PAIR,
}

export const baccaratPushes = (table: LiveTable<BaccaratResult>) =>
  statePushes(table, { sumNames, betUser: (id, amount, gate, balance) => ({ id, amount, gate, balance }) })
