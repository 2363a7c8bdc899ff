import { portalPost } from '#core/net/command'

export const EsportsAccountInfoCommand = portalPost<undefined, { SabeCoin: number }>('api/Esports/GetAccountInfo')

/** The newest link comes first. A link can be used only once. */
export const EsportsLinkCommand = portalPost<undefined, { SabeLink?: string[]; CasinoLink?: string[] }>(
  'api/Esports/GetLink',
)

export interface EsportsOrder {
  Amount: number
  Wallet: string
}

export interface EsportsState {
  EsportBalance: number
  /** The balance in the portal. */
  Balance: number
}

export const EsportsTransactionCommand = {
  Deposit: portalPost<EsportsOrder, EsportsState>('api/Esports/Deposit', { money: true }),
  Withdrawal: portalPost<EsportsOrder, EsportsState>('api/Esports/Withdrawal', { money: true }),
}
