/*
 * Declares the requests of the withdrawal pages: two that read what is on offer and three that
 * send an order. The orders return no data, so the pages have only the message to show.
 */
import { restGet, restPost } from '#core/net/command'

/**
 * Shared by the three orders below. The requests that only read do without it.
 */
const money = { money: true }

export interface WithdrawBank {
  code: string
  name: string
}

export const CastoutGetListBankCode = restGet<WithdrawBank[] | null>('/api/v1/payments/get-withdraw-banks')

type BankOrder = { short_bank_name: string; amount: number; account_id: string; account_name: string; otp: string }
export const CastoutBankChargeOut = restPost<null, BankOrder>('/api/v1/payments/send-withdraw-bank-info', money)

type MomoOrder = { amount: number; account_receipt: string; otp: string }
export const CastoutMomoChargeOut = restPost<null, MomoOrder>('/api/v1/payments/send-withdraw-momo-info', money)

/**
 * The card page turns Amount into the value of an offer and sends the id back with the order.
 */
export interface WithdrawCard {
  id: number
  Amount: number
}

/** One list for each operator. Viettel is the first. */
export const GetWithdrawCardsCommand = restGet<{
  /**
   * The answer, its data, an operator and its List can each be null, so readers have to check at
   * every step.
   */
  data: ({ cardType: string; List: WithdrawCard[] | null } | null)[] | null
} | null>('/api/v1/payments/get-withdraw-cards')

type CardOrder = { card_amount: number; card_type: string; card_id: number; otp: string }
export const BuyCardCommand = restPost<null, CardOrder>('/api/v1/payments/buy-card', money)
