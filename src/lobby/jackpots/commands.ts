import type { JackpotFund, XJackpot } from '#core/controllers/LobbyJackpotController'
import { portalGet, portalRead } from '#core/net/command'

/** The jackpots of all games; room -1 stands for every room. */
export const GetJackpotInfoCommand = portalGet<{ GameList: JackpotFund[] }, { roomId: string }>(
  'api/Jackpot/GetJackpotInfo',
)

export const GetGameJackpotInfoCommand = portalRead<XJackpot[]>('api/Jackpot/GetGameJackpotInfo')
