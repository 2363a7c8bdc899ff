import { restGet, restPost } from '#core/net/command'

/** A reward for deposits by one channel. A field that is missing leaves its place on the card as it was. */
export interface DepositOffer {
  title?: string | null
  description?: string | null
  /** Without it nothing is said about what was deposited. */
  deposit?: unknown
  /** What was deposited, as the server writes it. */
  process?: string | null
  reward?: number | null
  /** 0 to 100. */
  percent?: number | null
  /** 0 not yet, 1 to be taken, 2 taken. */
  status?: number | string | null
}

/** The offers, in the order of their cards. */
export const depositTypes = ['bank_30', 'momo_30', 'bank', 'momo', 'card'] as const
export type DepositType = (typeof depositTypes)[number]

export type DepositOffers = Partial<Record<DepositType, DepositOffer | null>>

export const GetDepositOffersCommand = restGet<DepositOffers>('/api/v1/events/nld-x3')
export const ClaimDepositRewardCommand = restPost<unknown, { deposit_type: DepositType }>(
  '/api/v1/events/reward-nld-x3',
  { money: true },
)
