import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'

/** What a spin brought, as the slot servers tell it. */
export interface SpinData {
  SpinID: number
  /** Symbols row by row, from the upper left; some servers send them as one text. */
  SlotsData: readonly number[] | string
  PrizeLines: readonly PrizeLine[]
  PaylinePrize: number
  /** In free spins, what the whole series has won so far. */
  TotalPrize: number
  IsJackpot: boolean
  /** The room's fund. */
  Jackpot: number
  /** Free spins won, or still to come. */
  TotalFreeSpin: number
  FreeCoefficient: number
  /** The stake of the double-up offer; 0 offers none. */
  DoubleSet: number
  TotalBet: number
  /** How many times its stake the spin has won, where players collect points: 0 to 5, or 10. */
  SpinCoefficient?: number
  /** Points collected so far; `fullPoints` fill the bar. */
  PointAccumulation?: number
}

export const fullPoints = 1837

export interface BonusStep {
  PrizeValue: number
  PrizeID: number
  Multiplier: number
}

export interface BonusGame {
  /** One for each pick, in order; none when no bonus game was won. */
  BonusData: readonly BonusStep[] | null
  /** Picks already made. */
  CurrentStep: number
  /** The places already picked, from 1, each followed by a comma: "3,7,". */
  Position: string
  Multiplier: number
  TotalStep: number
  /** The whole prize, multiplied. */
  PrizeValue: number
}

export interface X2Game {
  RoundPrize: number
  /** Turns already played. */
  Step: number
}

export interface X2Result extends X2Game {
  Balance: number
  /** Carried into the next turn. */
  TotalPrize: number
  IsStop: boolean
}

/** What the player collects from spin to spin: nine pieces within a period, of which the last one pays the pot. */
export interface AccumulateGame {
  /** The pot counts so many times. */
  Kernel: number
  /** Pieces found so far. */
  Antiquity: number | string
  /** Seconds left; 0 while no period runs. */
  EndTime: number
  /** Won with this spin. */
  PrizeValue: number | string
  /** The pot. */
  Accumulate: number | string
  SpinID: number
}

interface Told {
  /** Below 0 in trial play. */
  AccountID: number
  RoomID: number
  /** On each line. */
  BetValue: number
  Account: { TotalStar: number }
  BonusGame?: BonusGame | null
  X2Game?: X2Game | null
}

export interface SpinResult extends Told {
  SpinData: SpinData
  FreeSpinData?: SpinData | null
  AccumulateGame?: AccumulateGame | null
  IsPlayTry?: boolean
  TotalLine?: number
}

export interface JoinGame extends Told {
  IsPlayTry: boolean
  SpinData: Pick<SpinData, 'Jackpot' | 'PaylinePrize' | 'TotalFreeSpin'> & {
    /** Free spins given by a promotion. */
    EventFreeSpin?: number
    FreeSpinsPrize?: number
  }
  FreeSpinData?: { FreeSpinsPrize?: number } | null
}

/** The fifteen symbols of a spin. */
export function symbolsOf({ SlotsData }: Pick<SpinData, 'SlotsData'>): readonly number[] {
  return typeof SlotsData === 'string' ? SlotsData.split(',').map(Number) : SlotsData
}

/** What a complete collection has won with this spin; numbers may come as texts. */
export const collectedPrize = (record: AccumulateGame | null | undefined): number =>
  record && record.SpinID > 0 ? Math.max(Number(record.PrizeValue) || 0, 0) : 0
