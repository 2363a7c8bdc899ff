/** What a pick can reveal. Some bonus games have only amounts and do not use these numbers. */
export const BonusPrizeId = {
  P_KEY: 210,
  P_X4: 220,
  P_LUCK: 230,
  P_X10: 240,
  P_X15: 250,
  P_X20: 260,
} as const
export type BonusPrizeId = (typeof BonusPrizeId)[keyof typeof BonusPrizeId]
