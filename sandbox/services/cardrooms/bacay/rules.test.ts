/*
 * Checks the ranking of hands, the conversion of cards to records and back, and the payment of a
 * whole game. Hands are written as text and turned into cards by cardsFrom, so each case can be
 * read without card numbers.
 */
import { expect, test } from 'vitest'
import { handOf, recordOf } from '#games/cardrooms/bacay/cards'
import { cardsFrom } from '#games/cardrooms/kit/deck'
import { compareHands, worthOf } from './hands'
import { type Player, settle } from './settle'

test.each([
  ['Ah 2d 3c', 6],
  ['9h 9d 2c', 10],
  ['5h 4d Ac', 10],
  ['9h 9d 3c', 1],
  ['7h 7d 7c', 'SÁP'],
])('%s is worth %s', (hand, worth) => {
  expect(worthOf(cardsFrom(hand))).toBe(worth)
})

test.each([
  ['9h 9s 2c', '9d 8d 2d', 'more points'],
  ['2d 3s 4s', '9h 9s Ah', 'diamonds before hearts'],
  ['Ad 2s 6s', '9d 8s 2c', 'the ace before the nine of a suit'],
  ['9d 8s 2c', '8d 9s 2h', 'the higher card of a suit'],
  ['As Ac Ah', '9d 8d 3d', 'three alike before points'],
  ['3s 3c 3h', 'As Ac Ah', 'the higher three alike'],
])('%s beats %s: %s', (better, worse) => {
  const [a, b] = [cardsFrom(better), cardsFrom(worse)]
  // Both directions are checked, because a comparison that ignored its order could still pass one
  // of them.
  expect(compareHands(a, b)).toBeGreaterThan(0)
  expect(compareHands(b, a)).toBeLessThan(0)
})

test('cards keep their names between server and client', () => {
  const hand = cardsFrom('Ad 2s 9h 5c')
  // The suites lie 9 apart, while the card adds at most 10/11 in bestCard, so a higher suit
  // outweighs any card.
  expect(hand.map(recordOf)).toEqual([
    { CardNumber: 1, CardSuite: 27 },
    { CardNumber: 2, CardSuite: 0 },
    { CardNumber: 9, CardSuite: 18 },
    { CardNumber: 5, CardSuite: 9 },
  ])
  expect(handOf({ HandCards: hand.map(recordOf) })).toEqual(hand)
})

test('everybody plays the banker, some play each other, and the best of those who fed the pot takes it', () => {
  const player = (id: number, hand: string, bet: number, hasFed = false): Player => ({
    id,
    hand: cardsFrom(hand),
    bet,
    hasFed,
  })
  const others = [player(1, '9h 9s 2c', 1000, true), player(2, 'Ah 2s 2h', 2000, true), player(3, '3h 3s 2s', 1500)]
  const owner = player(9, '3c 3d Ac', 0, true)
  const { changes, ...outcome } = settle(owner, others, [{ from: 3, to: 1, amount: 2000 }], 1000)
  // Player 1 wins 1000 from the banker, 2000 from player 3 and 1000 from each of the two other
  // feeders. The four changes add up to 0.
  expect(Object.fromEntries(changes)).toEqual({ 1: 5000, 2: -3000, 3: -500, 9: -1500 })
  expect(outcome).toEqual({ potWinner: 1, owner: 0 })
  expect(settle(owner, [others[1]!], [], 1000).owner).toBe(1)
  expect(settle(owner, [others[0]!], [], 1000).owner).toBe(-1)
  // Without the banker only one feeder is left, too few for a pot.
  expect(settle({ ...owner, hasFed: false }, [others[0]!], [], 1000).potWinner).toBeNull()
})
