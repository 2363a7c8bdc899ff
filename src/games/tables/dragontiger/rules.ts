import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'

export const DragonTigerState = { BETTING: 0, RESULT: 1, PREPARE_NEW_SESSION: 2, END_BETTING: 3 } as const

/** Dragon, tie, tiger. */
export const DragonTigerBetSide = { RONG: 1, HOA: 2, HO: 3 } as const
export type DragonTigerBetSide = (typeof DragonTigerBetSide)[keyof typeof DragonTigerBetSide]

export const sideNames: Readonly<Record<number, string>> = {
  [DragonTigerBetSide.RONG]: 'RỒNG',
  [DragonTigerBetSide.HOA]: 'HÒA',
  [DragonTigerBetSide.HO]: 'HỔ',
}

/** Cards are 1, the ace of spades, to 52. */
export interface DragonTigerResult {
  Result: number
  DragonCard: number
  TigerCard: number
}

/** From the ace, 1, to the king, 13. */
export const rankOf = (card: number) => card % 13 || 13

/** Seconds of betting. Who comes when fewer are left finds the cards on the table. */
export const enoughToDeal = 24

export const dragonTiger: TableRules<DragonTigerResult> = {
  gameId: GameId.DRAGON_TIGER,
  title: 'Rồng Hổ',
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
  payout: () => ({ lose: 1.5, dealerPays: 3.5, pay: 5 }),
  winners: ({ Result }) => [Result],
  refunds: ({ Result }) => (Result === DragonTigerBetSide.HOA ? [DragonTigerBetSide.RONG, DragonTigerBetSide.HO] : []),
}
