import { isAce, isTwo, type MiniCard, rankOf } from '../kit/cards'

/** Of each room, room 1 first. */
export const stakes = [1000, 10_000, 50_000, 100_000, 500_000] as const

/** So many aces in one game win the fund. */
export const acesForFund = 3

/** Seconds for each choice. */
export const timeToChoose = 120

/** As the server reads it. */
export const Guess = { HIGHER: 1, LOWER: 2 } as const
export type Guess = (typeof Guess)[keyof typeof Guess]

/** The house keeps the rest. */
const share = 0.98
const ranks = 13

/** What a right guess makes of the money on the table. An equal card loses. */
export function oddsOf(card: MiniCard, guess: Guess) {
  const winning = guess === Guess.HIGHER ? ranks - 1 - rankOf(card) : rankOf(card)
  return winning ? (share * ranks) / winning : 0
}

export const isRight = (card: MiniCard, next: MiniCard, guess: Guess) =>
  guess === Guess.HIGHER ? rankOf(next) > rankOf(card) : rankOf(next) < rankOf(card)

/** Nothing is higher than an ace, nothing lower than a two. */
export const mayGuess = (card: MiniCard, guess: Guess) => (guess === Guess.HIGHER ? !isAce(card) : !isTwo(card))
