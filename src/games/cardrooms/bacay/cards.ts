import { type Card, CardSuite, cardOf, numberOf, numbers, suiteOf } from '../kit/deck'
import { BCCardSuite } from './codes'
import type { BCCard, BCHand } from './records'

const { BICH, TEP, CO, RO } = BCCardSuite
const suites = { [BICH]: CardSuite.BICH, [TEP]: CardSuite.TEP, [CO]: CardSuite.CO, [RO]: CardSuite.RO }
const named = { [CardSuite.BICH]: BICH, [CardSuite.TEP]: TEP, [CardSuite.CO]: CO, [CardSuite.RO]: RO }

/** All card rooms use the same numbers for cards. There the ace and the two are the highest. */
const numberFrom = (number: number) => (number === 1 ? numbers.ace : number === 2 ? numbers.two : number)
/** The face value: 1 for the ace. */
export const pointsOf = (card: Card) =>
  numberOf(card) >= numbers.ace ? numberOf(card) - numbers.ace + 1 : numberOf(card)

export const handOf = (hand: BCHand | null | undefined): Card[] =>
  (hand?.HandCards ?? []).map(({ CardNumber, CardSuite }) => cardOf(numberFrom(CardNumber), suites[CardSuite]))

export const recordOf = (card: Card): BCCard => ({ CardNumber: pointsOf(card), CardSuite: named[suiteOf(card)] })
