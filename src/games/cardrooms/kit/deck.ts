import type { FrameName } from '#engine/frames'

/** A card, as the servers send it. A hidden card has the number -1. */
export interface CardRecord {
  OrdinalValue: number
  /** 3 to 10 as printed, then jack, queen, king, ace, and 15 for the two. */
  CardNumber: number
  CardSuite: CardSuite
}

/** The servers' codes for the suits, the lowest suit first. */
export const CardSuite = { BICH: 0, TEP: 13, RO: 26, CO: 39 } as const
export type CardSuite = (typeof CardSuite)[keyof typeof CardSuite]

/**
 * The client names a card by its place among the 52, from the three of spades, 0, to the two of hearts, 51. The same
 * number stands for the card in all calls to the servers.
 */
export type Card = number

export const hiddenCard: Card = -1
export const deckSize = 52

export const numbers = { jack: 11, queen: 12, king: 13, ace: 14, two: 15 } as const

export const cardOf = (number: number, suite: CardSuite): Card => 4 * (number - 3) + suite / 13
export const numberOf = (card: Card) => Math.floor(card / 4) + 3
export const suiteOf = (card: Card) => ((card % 4) * 13) as CardSuite

export const recordOf = (card: Card): CardRecord =>
  card < 0
    ? { OrdinalValue: hiddenCard, CardNumber: -1, CardSuite: CardSuite.BICH }
    : { OrdinalValue: card, CardNumber: numberOf(card), CardSuite: suiteOf(card) }

export const cardsOf = (records: readonly CardRecord[] | null | undefined): Card[] =>
  (records ?? []).map(({ CardNumber, OrdinalValue }) => (CardNumber < 0 ? hiddenCard : OrdinalValue))

export const byOrder = (a: Card, b: Card) => a - b

const ranks = ['3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A', '2'] as const
const suits = ['spades', 'clubs', 'diamonds', 'hearts'] as const

/** The picture of a card, or the back of one that the player may not see. */
export const faceOf = (card: Card): FrameName =>
  card < 0 ? 'card-back' : `card-${ranks[Math.floor(card / 4)]!}-${suits[card % 4]!}`

/** Cards as people write them, lowest suit s, c, d, h: "3s 10h Ad 2c". For tests, samples and forced deals. */
export const cardsFrom = (text: string): Card[] =>
  text
    .trim()
    .split(/\s+/)
    .map(name => {
      const rank = ranks.indexOf(name.slice(0, -1).toUpperCase() as '3')
      const suit = 'scdh'.indexOf(name.at(-1)!.toLowerCase())
      if (rank < 0 || suit < 0) throw new Error(`No card "${name}"`)
      return 4 * rank + suit
    })

const names = { J: 'bồi', Q: 'đầm', K: 'già', A: 'át', 2: 'hai' } as const
const suitNames = ['bích', 'chuồn', 'rô', 'cơ'] as const

/** The name of a card, for players who use a screen reader. */
export const captionOf = (card: Card) => {
  const rank = ranks[Math.floor(card / 4)]!
  return `${names[rank as 'J'] ?? rank} ${suitNames[card % 4]!}`
}
