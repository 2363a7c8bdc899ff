import type { FrameName } from '#engine/frames'

const ranks = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'] as const
const suits = ['spades', 'clubs', 'diamonds', 'hearts'] as const

/**
 * The picture of a card at the live tables. They use the numbers 1, the ace of spades, to 52. Any other number shows
 * the back.
 */
export function faceByNumber(card: number): FrameName {
  if (!Number.isInteger(card) || card < 1 || card > 52) return 'card-back'
  return `card-${ranks[(card - 1) % 13]!}-${suits[Math.floor((card - 1) / 13)]!}`
}
