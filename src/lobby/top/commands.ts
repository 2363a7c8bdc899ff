import type { JackpotFund } from '#core/controllers/LobbyJackpotController'
import { portalGet, portalRead } from '#core/net/command'

export interface RichPlayer {
  /** The player's edition of the portal. */
  ServiceID: number
  GameAccountName: string | null
  Balance: number
}

export const GetUserBigWinInfoCommand = portalRead<RichPlayer[]>('api/rankracing/GetGameTopBalance')

export const GetTopJackpotCommand = portalGet<{ list: JackpotFund[] | null }, { roomId: string }>(
  'api/Jackpot/GetTopJackPot',
)
