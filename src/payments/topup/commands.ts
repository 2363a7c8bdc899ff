import { portalGet, restGet, restPost } from '#core/net/command'
import type { Bank } from '../kit/banks'

/** The bonus in percent for each way to pay in. */
export type BonusPercents = Readonly<Record<'card' | 'bank' | 'momo' | 'codepay', number>>

export const GetBonusPercentsCommand = restGet<BonusPercents>('/api/v1/payments/get-bonus-percents')

export interface DepositCard {
  id: number
  Amount: number
  AmountReceive: number
}

/** One list for each operator. Viettel is the first. */
export const GetListCardCommand = restGet<({ List: DepositCard[] | null } | null)[] | null>(
  '/api/v1/payments/get-deposit-cards',
)

type Card = {
  card_amount: number
  /** A `CardOperatorCode`. */
  card_type: string
  card_seri: string
  card_code: string
}

export const ChargeCardCommand = restPost<{ Description?: string } | null, Card>('/api/v1/payments/send-card', {
  money: true,
})

export interface DepositBanks {
  data: Bank[] | null
  min: number
  max: number
  Type?: number
}

export const GetListTopupBankCommand = restGet<DepositBanks>('/api/v1/payments/get-deposit-banks', { whole: true })

/** The receiver of a transfer, and the text that the transfer must have. */
export interface TransferOrder {
  number: string
  name: string
  bankName: string
  content: string
}

export const ChargeBankCommand = restPost<TransferOrder, { bank_code: string; amount: number; bank_id: number }>(
  '/api/v1/payments/get-deposit-bank-info',
)

export interface CodeBank extends Bank {
  bank_receive_number: string
  bank_receive_name: string
  bank_branch: string
}

/** The code that the transfer must contain. It is valid for this many seconds. */
export interface CodeOrder {
  content: string
  timeOut: number
}

export const GetListCodeBankCommand = restGet<CodeBank[] | null>('/api/v1/payments/get-new-deposit-banks')
export const CreateBankCodeCommand = restPost<
  CodeOrder & { number: string; name: string },
  { bank_code: string; bank_id: number }
>('/api/v1/payments/get-new-deposit-bank-info')

export const GetMomoCommand = restGet<{ name: string; phone: string }>('/api/v1/payments/get-new-deposit-momos')
export const CreateMomoCodeCommand = restPost<CodeOrder & { phoneNumber: string; phoneName: string }>(
  '/api/v1/payments/get-new-deposit-momo-info',
)

export interface SmsPrice {
  Value: number
  Amount: number
  /** The text of the message. */
  Systax: string
}

export const GetListSMSCommand = portalGet<{
  To: string
  Data: { Telecom: string; cards: SmsPrice[] | null }[] | null
}>('api/SmsCharge/GetChargeConfigs')

export interface ViettelPayOrders {
  WalletAccountName: string
  WalletAccount: string
  Message: string
  List: { Amount: number; AmountReceive: number }[] | null
}

export const GetListViettelPayCommand = portalGet<{ Orders: ViettelPayOrders }>('api/ViettelPay/GetInfor')
