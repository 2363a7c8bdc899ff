import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { nobody } from '../kit/bets'
import type { LiveTable } from '../kit/LiveTable'
import { type StateRecord, statePushes } from '../kit/statePushes'
import { type BetRecord, betsOf } from '../kit/tablePushes'
import { DragonTigerBetSide, type DragonTigerResult } from './rules'

export const sumNames = {
  TotalBetDragon: DragonTigerBetSide.RONG,
  TotalBetTie: DragonTigerBetSide.HOA,
  TotalBetTiger: DragonTigerBetSide.HO,
}

export interface DragonTigerRecord extends StateRecord<DragonTigerResult> {
  /** True if the cards are shuffled after this round. */
  IsShuffler?: boolean
}

export const dragonTigerPushes = (table: LiveTable<DragonTigerResult>): Pushes => ({
  ...statePushes(table, { sumNames, betUser: (amount, gate, id, balance) => ({ id, amount, gate, balance }) }),
  // The bets without their owners, for a player who comes back. "betSession" has the owners, so it is better.
  [MethodHubOnName.REJOIN]: (lists: BetRecord[][] | null) => {
    if (table.state.bets.length === 0) table.setBets(betsOf(lists).map(bet => ({ ...bet, accountId: nobody })))
  },
})
