import { type Card, cardsFrom, deckSize } from '#games/cardrooms/kit/deck'
import type { Sitter } from './Sitter'

export const wholeDeck: readonly Card[] = Array.from({ length: deckSize }, (_, card) => card)

/** Whether the operator's text names cards, such as "3s 10h 2d". */
export function namesCards(text: unknown): text is string {
  try {
    return typeof text === 'string' && cardsFrom(text).length > 0
  } catch {
    return false
  }
}

function shuffled<T>(things: readonly T[]): T[] {
  const rest = [...things]
  return things.map(() => rest.splice(Math.floor(Math.random() * rest.length), 1)[0]!)
}

/**
 * Deals this many cards to each player. `order` contains hands that the operator has chosen, such as "3s 10h 2d". The
 * first is for the first real player, and the others follow around the table. A complete hand keeps its order; missing
 * cards are drawn.
 */
export function dealFor(
  players: readonly Sitter[],
  each: number,
  order: readonly string[],
  from: readonly Card[] = wholeDeck,
): Card[][] {
  const named = order.map(cardsFrom)
  const rest = shuffled(from.filter(card => !named.flat().includes(card)))
  const first = Math.max(
    players.findIndex(({ isBot }) => !isBot),
    0,
  )
  return players.map((_, at) => {
    const hand = named[(at - first + players.length) % players.length] ?? []
    if (hand.length >= each) return hand.slice(0, each)
    return shuffled([...hand, ...rest.splice(0, each - hand.length)])
  })
}
