/*
 * Describes the rounds of this table for the shared kit and brings throws into one form. diceOf
 * reads a live result and diceFrom a piece of text; both give the same Dice, from which sideOf and
 * markOf derive names. The table rules tie each state number to a phase and read the winning gates
 * from the result.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'
import { type Dice, isTriple, sicboGates, sumOfDice } from './gates'

export const SicboState = { WAITING: 0, SHAKING: 1, BETTING: 2, OPEN_PLATE: 3, SHOW_RESULT: 4 } as const

export interface SicboResult {
  Dice1: number
  Dice2: number
  Dice3: number
  /** The numbers of all winning gates: "1,66,86". */
  AllGate: string
}

export const diceOf = ({ Dice1, Dice2, Dice3 }: SicboResult): Dice => [Number(Dice1), Number(Dice2), Number(Dice3)]

/** Triples are named by their sum like any other throw. */
export const sideOf = (dice: Dice) => (sumOfDice(dice) > 10 ? 'TÀI' : 'XỈU')

/** The throws of "gameHistory": "3,5,6". */
export const diceFrom = (text: string): Dice => {
  // Missing parts count as 0, so "3,5" gives [3, 5, 0]. A part that is no number stays NaN, as a
  // default replaces only undefined.
  const [a = 0, b = 0, c = 0] = text.split(',').map(Number)
  return [a, b, c]
}

/**
 * The triple is tested first: 6,6,6 gives B although its sum of 18 is above 10. 3,5,6 makes 14 and
 * gives T, 1,2,4 makes 7 and gives X.
 */
export const markOf = (dice: Dice) => (isTriple(dice) ? 'B' : sumOfDice(dice) > 10 ? 'T' : 'X')

export const sicbo: TableRules<SicboResult> = {
  gameId: GameId.SIC_BO,
  hub: HubName.SicboHub,
  phases: {
    [SicboState.WAITING]: 'pause',
    [SicboState.SHAKING]: 'shake',
    [SicboState.BETTING]: 'bet',
    [SicboState.OPEN_PLATE]: 'open',
    [SicboState.SHOW_RESULT]: 'result',
  },
  chips: [1000, 5000, 10_000, 50_000, 100_000, 500_000, 1_000_000, 5_000_000, 10_000_000, 50_000_000],
  firstChip: 5000,
  gates: sicboGates.map(({ id }) => id),
  lateFrom: 3,
  nothingToRepeat: nothingToRepeat.usual,
  wins: { after: 'news', seconds: () => 2.5 },
  payout: () => ({ lose: 2, dealerPays: 6, pay: 7 }),
  // Splitting an empty text would give [0], so it is caught first and means that no gate has won.
  winners: ({ AllGate }) => (AllGate ? AllGate.split(',').map(Number) : []),
}
