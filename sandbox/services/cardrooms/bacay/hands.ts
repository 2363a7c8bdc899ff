import { pointsOf, recordOf } from '#games/cardrooms/bacay/cards'
import type { Card } from '#games/cardrooms/kit/deck'

/** Three equal cards win against all others. */
const isTriple = (hand: readonly Card[]) => hand.every(card => pointsOf(card) === pointsOf(hand[0]!))

/** From 1 to 10. Only the last digit of the sum counts, and 0 counts as 10. */
const sumOf = (hand: readonly Card[]) => hand.reduce((sum, card) => sum + pointsOf(card), 0) % 10 || 10

/**
 * If two hands have the same points, the higher suit wins, and then the higher card of that suit. The ace is the
 * highest.
 */
const bestCard = (hand: readonly Card[]) =>
  Math.max(...hand.map(card => recordOf(card).CardSuite + (pointsOf(card) === 1 ? 10 : pointsOf(card)) / 11))

/** The value of a hand, as players read it. */
export const worthOf = (hand: readonly Card[]): number | string => (isTriple(hand) ? 'SÁP' : sumOf(hand))

/** Above 0 when the first hand wins. Two hands are never equal. */
export function compareHands(a: readonly Card[], b: readonly Card[]): number {
  if (isTriple(a) !== isTriple(b)) return isTriple(a) ? 1 : -1
  if (isTriple(a)) return pointsOf(a[0]!) - pointsOf(b[0]!)
  return sumOf(a) - sumOf(b) || bestCard(a) - bestCard(b)
}
