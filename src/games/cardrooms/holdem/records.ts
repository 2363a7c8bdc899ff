import type { PKAction, PKHand, PKPhrase } from './codes'

// Messages of the server. The names are the server's. Ids, codes and the limits of a bet can be numbers or texts.
// The server may write null in place of an empty list, or leave it out.

export interface PokerCard {
  /** It is negative when this player may not see the card. */
  OrdinalValue: number
}

export interface PokerAccount {
  Avatar: number
  ServiceID?: number
  NickName: string | null
}

export interface AllowedAction {
  Action: PKAction
  Min: number
  Max: number
}

/** Whose turn it is. */
export interface TurnState {
  AccountID: number
  DefautAction: PKAction
  Actions: AllowedAction[]
}

export interface BestHandInfo {
  /** 0 for a hand that was not compared. */
  Name: PKHand | 0
  /** Which of the player's cards belong to the hand, then which of the common ones. */
  CardValues: [own: number[], common: number[]]
}

export interface PokerPlayer {
  Account: PokerAccount
  Chips: number
  Status: number | string
  Cards?: PokerCard[] | null
  BetInRound: number
  /** In the whole hand. */
  TotalBet: number
  IsDelear: boolean
  IsFold: boolean
  RegisterLeaveRoom: boolean
  BestHandInfo?: BestHandInfo | null
  /** Won or, below 0, lost in the whole hand. */
  Result?: { Revenue: number } | null
}

/** The table as it stands, in "joinGame" and "notifyChangePhrase". */
export interface PokerTable {
  SessionID: number
  MinBet: number
  CurrentGameLoopID: number
  /** The number of players who have got cards. */
  CountPlayer: number
  /** Enough players sit here for a hand. */
  IsEnough: boolean
  /** The account id on each seat, or 0. */
  Positions?: number[] | null
  Players: Record<string, PokerPlayer>
  GameLoop: {
    Phrase: PKPhrase
    /** The bets of the running round are not in the pot yet. */
    Pot: number
    CommunityCards?: PokerCard[] | null
    Dealer: number
    CurrentState?: TurnState | null
  }
  /** Seconds left in the turn, or in the show-down. */
  ClientElapsed: number
}

/** "playerJoin" */
export interface PokerNewcomer {
  AccountID: number
  /** His seat in the server's order. It may be left out for the first one, 0. */
  Position?: number
  Account: PokerAccount
  Chips: number
  Status: number | string
}

/** "notifyFinishActions" */
export interface FinishedAction {
  Action: PKAction
  Amount: number
  BetInRound: number
}
