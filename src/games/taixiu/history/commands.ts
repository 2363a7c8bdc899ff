import { portalRead } from '#core/net/command'
import type { PastSession, TaiXiuBetSide } from '../records'
import type { DiceTable } from '../table'

/** A bet of the player's own. */
export interface BetRecord {
  SessionID: number
  CreateTime: string
  BetSide: TaiXiuBetSide
  Bet: number
  /** The dice, as the server writes them. */
  Result: string
  Refund: number
  Award: number
}

export interface WinnerRecord {
  UserName: string
  Award: number
}

/** Anybody's bet in a past session. */
export interface SessionBet {
  UserName: string | null
  Bet: number
  /** Came back when the sides were balanced. */
  Refund: number
  BetSide: TaiXiuBetSide
  CreateTime: string
}

/** What was published before the dice fell, and the text behind it. */
export interface SessionProof {
  Md5Encrypt: string
  Md5Decrypt: string
}

/** A session of the charts. */
export interface SessionResult extends Omit<PastSession, 'CreatedDate'> {
  /** The one that has won. */
  BetSide: TaiXiuBetSide
}

/** What a table tells of its past. */
export const commandsOf = ({ api, label }: DiceTable) => ({
  TXGetHistoryCommand: portalRead<BetRecord[]>(`${api}GetHistory`, { label }),
  /** The last hundred, newest first. */
  TXGetSoiCauCommand: portalRead<SessionResult[]>(`${api}GetSoiCau`, { label }),
  TXGetBigWinnersCommand: portalRead<WinnerRecord[]>(`${api}GetBigWinner`, { label }),
  TXGetSessionInfoCommand: portalRead<SessionBet[], { sessionId: number }>(`${api}GetSessionInfo`, { label }),
  TXMD5GetResultSessionInfoCommand: portalRead<SessionProof[], { sessionId: number }>(`${api}GetResultSessionInfo`, {
    label,
  }),
})
