import type { FrameName } from '#engine/frames'

const ranks = ['2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A'] as const
const suits = ['spades', 'clubs', 'diamonds', 'hearts'] as const

/** The mini games number the cards from 1, the two of spades, to 52, the ace of hearts. */
export type MiniCard = number

export const deckSize = 52

/** From 0 for a two to 12 for an ace. */
export const rankOf = (card: MiniCard) => (card - 1) % ranks.length
export const suitOf = (card: MiniCard) => suits[Math.floor((card - 1) / ranks.length)]!
export const rankText = (card: MiniCard) => ranks[rankOf(card)]!

export const isAce = (card: MiniCard) => rankOf(card) === ranks.length - 1
export const isTwo = (card: MiniCard) => rankOf(card) === 0

export const cardFrame = (card: MiniCard): FrameName => `card-${rankText(card)}-${suitOf(card)}`

export const anyCard = (random = Math.random): MiniCard => 1 + Math.floor(random() * deckSize)

/** Reads cards that are written with rank and suit, such as "10h As". For samples and tests. */
export const cardsFrom = (text: string): MiniCard[] =>
  text.split(' ').map(name => {
    const rank = ranks.indexOf(name.slice(0, -1) as '2')
    return 'scdh'.indexOf(name.at(-1)!) * ranks.length + rank + 1
  })
