/*
 * Checks that card numbers convert to number, suit and picture, and back again.
 */
import { expect, it } from 'vitest'
import { cardOf, faceOf, numberOf, suiteOf } from './deck'

// For 47: floor(47 / 4) + 3 = 14, and 47 % 4 * 13 = 39.
it.each([
  [0, 3, 0, 'card-3-spades'],
  [44, 14, 0, 'card-A-spades'],
  [47, 14, 39, 'card-A-hearts'],
  [48, 15, 0, 'card-2-spades'],
  [51, 15, 39, 'card-2-hearts'],
] as const)('card %i has the number %i, the suit %i and the picture %s', (card, number, suite, face) => {
  expect([numberOf(card), suiteOf(card), cardOf(number, suite), faceOf(card)]).toEqual([number, suite, card, face])
})

it('shows the back of a hidden card', () => {
  expect(faceOf(-1)).toBe('card-back')
})
