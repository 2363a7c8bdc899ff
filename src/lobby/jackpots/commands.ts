import type { JackpotFund, XJackpot } from '#core/controllers/LobbyJackpotController'
import { portalGet, portalRead } from '#core/net/command'

/** The jackpots of all games. Room -1 means all rooms. */
export const GetJackpotInfoCommand = portalGet<{ GameList: JackpotFund[] }, { roomId: string }>(
  'api/Jackpot/GetJackpotInfo',
)

export const GetGameJackpotInfoCommand = portalRead<XJackpot[]>('api/Jackpot/GetGameJackpotInfo')
