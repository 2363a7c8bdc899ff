/*
 * Declares the two requests behind the rankings and the shape of a ranked player.
 */
import type { JackpotFund } from '#core/controllers/LobbyJackpotController'
import { portalGet, portalList } from '#core/net/command'

export interface RichPlayer {
  /** The player's edition of the portal. */
  ServiceID: number
  /**
   * Can be null, so code that changes the name has to allow for that.
   */
  GameAccountName: string | null
  Balance: number
}

export const GetUserBigWinInfoCommand = portalList<RichPlayer>('api/rankracing/GetGameTopBalance')

/**
 * The view asks with GameId.ALL and picks the room itself.
 */
export const GetTopJackpotCommand = portalGet<{ list: JackpotFund[] | null }, { roomId: string }>(
  'api/Jackpot/GetTopJackPot',
)
