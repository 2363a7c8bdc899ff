import { isAce, isTwo, type MiniCard, rankOf } from '../kit/cards'

/** The stake of each room, beginning with room 1. */
export const stakes = [1000, 10_000, 50_000, 100_000, 500_000] as const

/** The player wins the jackpot with this number of aces in one game. */
export const acesForJackpot = 3

/** The player's time for each guess, in seconds. */
export const timeToChoose = 120

/** The server's numbers for the two guesses. */
export const Guess = { HIGHER: 1, LOWER: 2 } as const
export type Guess = (typeof Guess)[keyof typeof Guess]

/** The portal pays out this share of what a fair game would pay. */
const share = 0.98
const ranks = 13

/** A right guess multiplies the player's amount by this. A card of the same rank loses. */
export function oddsOf(card: MiniCard, guess: Guess) {
  const winning = guess === Guess.HIGHER ? ranks - 1 - rankOf(card) : rankOf(card)
  return winning ? (share * ranks) / winning : 0
}

export const isRight = (card: MiniCard, next: MiniCard, guess: Guess) =>
  guess === Guess.HIGHER ? rankOf(next) > rankOf(card) : rankOf(next) < rankOf(card)

/** "Higher" is impossible after an ace, and "lower" after a two. */
export const mayGuess = (card: MiniCard, guess: Guess) => (guess === Guess.HIGHER ? !isAce(card) : !isTwo(card))
