import { PKHand } from '#games/cardrooms/holdem/codes'

export interface Card {
  /** 2 to 14, the ace. */
  rank: number
  suit: string
}

export interface Hand<C extends Card = Card> {
  name: PKHand
  /** The five that count, the weightiest first: two hands of one name are compared card by card. */
  cards: C[]
}

const ace = 14
const { HIGH_CARD, PAIR, TWO_PAIRS, THREE_OF_A_KIND, STRAIGHT, FLUSH, FULL_HOUSE, FOUR_OF_A_KIND } = PKHand

function groupsOf<C extends Card, K>(cards: readonly C[], keyOf: (card: C) => K): C[][] {
  const groups = new Map<K, C[]>()
  for (const card of cards) {
    const group = groups.get(keyOf(card))
    if (group) group.push(card)
    else groups.set(keyOf(card), [card])
  }
  return [...groups.values()]
}

/** The highest five in a row. Below the two the ace stands once more. */
function straightOf<C extends Card>(sorted: readonly C[]): C[] | undefined {
  const steps = groupsOf(sorted, card => card.rank).map(([first]) => first!)
  if (steps[0]?.rank === ace) steps.push(steps[0])
  for (let at = 0; at + 5 <= steps.length; at++) {
    const row = steps.slice(at, at + 5)
    if (row.every((card, i) => card.rank % 13 === (row[0]!.rank - i) % 13)) return row
  }
}

/** The best five of up to seven cards, with fewer than five what they are worth so far. */
export function bestHand<C extends Card>(cards: readonly C[]): Hand<C> {
  const sorted = [...cards].sort((a, b) => b.rank - a.rank)
  const suited = groupsOf(sorted, card => card.suit).find(group => group.length >= 5)
  const straightFlush = suited && straightOf(suited)
  if (straightFlush) {
    const isRoyal = straightFlush[0]!.rank === ace
    return { name: isRoyal ? PKHand.ROYAL_FLUSH : PKHand.STRAIGHT_FLUSH, cards: straightFlush }
  }

  const [most = [], next = []] = groupsOf(sorted, card => card.rank).sort((a, b) => b.length - a.length)
  /** These, and the highest of the others. */
  const hand = (name: PKHand, core: C[]): Hand<C> => {
    const others = sorted.filter(card => !core.includes(card))
    return { name, cards: [...core, ...others].slice(0, 5) }
  }
  if (most.length === 4) return hand(FOUR_OF_A_KIND, most)
  if (most.length === 3 && next.length >= 2) return hand(FULL_HOUSE, [...most, ...next.slice(0, 2)])
  if (suited) return hand(FLUSH, suited.slice(0, 5))
  const straight = straightOf(sorted)
  if (straight) return hand(STRAIGHT, straight)
  if (most.length === 3) return hand(THREE_OF_A_KIND, most)
  if (most.length === 2 && next.length === 2) return hand(TWO_PAIRS, [...most, ...next])
  return most.length === 2 ? hand(PAIR, most) : hand(HIGH_CARD, [])
}

/** Above 0 when the first is the better one, 0 when they share. */
export function compareHands(a: Hand, b: Hand): number {
  if (a.name !== b.name) return a.name - b.name
  for (const [at, card] of a.cards.entries()) {
    const difference = card.rank - (b.cards[at]?.rank ?? 0)
    if (difference !== 0) return difference
  }
  return 0
}
