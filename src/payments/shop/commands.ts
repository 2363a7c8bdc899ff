import type { Answer } from '#core/net/answer'
import { portalGet, portalPost, restPost } from '#core/net/command'

const money = { money: true }

/** An agency: players buy money from it and sell money to it. `DisplayName` is its name in the portal. */
export interface Agency {
  AccountId: number
  DisplayName: string | null
  FullName: string | null
  AreaName: string | null
  /** Can contain two numbers, with "+" between them. */
  PhoneDisplay: string | number | null
  FBLink: string | null
  ZaloLink: string | null
  TelegramLink: string | null
}

export const GetListAgencyCommand = portalGet<{ List: Agency[] | null }>('api/Agency/GetList')

type Transfer = { amount: number; nick_name_receive: string; desc: string; otp: string; cid: string }
export const UserTransferCommand = restPost<null, Transfer>('/api/v1/payments/transfer-money', money)

export const GetBalanceCommand = portalPost<undefined, { balance: number; safebalance: number }>(
  'api/Account/GetBalance',
)

interface Purses {
  Balance: number
  SafeBalance: number
}
export const DepositCommand = restPost<Purses, { amount: number }>('/api/v1/payments/transfer-to-safe-wallet', money)
export const WithdrawCommand = restPost<Purses, { amount: number; otp: string }>(
  '/api/v1/payments/transfer-to-base-wallet',
  money,
)

export interface BankExchange {
  /** How many dong the player gets for one unit. */
  Rate: number
  Min: number
  Max: number
  Banks: string[] | null
}
export const GetListRedeemBankCommand = portalGet<BankExchange>('api/BankExchange/GetExchangeConfig')
export const RedeemBankCommand = portalPost<
  { Amount: number; BankName: string; BankAccountName: string; BankAccount: string; Otp: string },
  { Description?: string }
>('api/BankExchange/CreateOrders', money)

export interface ExchangeCard {
  ID: number
  CardCode: string
  CardValue: number
  /** The price is the card's value multiplied by this. */
  ExchangeRate: number
  /** Only cards with true are offered. */
  ExchangeStatus: boolean
  /** Contains the code of the operator. */
  OperatorCode: string
}
export const GetExchangeCardsCommand = portalGet<{ list: ExchangeCard[] | null }>('api/CardExchange/GetList')
export const RedeemCardCommand = portalPost<
  { CardCode: string; TeleCode: string; Otp: string },
  { Description?: string }
>('api/CardExchange/Cashout', money)

/** Some refusals have a longer description. It replaces the general message. */
export const described = <Data extends { Description?: string }>(answer: Answer<Data>): Answer<Data> =>
  answer.ok ? answer : { ...answer, message: answer.data.Description || answer.message }
