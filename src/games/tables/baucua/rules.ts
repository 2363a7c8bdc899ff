/*
 * Holds the rules of bau cua as data for the shared table: the phase that each server state stands
 * for, the chips, the gates, the timing of the payout and the winners. Faces and gates share their
 * numbers, so the dice of a result name the winning gates directly.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'

export const BauCuaPharse = {
  None: -1,
  Waiting: 0,
  Shaking: 1,
  Betting: 2,
  EndBetting: 3,
  OpenPlate: 4,
  ShowResult: 5,
} as const

/** The animals that players bet on. A face of the dice has the same number as its animal. */
export const BauCuaBetSide = { Gourd: 1, Crab: 2, Fish: 3, Rooster: 4, Lobster: 5, Deer: 6 } as const
export type BauCuaBetSide = (typeof BauCuaBetSide)[keyof typeof BauCuaBetSide]

export const animalNames: Readonly<Record<number, string>> = {
  [BauCuaBetSide.Gourd]: 'BẦU',
  [BauCuaBetSide.Crab]: 'CUA',
  [BauCuaBetSide.Fish]: 'CÁ',
  [BauCuaBetSide.Rooster]: 'GÀ',
  [BauCuaBetSide.Lobster]: 'TÔM',
  [BauCuaBetSide.Deer]: 'NAI',
}

export interface BauCuaResult {
  Dice1: number | string
  Dice2: number | string
  Dice3: number | string
  Jackpot?: number
}

/**
 * Makes numbers of faces that came as text. Otherwise they would not match the gates, and a set
 * would keep 1 and "1" apart.
 */
export const diceOf = ({ Dice1, Dice2, Dice3 }: BauCuaResult) => [Dice1, Dice2, Dice3].map(Number)

export const bauCua: TableRules<BauCuaResult> = {
  gameId: GameId.BAUCUA,
  hub: HubName.BauCuaHub,
  phases: {
    [BauCuaPharse.None]: 'closed',
    [BauCuaPharse.Waiting]: 'pause',
    [BauCuaPharse.Shaking]: 'shake',
    [BauCuaPharse.Betting]: 'bet',
    [BauCuaPharse.EndBetting]: 'closed',
    [BauCuaPharse.OpenPlate]: 'open',
    [BauCuaPharse.ShowResult]: 'result',
  },
  chips: [100, 500, 1000, 5000, 10_000, 50_000, 100_000, 500_000, 1_000_000, 5_000_000],
  firstChip: 1000,
  gates: Object.values(BauCuaBetSide),
  sendsGateAsText: true,
  lateFrom: 0,
  nothingToRepeat: nothingToRepeat.short,
  wins: { after: 'result', seconds: () => 3.5 },
  payout: () => ({ lose: 0, dealerPays: 1, pay: 2.8 }),
  // The set lets a gate win once however often its face came up: dice 2, 2 and 5 give the gates 2
  // and 5.
  winners: result => [...new Set(diceOf(result))],
}
