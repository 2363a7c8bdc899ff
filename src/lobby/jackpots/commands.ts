import type { JackpotFund, XJackpot } from '#core/controllers/LobbyJackpotController'
import { portalGet, portalList } from '#core/net/command'

/** The jackpots of all games. Room -1 means all rooms. */
export const GetJackpotInfoCommand = portalGet<{ GameList: JackpotFund[] | null }, { roomId: string }>(
  'api/Jackpot/GetJackpotInfo',
)

export const GetGameJackpotInfoCommand = portalList<XJackpot>('api/Jackpot/GetGameJackpotInfo')
