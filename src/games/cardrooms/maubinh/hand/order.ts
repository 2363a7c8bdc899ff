import type { Card } from '../../kit/deck'

/** The thirteen cards in their places: two lines of five and one of three. */
export type Order = readonly Card[]

export const lineSizes = [5, 5, 3] as const
export const linesOf = <T>(cards: readonly T[]) => [cards.slice(0, 5), cards.slice(5, 10), cards.slice(10)] as const

/** Gives the line that a place belongs to, and its position in this line. */
export const spotOf = (place: number) => {
  const line = Math.min(Math.floor(place / 5), 2)
  return { line, at: place - 5 * line }
}

/** Two cards change places. */
export const swapped = (order: Order, a: number, b: number): Order =>
  order.map((card, place) => (place === a ? order[b]! : place === b ? order[a]! : card))

/** The first two lines change places. */
export const withLinesChanged = (order: Order): Order => [
  ...order.slice(5, 10),
  ...order.slice(0, 5),
  ...order.slice(10),
]
