/** Names and values that the analytics events use. */

export const DDNAShopName = {
  TOPUP: 'TOPUP',
  AGENCY: 'AGENCY',
  CASH_OUT: 'CASH_OUT',
  TRANSFER: 'TRANSFER',
} as const
/**
 * The type shares its name with the constant and is the union of its values. `as const` is needed
 * for that: without it, the values would widen to `string` and any text would be accepted.
 */
export type DDNAShopName = (typeof DDNAShopName)[keyof typeof DDNAShopName]

export const DDNARewardType = { CARROT: 'CARROT', COIN: 'COIN' } as const
export type DDNARewardType = (typeof DDNARewardType)[keyof typeof DDNARewardType]

/**
 * Each value repeats its key, and the value is what goes into the event. Renaming a key alone
 * therefore changes the code but not the data that is sent.
 */
export const DDNATransactionName = {
  VIETTEL: 'VIETTEL',
  VINA: 'VINA',
  MOBI: 'MOBI',
  AGENCY: 'AGENCY',
  TRADE: 'TRADE',
  GIFTCODE: 'GIFTCODE',
  VIETTEL_BONUS: 'VIETTEL_BONUS',
  VINA_BONUS: 'VINA_BONUS',
  MOBI_BONUS: 'MOBI_BONUS',
  VIP: 'VIP',
  VQMM: 'VQMM',
  VIP_LOAN: 'VIP_LOAN',
  VIP_LOAN_RETURN: 'VIP_LOAN_RETURN',
  VIP_PRIZE: 'VIP_PRIZE',
  BUY_CARROT: 'BUY_CARROT',
} as const
export type DDNATransactionName = (typeof DDNATransactionName)[keyof typeof DDNATransactionName]

export const DDNAEventLogType = {
  TREASURE_GET_CARROT_CARD: 'TREASURE_GET_CARROT_CARD',
  TREASURE_GET_CARROT_BANK: 'TREASURE_GET_CARROT_BANK',
  TREASURE_GET_CARROT_VP: 'TREASURE_GET_CARROT_VP',
  TREASURE_GET_CARROT_LOGIN: 'TREASURE_GET_CARROT_LOGIN',
  TREASURE_GET_CARROT_JUMP: 'TREASURE_GET_CARROT_JUMP',
  TREASURE_GET_CARROT_CHEST: 'TREASURE_GET_CARROT_CHEST',
  TREASURE_GET_CARROT_BUY: 'TREASURE_GET_CARROT_BUY',
} as const
/**
 * Follows the object above, so a new entry there is accepted here without another change.
 */
export type DDNAEventLogType = (typeof DDNAEventLogType)[keyof typeof DDNAEventLogType]
