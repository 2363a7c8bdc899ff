/*
 * Declares the Dragon Tiger list requests and the shape of their rows. The commands share one set
 * of options, and their execute functions are handed to the popups and charts that show the lists.
 */
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import type { BystanderRecord, PlayRecord, WinnerRecord } from '../kit/records'
import type { PastRound } from './marks'

const options = { label: SubdomainName.DRAGON_TIGER }

export interface DragonTigerPlay extends PlayRecord {
  BetSide: number
  /** The winning side. */
  Result: number
  /**
   * The history popup leaves the cell blank when this is 0.
   */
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

export const DragonTigerGetHistoryCommand = portalList<DragonTigerPlay>('api/DragonTiger/GetHistory', options)
export const DragonTigerGetBigWinnerCommand = portalList<WinnerRecord>('api/DragonTiger/GetBigWinner', options)
export const DragonTigerGroupUserCommand = portalList<BystanderRecord>('api/DragonTiger/GetPlayersNotInGame', options)
/** Newest first. */
export const DragonTigerGetSoiCauCommand = portalList<PastRound>('api/DragonTiger/GetSoiCau', options)
/**
 * The one command here with a parameter: the bets belong to a single round, chosen by its
 * SessionID.
 */
export const DragonTigerGetSessionInfoCommand = portalList<RoundBet, { sessionId: number }>(
  'api/DragonTiger/GetSessionInfo',
  options,
)
