import { restGet, restPost } from '#core/net/command'

/** What an outside package needs to let the player in. */
export interface LiveEntry {
  apiEndpoint: string
  gameID: string | number
  tokenServer: string
  urlgame: string
  IP: string
  userid: string | number
  username: string
}

export const JoinGameCommand = restPost<LiveEntry, { game_id: number }>('/api/v1/live/join-game')

/** Gives the address of a game that runs in a page of its own. `plat_form` is 1 in the native apps. */
export const LaunchGameCommand = restPost<string, { game_id: string; plat_form: 0 | 1 }>('/api/v1/live/launch-game')

/** The same for a game whose player has filled a wallet. */
export const LaunchCommand = restPost<string, { game_id: string }>('/api/v1/live/launch')

/** Dong for each unit of ours, and what lies in each wallet, in dong. */
export type Wallets = { rateCashOut: number } & Readonly<Record<string, number>>

export const WalletsCommand = restGet<Wallets>('/api/v1/live/wallets')

export type WalletOrder = {
  /** Of the money that the order takes: ours into a wallet, dong out of it. */
  amount: number
  wallet: string
}

export interface WalletState {
  Balance: number
  wallet_game: number
}

export const DepositCommand = restPost<WalletState, WalletOrder>('/api/v1/live/deposit', { money: true })
export const WithdrawCommand = restPost<WalletState, WalletOrder>('/api/v1/live/withdraw', { money: true })
