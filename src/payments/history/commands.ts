import { portalGet, portalPost, restGet } from '#core/net/command'

/** One page of a history, with the number of all records. */
export interface HistoryPage<Item> {
  total: number
  data: Item[] | null
}

/** A number, or a text with dots. A win may begin with "+". */
export type SentAmount = number | string | null

export interface GameTransaction {
  /** Date and time, with a space between them. */
  time: string
  game: string
  bet_value: SentAmount
  refund_value: SentAmount
  prize_value: SentAmount
  description: string | null
}

export interface PaymentTransaction {
  ma_gd: string
  time: string
  gateway: string | null
  type: string
  status: string
  amount: number | string
  description: string | null
}

type Page = { page: number; rows: number }
export const GameHistoryCommand = restGet<HistoryPage<GameTransaction> | null, Page & { date: string }>(
  '/api/v1/games/histories',
)
export const TopupHistoryCommand = restGet<HistoryPage<PaymentTransaction> | null, Page>(
  '/api/v1/payments/transaction-histories',
)

// The older histories of the portal. Only the changes of the balance are sent in pages.

export interface BalanceChange {
  CreateDate: string
  Amount: number
  PosBalance: number
  Description: string | null
}
type Day = { ExchangeType: number; DateTransaction: string; CurrentPage: number; RecordPerpage: number }
export const AllHistoryCommand = portalPost<Day, { list: BalanceChange[] | null }>('api/History/GetBalanceHistory')

export interface BankTransaction {
  RequestDate: string
  RequestType: number
  RequestID: number
  Code: string | null
  AmountGame: number
  Status: number | string
  StatusStr: string
}
export const BankHistoryCommand = portalGet<{ List: BankTransaction[] | null }>('api/BankCharge/GetHistory')

export interface CardSwap {
  UserCardSwapID: number
  CardValue: number
  TelOperatorCode: string
  Status: number | string
  BuyDate: string
  BitExchange: number
  StatusStr: string
}
export const RedeemHistoryCommand = portalGet<{ List: CardSwap[] | null }>('api/CardExchange/GetHistory')
export const CancelCardCommand = portalPost<{ UserCardSwapID: number }>('api/CardExchange/CancelCard')

export interface MoneyTransfer {
  Amount: number
  RemainBalance: number
  PartnerName?: string | null
  Description: string | null
  CreatedDate: string
}
/** Type 1 is for money that was sent, type 2 for money that was received. */
export const TransferHistoryCommand = portalGet<{ List: MoneyTransfer[] | null }, { type: 1 | 2 }>(
  'api/UserTranfer/GetHistory',
)
