import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import type { BystanderRecord, PlayRecord, WinnerRecord } from '../kit/records'
import type { PastRound } from './marks'

const options = { label: SubdomainName.DRAGON_TIGER }

export interface DragonTigerPlay extends PlayRecord {
  BetSide: number
  /** The winning side. */
  Result: number
  Refund: number
}

/** A bet of any player in a past round. */
export interface RoundBet {
  CreateTime: string
  UserName: string | null
  BetSide: number
  Bet: number
  Refund: number
}

export const DragonTigerGetHistoryCommand = portalRead<DragonTigerPlay[]>('api/DragonTiger/GetHistory', options)
export const DragonTigerGetBigWinnerCommand = portalRead<WinnerRecord[]>('api/DragonTiger/GetBigWinner', options)
export const DragonTigerGroupUserCommand = portalRead<BystanderRecord[]>('api/DragonTiger/GetPlayersNotInGame', options)
/** Newest first. */
export const DragonTigerGetSoiCauCommand = portalRead<PastRound[]>('api/DragonTiger/GetSoiCau', options)
export const DragonTigerGetSessionInfoCommand = portalRead<RoundBet[], { sessionId: number }>(
  'api/DragonTiger/GetSessionInfo',
  options,
)
