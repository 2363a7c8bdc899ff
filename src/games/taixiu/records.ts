import type { TaiXiuState } from '#core/config/taixiu'

/** The push "eventWinnerResult". */
export type { EventWinners } from '#core/controllers/LobbyTaiXiuController'

/** The two sides of the table. */
export const TaiXiuBetSide = { TAI: 0, XIU: 1 } as const
export type TaiXiuBetSide = (typeof TaiXiuBetSide)[keyof typeof TaiXiuBetSide]

/** The side that wins with this sum of the dice. */
export const sideOf = (sum: number): TaiXiuBetSide => (sum > 10 ? TaiXiuBetSide.TAI : TaiXiuBetSide.XIU)

export interface Dice {
  Dice1: number
  Dice2: number
  Dice3: number
}

/** The push "sessionInfo". It comes once a second. */
export interface SessionInfo {
  SessionID: number
  CurrentState: TaiXiuState
  /** Seconds that are left in this phase. */
  Ellapsed: number
  /** The stakes of all players while bets are possible. Afterwards some tables send the next two fields instead. */
  TotalBetTai: number
  TotalBetXiu: number
  BetTaiTotal?: number
  BetXiuTotal?: number
  /** The player's own stakes. */
  TotalTai?: number
  TotalXiu?: number
  /** The jackpot. */
  AmountHuTaiXiu?: number
  /** All zero until the dice have fallen. */
  Result?: Dice | null
  Md5Encript?: string | null
  /** Sent when the dice have fallen. */
  Md5Decript?: string | null
}

/** The push "gameHistory". The newest session comes first. */
export interface PastSession {
  SessionId: number
  /** The server's time, without a time zone. */
  CreatedDate: string
  DiceSum: number
  FirstDice: number
  SecondDice: number
  ThirdDice: number
}

/** The pushes "betOfAccount" and "betSuccess": the player's whole stake on one side. */
export interface OwnBet {
  BetSide: TaiXiuBetSide
  BetValue: number
}

/** The push "winResult". */
export interface WinResult {
  Award: number
  Balance: number
}

/** The push "eventReturnCanCua": what the player got back because the other side had less. */
export interface ReturnedBet {
  BetSide: TaiXiuBetSide
  AmountAfterRefund: number
  Award: number
  Balance: number
}

/** The push "eventReturnCanCuaTotal": the stakes of all players after that. */
export interface BalancedTotals {
  BetTaiTotal: number
  BetXiuTotal: number
  UserBetTai: number
  UserBetXiu: number
}

/** The push "cordAccountInfo": how often in a row the player has won or lost. */
export interface Streak {
  IsEventDragon: boolean
  CordWin: number
  CordLost: number
}
