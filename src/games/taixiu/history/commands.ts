import { portalList } from '#core/net/command'
import type { PastSession, TaiXiuBetSide } from '../records'
import type { DiceTable } from '../table'

/** One bet of the player himself. */
export interface BetRecord {
  SessionID: number
  CreateTime: string
  BetSide: TaiXiuBetSide
  Bet: number
  /** The dice as text, written by the server. */
  Result: string
  Refund: number
  Award: number
}

export interface WinnerRecord {
  UserName: string
  Award: number
}

/** One bet of any player in a past session. */
export interface SessionBet {
  UserName: string | null
  Bet: number
  /** The part of the stake that was paid back, because the other side had less. */
  Refund: number
  BetSide: TaiXiuBetSide
  CreateTime: string
}

/** The hash that was published before the dice fell, and the text from which it was calculated. */
export interface SessionProof {
  Md5Encrypt: string
  Md5Decrypt: string
}

/** A session in the charts. */
export interface SessionResult extends Omit<PastSession, 'CreatedDate'> {
  /** The side that has won. */
  BetSide: TaiXiuBetSide
}

/** Requests for the histories of a table. */
export const commandsOf = ({ api, label }: DiceTable) => ({
  TXGetHistoryCommand: portalList<BetRecord>(`${api}GetHistory`, { label }),
  /** The last hundred sessions. The newest comes first. */
  TXGetSoiCauCommand: portalList<SessionResult>(`${api}GetSoiCau`, { label }),
  TXGetBigWinnersCommand: portalList<WinnerRecord>(`${api}GetBigWinner`, { label }),
  TXGetSessionInfoCommand: portalList<SessionBet, { sessionId: number }>(`${api}GetSessionInfo`, { label }),
  TXMD5GetResultSessionInfoCommand: portalList<SessionProof, { sessionId: number }>(`${api}GetResultSessionInfo`, {
    label,
  }),
})
