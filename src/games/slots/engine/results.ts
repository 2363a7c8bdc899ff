import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'

/** The result of a spin in the form that the servers send. */
export interface SpinData {
  SpinID: number
  /** The symbols row by row, from the upper left. Some servers send them as a text, such as "5,7,2". */
  SlotsData: readonly number[] | string
  PrizeLines: readonly PrizeLine[]
  PaylinePrize: number
  /** During free spins: everything that they have won so far. */
  TotalPrize: number
  IsJackpot: boolean
  /** The jackpot of the room. */
  Jackpot: number
  /** The number of free spins that this spin has won. During free spins: how many are left. */
  TotalFreeSpin: number
  /** The wins of these free spins are multiplied by this number. */
  FreeCoefficient: number
  /** The amount that the player may double. 0 means that he may not. */
  DoubleSet: number
  TotalBet: number
  /** In games with points: how many times its stake the spin has won. The server sends 0 to 5, or 10. */
  SpinCoefficient?: number
  /** In games with points: how many the player has. With `fullPoints` the bar is full. */
  PointAccumulation?: number
}

export const fullPoints = 1837

export interface BonusStep {
  PrizeValue: number
  PrizeID: number
  Multiplier: number
}

export interface BonusGame {
  /** The result of each pick, in order. Null if the spin has won no bonus game. */
  BonusData: readonly BonusStep[] | null
  /** How many picks the player has made. */
  CurrentStep: number
  /** The places that the player has opened, such as "3,7,". They count from 1. */
  Position: string
  Multiplier: number
  TotalStep: number
  /** The whole prize. All multipliers are included. */
  PrizeValue: number
}

export interface X2Game {
  RoundPrize: number
  /** How many turns the player has played. */
  Step: number
}

export interface X2Result extends X2Game {
  Balance: number
  /** The amount that the next turn can double. */
  TotalPrize: number
  IsStop: boolean
}

/**
 * The pieces that the player collects with his spins. A part of his stakes is saved, and he wins it if he finds all
 * nine pieces in time.
 */
export interface AccumulateGame {
  /** The saved amount is multiplied by this number. */
  Kernel: number
  /** How many pieces the player has found. */
  Antiquity: number | string
  /** Seconds left for finding the others. 0 if the time is not running. */
  EndTime: number
  /** The prize, if this spin has found the last piece. */
  PrizeValue: number | string
  /** The saved amount. */
  Accumulate: number | string
  SpinID: number
}

/** What the server sends both with a result and when the player enters a room. */
interface RoomState {
  /** Below 0 in trial play. */
  AccountID: number
  RoomID: number
  /** The stake on each line. */
  BetValue: number
  Account: { TotalStar: number }
  BonusGame?: BonusGame | null
  X2Game?: X2Game | null
}

export interface SpinResult extends RoomState {
  SpinData: SpinData
  FreeSpinData?: SpinData | null
  AccumulateGame?: AccumulateGame | null
  IsPlayTry?: boolean
  TotalLine?: number
}

export interface JoinGame extends RoomState {
  IsPlayTry: boolean
  SpinData: Pick<SpinData, 'Jackpot' | 'PaylinePrize' | 'TotalFreeSpin'> & {
    /** Free spins from a promotion. */
    EventFreeSpin?: number
    /** What the unfinished free spins have won so far. */
    FreeSpinsPrize?: number
  }
  FreeSpinData?: { FreeSpinsPrize?: number } | null
}

/** The fifteen symbols of a spin. */
export function symbolsOf({ SlotsData }: Pick<SpinData, 'SlotsData'>): readonly number[] {
  return typeof SlotsData === 'string' ? SlotsData.split(',').map(Number) : SlotsData
}

/** The prize if this spin has found the last piece, otherwise 0. The server may send numbers as texts. */
export const collectedPrize = (record: AccumulateGame | null | undefined): number =>
  record && record.SpinID > 0 ? Math.max(Number(record.PrizeValue) || 0, 0) : 0
