/** What a pick reveals, where prizes differ in more than their amount. */
export const BonusPrizeId = {
  P_KEY: 210,
  P_X4: 220,
  P_LUCK: 230,
  P_X10: 240,
  P_X15: 250,
  P_X20: 260,
} as const
export type BonusPrizeId = (typeof BonusPrizeId)[keyof typeof BonusPrizeId]
