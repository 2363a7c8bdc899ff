import { PKHand } from '#games/cardrooms/holdem/codes'
import { type Card, numberOf, numbers, suiteOf } from '#games/cardrooms/kit/deck'

export interface Hand {
  name: PKHand
  /** The five cards that count. The most important one comes first, because equal hands are compared card by card. */
  cards: Card[]
}

const { HIGH_CARD, PAIR, TWO_PAIRS, THREE_OF_A_KIND, STRAIGHT, FLUSH, FULL_HOUSE, FOUR_OF_A_KIND } = PKHand

/** In this game the two is the lowest card. */
const rankOf = (card: Card) => (numberOf(card) === numbers.two ? 2 : numberOf(card))

function groupsOf<K>(cards: readonly Card[], keyOf: (card: Card) => K): Card[][] {
  const groups = new Map<K, Card[]>()
  for (const card of cards) {
    const group = groups.get(keyOf(card))
    if (group) group.push(card)
    else groups.set(keyOf(card), [card])
  }
  return [...groups.values()]
}

/** The highest five cards in a row. The ace can also stand below the two. */
function straightOf(sorted: readonly Card[]): Card[] | undefined {
  const steps = groupsOf(sorted, rankOf).map(([first]) => first!)
  if (steps[0] !== undefined && rankOf(steps[0]) === numbers.ace) steps.push(steps[0])
  for (let at = 0; at + 5 <= steps.length; at++) {
    const row = steps.slice(at, at + 5)
    const top = rankOf(row[0]!)
    if (row.every((card, i) => rankOf(card) % 13 === (top - i) % 13)) return row
  }
}

/** The best five of up to seven cards. With fewer than five, it is the value of what is there. */
export function bestHand(cards: readonly Card[]): Hand {
  const sorted = [...cards].sort((a, b) => rankOf(b) - rankOf(a))
  const suited = groupsOf(sorted, suiteOf).find(group => group.length >= 5)
  const straightFlush = suited && straightOf(suited)
  if (straightFlush) {
    const isRoyal = rankOf(straightFlush[0]!) === numbers.ace
    return { name: isRoyal ? PKHand.ROYAL_FLUSH : PKHand.STRAIGHT_FLUSH, cards: straightFlush }
  }

  const [most = [], next = []] = groupsOf(sorted, rankOf).sort((a, b) => b.length - a.length)
  /** These cards, filled up with the highest of the others. */
  const hand = (name: PKHand, core: Card[]): Hand => {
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

/** Above 0 when the first hand is better, 0 when both are equal. */
export function compareHands(a: Hand, b: Hand): number {
  if (a.name !== b.name) return a.name - b.name
  for (const [at, card] of a.cards.entries()) {
    const difference = rankOf(card) - rankOf(b.cards[at]!)
    if (difference !== 0) return difference
  }
  return 0
}
