import { portalPost } from '#core/net/command'

export const EsportsAccountInfoCommand = portalPost<undefined, { SabeCoin: number }>('api/Esports/GetAccountInfo')

/** Each list begins with the newest link; a link is good for one visit. */
export const EsportsLinkCommand = portalPost<undefined, { SabeLink?: string[]; CasinoLink?: string[] }>(
  'api/Esports/GetLink',
)

export interface EsportsOrder {
  Amount: number
  Wallet: string
}

export interface EsportsState {
  EsportBalance: number
  /** That of the portal. */
  Balance: number
}

export const EsportsTransactionCommand = {
  Deposit: portalPost<EsportsOrder, EsportsState>('api/Esports/Deposit', { money: true }),
  Withdrawal: portalPost<EsportsOrder, EsportsState>('api/Esports/Withdrawal', { money: true }),
}
