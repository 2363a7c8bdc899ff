import type { TaiXiuState } from '#core/config/taixiu'

/** "eventWinnerResult" */
export type { EventWinners } from '#core/controllers/LobbyTaiXiuController'

/** Where a stake lies. */
export const TaiXiuBetSide = { TAI: 0, XIU: 1 } as const
export type TaiXiuBetSide = (typeof TaiXiuBetSide)[keyof typeof TaiXiuBetSide]

/** The side that a sum of three dice wins for. */
export const sideOf = (sum: number): TaiXiuBetSide => (sum > 10 ? TaiXiuBetSide.TAI : TaiXiuBetSide.XIU)

export interface Dice {
  Dice1: number
  Dice2: number
  Dice3: number
}

/** "sessionInfo", once a second. */
export interface SessionInfo {
  SessionID: number
  CurrentState: TaiXiuState
  /** Seconds left in the phase. */
  Ellapsed: number
  /** All players' stakes while bets are open; afterwards the next two, where the table has them. */
  TotalBetTai: number
  TotalBetXiu: number
  BetTaiTotal?: number
  BetXiuTotal?: number
  /** The player's own. */
  TotalTai?: number
  TotalXiu?: number
  /** The jackpot. */
  AmountHuTaiXiu?: number
  /** Zeros until the dice have fallen. */
  Result?: Dice | null
  Md5Encript?: string | null
  /** From the result on. */
  Md5Decript?: string | null
}

/** "gameHistory", newest first. */
export interface PastSession {
  SessionId: number
  /** The server's time, without a zone. */
  CreatedDate: string
  DiceSum: number
  FirstDice: number
  SecondDice: number
  ThirdDice: number
}

/** "betOfAccount" and "betSuccess": the player's whole stake on one side. */
export interface OwnBet {
  BetSide: TaiXiuBetSide
  BetValue: number
}

/** "winResult" */
export interface WinResult {
  Award: number
  Balance: number
}

/** "eventReturnCanCua": what the player got back when the table balanced its sides. */
export interface ReturnedBet {
  BetSide: TaiXiuBetSide
  AmountAfterRefund: number
  Award: number
  Balance: number
}

/** "eventReturnCanCuaTotal": all stakes after that. */
export interface BalancedTotals {
  BetTaiTotal: number
  BetXiuTotal: number
  UserBetTai: number
  UserBetXiu: number
}

/** "cordAccountInfo": how often in a row the player has won or lost. */
export interface Streak {
  IsEventDragon: boolean
  CordWin: number
  CordLost: number
}
