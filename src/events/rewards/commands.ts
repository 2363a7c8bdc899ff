import { restGet, restPost } from '#core/net/command'

/** A reward for deposits of one kind. If a field is missing, the card keeps its old value. */
export interface DepositOffer {
  title?: string | null
  description?: string | null
  /** If it is missing, `process` is not shown. */
  deposit?: unknown
  /** How much was deposited, as the server writes it. */
  process?: string | null
  reward?: number | null
  /** From 0 to 100. */
  percent?: number | null
  /** 0: not reached yet. 1: can be taken. 2: was taken. */
  status?: number | string | null
}

/** The kinds of deposits, in the order of their cards. */
export const depositTypes = ['bank_30', 'momo_30', 'bank', 'momo', 'card'] as const
export type DepositType = (typeof depositTypes)[number]

export type DepositOffers = Partial<Record<DepositType, DepositOffer | null>>

export const GetDepositOffersCommand = restGet<DepositOffers>('/api/v1/events/nld-x3')
export const ClaimDepositRewardCommand = restPost<unknown, { deposit_type: DepositType }>(
  '/api/v1/events/reward-nld-x3',
  { money: true },
)
