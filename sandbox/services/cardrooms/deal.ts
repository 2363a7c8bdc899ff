import { type Card, cardsFrom, deckSize } from '#games/cardrooms/kit/deck'
import type { Sitter } from './Sitter'

export const wholeDeck: readonly Card[] = Array.from({ length: deckSize }, (_, card) => card)

function shuffled<T>(things: readonly T[]): T[] {
  const rest = [...things]
  return things.map(() => rest.splice(Math.floor(Math.random() * rest.length), 1)[0]!)
}

/**
 * So many cards for each player. `order` names cards as in "3s 10h 2d": the first hand is for the first person, the next
 * ones go round the table. A hand that is named whole keeps its order; others are filled up.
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
