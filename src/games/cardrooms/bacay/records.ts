import type { PlayerRecord } from '../kit/seats'
import type { BCCardSuite, BCOwnerState, BCState } from './codes'

// Messages of the server. The names are the server's. Ids, codes and stakes can be numbers or texts. The server may write
// null in place of an empty list, or leave it out.

export interface BCCard {
  /** Ace to nine. */
  CardNumber: number
  CardSuite: BCCardSuite
}

export interface BCHand {
  HandCards?: BCCard[] | null
}

export interface BCRoomPlayer extends PlayerRecord {
  Hand?: BCHand | null
  FedChicken: boolean
}

export interface BCRoomInfo {
  /** The banker. */
  OwnerID: number
  /** The account id on each seat, or 0. */
  Positions?: number[] | null
  MinBet: number
  /** The table. */
  SessionID: number
  /** The round; -1 when there is none. */
  CurrentGameLoopID: number
  Players: Record<string, BCRoomPlayer>
  GameLoop: {
    Phrase: BCState
    /** The main bets of this round by account. */
    BetLogs?: Record<string, number> | null
    /** One entry for each room bet in the pot. */
    FedChickenLogs?: unknown[] | null
  }
}

/** Seconds left, and seconds in all. */
export interface BCTimer {
  Time: number
  TotalTime: number
}

/** A row of "showPrize". */
export interface BCPrizeRow {
  AccountId: number
  /** The hand's points. */
  Sum: number | string
  /** Takes the pot. */
  IsChickenKiller: boolean
  /** What the player has won. It is negative when he has lost. */
  Change: number
  OwnerText: BCOwnerState
}
