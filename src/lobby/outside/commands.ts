import { restGet, restPost } from '#core/net/command'

/** What a package of another maker needs to let the player in. */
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

/** Returns the web address of a game. `plat_form` is 1 in the native apps. */
export const LaunchGameCommand = restPost<string, { game_id: string; plat_form: 0 | 1 }>('/api/v1/live/launch-game')

/** The same for a game with its own wallet. */
export const LaunchCommand = restPost<string, { game_id: string }>('/api/v1/live/launch')

/** How many dong one unit of the portal's money is worth, and how many dong are in each wallet. */
export type Wallets = { rateCashOut: number } & Readonly<Record<string, number>>

export const WalletsCommand = restGet<Wallets>('/api/v1/live/wallets')

export type WalletOrder = {
  /** In the currency that is taken: the portal's money when it goes into a wallet, dong when it comes back. */
  amount: number
  wallet: string
}

export interface WalletState {
  Balance: number
  wallet_game: number
}

export const DepositCommand = restPost<WalletState, WalletOrder>('/api/v1/live/deposit', { money: true })
export const WithdrawCommand = restPost<WalletState, WalletOrder>('/api/v1/live/withdraw', { money: true })
