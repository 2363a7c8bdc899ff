import { type Card, numberOf, numbers } from '../../kit/deck'

/** The cards of a hand by their number, in the hand's own order. */
export function byNumber(hand: readonly Card[]): ReadonlyMap<number, readonly Card[]> {
  const groups = new Map<number, Card[]>()
  for (const card of hand) groups.set(numberOf(card), [...(groups.get(numberOf(card)) ?? []), card])
  return groups
}

/** The highest run of this many pairs with consecutive numbers. Twos never count. */
export function consecutivePairs(hand: readonly Card[], length: number): Card[] {
  const groups = byNumber(hand)
  for (let top = numbers.ace; top - length >= 2; top--) {
    const pairs = Array.from({ length }, (_, i) => groups.get(top - length + 1 + i)?.slice(0, 2) ?? [])
    if (pairs.every(pair => pair.length === 2)) return pairs.flat()
  }
  return []
}

/** All four cards of a number, or none. */
export function fourOf(hand: readonly Card[], number: number): Card[] {
  const cards = hand.filter(card => numberOf(card) === number)
  return cards.length === 4 ? cards : []
}

/** Each is one more than the one before. */
export const isRising = (values: readonly number[]) =>
  values.every((value, i) => i === 0 || value === values[i - 1]! + 1)
