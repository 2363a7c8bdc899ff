import { pointsOf, recordOf } from '#games/cardrooms/bacay/cards'
import type { Card } from '#games/cardrooms/kit/deck'

/** Three alike beat all others. */
const isTriple = (hand: readonly Card[]) => hand.every(card => pointsOf(card) === pointsOf(hand[0]!))

/** 1 to 10: of the sum only the last digit counts, and none is the best. */
const sumOf = (hand: readonly Card[]) => hand.reduce((sum, card) => sum + pointsOf(card), 0) % 10 || 10

/** Between hands of the same points the highest suit decides, then the higher card of it; the ace is high. */
const bestCard = (hand: readonly Card[]) =>
  Math.max(...hand.map(card => recordOf(card).CardSuite + (pointsOf(card) === 1 ? 10 : pointsOf(card)) / 11))

/** As players read it. */
export const worthOf = (hand: readonly Card[]): number | string => (isTriple(hand) ? 'SÁP' : sumOf(hand))

/** Above 0 when the first hand wins. No two hands are alike. */
export function compareHands(a: readonly Card[], b: readonly Card[]): number {
  if (isTriple(a) !== isTriple(b)) return isTriple(a) ? 1 : -1
  if (isTriple(a)) return pointsOf(a[0]!) - pointsOf(b[0]!)
  return sumOf(a) - sumOf(b) || bestCard(a) - bestCard(b)
}
