import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'

export const DragonTigerState = { BETTING: 0, RESULT: 1, PREPARE_NEW_SESSION: 2, END_BETTING: 3 } as const

/** RONG is the dragon, HOA a tie, HO the tiger. */
export const DragonTigerBetSide = { RONG: 1, HOA: 2, HO: 3 } as const
export type DragonTigerBetSide = (typeof DragonTigerBetSide)[keyof typeof DragonTigerBetSide]

export const sideNames: Readonly<Record<number, string>> = {
  [DragonTigerBetSide.RONG]: 'RỒNG',
  [DragonTigerBetSide.HOA]: 'HÒA',
  [DragonTigerBetSide.HO]: 'HỔ',
}

/** Cards have the numbers 1 to 52. 1 is the ace of spades. */
export interface DragonTigerResult {
  Result: number
  DragonCard: number
  TigerCard: number
}

/** The rank of a card: 1 is an ace, 13 a king. */
export const rankOf = (card: number) => card % 13 || 13

/** The cards are dealt with an animation only while more seconds of betting than this are left. */
export const enoughToDeal = 24

export const dragonTiger: TableRules<DragonTigerResult> = {
  gameId: GameId.DRAGON_TIGER,
  hub: HubName.DragonTigerHub,
  phases: {
    [DragonTigerState.BETTING]: 'bet',
    [DragonTigerState.END_BETTING]: 'closed',
    [DragonTigerState.RESULT]: 'result',
    [DragonTigerState.PREPARE_NEW_SESSION]: 'pause',
  },
  chips: [1000, 5000, 10_000, 50_000, 100_000, 500_000, 1_000_000],
  firstChip: 5000,
  gates: Object.values(DragonTigerBetSide),
  lateFrom: 0,
  nothingToRepeat: nothingToRepeat.short,
  wins: { after: 'news', seconds: () => 2.5 },
  payout: () => ({ lose: 1, dealerPays: 3, pay: 4.5 }),
  winners: ({ Result }) => [Result],
  refunds: ({ Result }) => (Result === DragonTigerBetSide.HOA ? [DragonTigerBetSide.RONG, DragonTigerBetSide.HO] : []),
}
