import type { Card, CardRecord } from '../kit/deck'
import type { GameHead } from '../kit/hostedTable'
import type { PlayerRecord } from '../kit/seats'
import type { TLMN_TOI_TRANG_TYPE, TLMNResultFamily, TLMNResultTypes } from './codes'

// Messages of the server. The names are the server's. It may write null in place of an empty list, or leave it out.

export interface TienLenPlayer extends PlayerRecord {
  /** Those of others are hidden until the game ends. */
  HandCards?: CardRecord[] | null
  /** At the end: no card is left. */
  EmptyHand?: boolean
}

export interface PlayEntry {
  /** Account id. */
  Key: number
  Value: {
    Cards?: Card[] | null
    Type: TLMNResultTypes
    /** Only set when the play is a single two. */
    Card?: CardRecord
    /** The card that is compared with other plays. It is not used for a single two. */
    Max?: CardRecord
    Count: number
  }
}

export interface ResultRow {
  AccountID: number
  /** Strong cards left in the hand. */
  BaiThoi?: Card[]
  ResultFamily: TLMNResultFamily
  WinType: TLMN_TOI_TRANG_TYPE
  Money: number
}

export interface GameLoop {
  Phrase: number
  /** Plays of this round, newest first. */
  CurrTurnCards?: PlayEntry[] | null
  SessionResult?: { ResultList?: ResultRow[] | null } | null
}

export type Players = Record<string, TienLenPlayer>

/** What a play, or the end of a game, brings. */
export interface PlayRecord {
  Players: Players
  GameLoop: GameLoop
}

export interface GameRecord extends GameHead {
  Players: Players
}

export interface RoomRecord extends GameRecord {
  /** The account id on each seat, in the server's order. It is 0 on a free seat. */
  Positions?: number[] | null
  GameLoop: GameLoop
}

export interface TurnRecord {
  State: { AccountID: number; AllowedActions?: number[] | null }
  TotalTime: number
  Time: number
}
