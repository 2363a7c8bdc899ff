/** Tabs with which popups can open. The tab is stored as text, and the popup reads it when it opens. */

export const AccountTab = {
  PROFILE: 'PROFILE',
  VIP: 'VIP',
  SAFE_PLUS: 'SAFE_PLUS',
  SECURITY: 'SECURITY',
  KETANTOAN: 'KETANTOAN',
  CHANGE_PASS: 'CHANGE_PASS',
  INBOX: 'INBOX',
} as const
/**
 * Derived from the object, so a new tab there extends the type as well.
 */
export type AccountTab = (typeof AccountTab)[keyof typeof AccountTab]

/**
 * `LobbyController` chooses the window by these values, so a new tab may also belong in its lists.
 */
export const ShopTab = {
  AGENCY: 'AGENCY',
  TRANSFER: 'TRANSFER',
  TOPUP: 'TOPUP',
  REDEEM_REWARD: 'REDEEM_REWARD',
  SAFE: 'SAFE',
  LOAN: 'LOAN',
  BANK: 'BANK',
  CARD: 'CARD',
  MOMO: 'MOMO',
  SMS: 'SMS',
  VIETTEL_PAY: 'VIETTEL_PAY',
  GIFT_CODE: 'GIFT_CODE',
  SMART_LINK: 'SMART_LINK',
  CODE_PAY: 'CODE_PAY',
} as const
export type ShopTab = (typeof ShopTab)[keyof typeof ShopTab]

/**
 * Some texts also occur in `ShopTab`, and the compiler accepts one for the other. What keeps them
 * apart is the storage key under which each is saved.
 */
export const HistoryTab = {
  ALL: 'ALL',
  GAME: 'GAME',
  TOPUP: 'TOPUP',
  REDEEM_REWARD: 'REDEEM_REWARD',
  TRANSFER: 'TRANSFER',
  RECEIVE: 'RECEIVE',
  BANK: 'BANK',
} as const
export type HistoryTab = (typeof HistoryTab)[keyof typeof HistoryTab]

export const X2Tab = { PROGRESS: 'PROGRESS', RULES: 'RULES' } as const
export type X2Tab = (typeof X2Tab)[keyof typeof X2Tab]
