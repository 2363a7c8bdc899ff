/*
 * Checks the poker rules in three stages: the choice of the best five cards, the split of the
 * money into pots, and whole deals driven through act and next. The first two stages run as
 * tables, with cards and players written as short text. The deals share one fixed board, so that
 * turns, limits and chips can be worked out beforehand. In them a betting round is finished before
 * next is called.
 */
import { expect, test } from 'vitest'
import { PKAction, PKHand, PKPhrase } from '#games/cardrooms/holdem/codes'
import { type Card, cardsFrom, faceOf } from '#games/cardrooms/kit/deck'
import { Fighter, Hand } from './Hand'
import { bestHand, compareHands } from './hands'
import { potsOf, winningsOf } from './pots'

/** In short form, such as "Ah 10s". */
const written = (hand: readonly Card[]) => hand.map(card => faceOf(card).replace(/card-(\w+)-(\w).*/, '$1$2')).join(' ')

// Cards of equal rank keep the order of the input, because the sort in bestHand is stable, and the
// expected text depends on that. With three pairs the fifth card is the highest one left, so even
// a three comes before the lowest pair of twos.
test.each([
  ['As Ks Qs Js 10s 9s 2d', PKHand.ROYAL_FLUSH, 'As Ks Qs Js 10s'],
  ['Ah 5h 4h 3h 2h Ks Kd', PKHand.STRAIGHT_FLUSH, '5h 4h 3h 2h Ah'],
  ['9s 9h 9d 9c Kd Ks Kh', PKHand.FOUR_OF_A_KIND, '9s 9h 9d 9c Kd'],
  ['8s 8h 8d Qc Qd Qh 2s', PKHand.FULL_HOUSE, 'Qc Qd Qh 8s 8h'],
  ['8s 8h 8d Qc Qd Kh Ks', PKHand.FULL_HOUSE, '8s 8h 8d Kh Ks'],
  ['2d 9d Jd 4d Kd 6d As', PKHand.FLUSH, 'Kd Jd 9d 6d 4d'],
  ['9s 8d 7d 6d 5s 9d 2d', PKHand.FLUSH, '9d 8d 7d 6d 2d'],
  ['Ah 2s 3d 4c 5d 5h 9c', PKHand.STRAIGHT, '5d 4c 3d 2s Ah'],
  ['Ah 2s Kd Qc 3d 4h 9c', PKHand.HIGH_CARD, 'Ah Kd Qc 9c 4h'],
  ['4s 5d 6d 7c 8d 9h 9c', PKHand.STRAIGHT, '9h 8d 7c 6d 5d'],
  ['7s 7d 7c Ah 9d 4s 2c', PKHand.THREE_OF_A_KIND, '7s 7d 7c Ah 9d'],
  ['7s 7d 4c 4h 2d 2s Kc', PKHand.TWO_PAIRS, '7s 7d 4c 4h Kc'],
  ['7s 7d 4c 4h 2d 2s 3c', PKHand.TWO_PAIRS, '7s 7d 4c 4h 3c'],
  ['Js Jd', PKHand.PAIR, 'Js Jd'],
])('the best of %s', (seven, name, five) => {
  const hand = bestHand(cardsFrom(seven))
  expect([hand.name, written(hand.cards)]).toEqual([name, five])
})

test.each([
  ['Ks Kd 9s 8d 2c', 'Kh Kc 9d 7d 6c', 1],
  ['6s 5d 4s 3d 2c', 'As 5d 4s 3d 2c', 1],
  ['As Kd Qs Jd 9c', 'Ah Kc Qh Jc 9d', 0],
  ['2s 2d 2c 3d 3c', 'As Ks Qs Js 9s', 1],
])('%s against %s', (one, other, expected) => {
  // The difference can have any size, so its sign is compared. The six-high straight beats ace to
  // five by 6 - 5, because the ace stands last there.
  expect(Math.sign(compareHands(bestHand(cardsFrom(one)), bestHand(cardsFrom(other))))).toBe(expected)
})

interface Player {
  name: string
  total: number
  folded: boolean
  /** A higher number is a better hand. */
  hand: number
}
/** For example, "a 100 3": player a has paid 100, and his hand has the value 3. "-" means that he has given up. */
const players = (...lines: string[]): Player[] =>
  lines.map(line => {
    const [name = '', total, hand] = line.split(' ')
    // For "-" the hand becomes NaN. It never reaches the comparison, because potsOf leaves players
    // who have folded out of `among`.
    return { name, total: Number(total), folded: hand === '-', hand: Number(hand) }
  })

// In the second row the levels are 50 and 200: 50 from three players makes 150, and 150 more from
// two makes 300. In the last row 303 is split into 151 each, and the chip that is left goes to a.
test.each([
  ['one pot', ['a 100 2', 'b 100 1', 'c 100 -'], [[300, 'ab']], { a: 300 }],
  [
    'the short stack wins the main pot alone',
    ['a 50 3', 'b 200 2', 'c 200 1'],
    [
      [150, 'abc'],
      [300, 'bc'],
    ],
    { a: 150, b: 300 },
  ],
  [
    'what nobody matched comes back',
    ['a 500 1', 'b 200 2'],
    [
      [400, 'ab'],
      [300, 'a'],
    ],
    { a: 300, b: 400 },
  ],
  ['money of those who gave up', ['a 300 -', 'b 200 1', 'c 200 2'], [[700, 'bc']], { c: 700 }],
  ['an odd chip goes to the first', ['a 101 1', 'b 101 1', 'c 101 -'], [[303, 'ab']], { a: 152, b: 151 }],
] as const)('pots: %s', (_, lines, pots, won) => {
  const all = players(...lines)
  expect(potsOf(all).map(({ amount, among }) => [amount, among.map(({ name }) => name).join('')])).toEqual(pots)
  const winnings = winningsOf(all, (a, b) => a.hand - b.hand)
  expect(Object.fromEntries([...winnings].map(([{ name }, amount]) => [name, amount]))).toEqual(won)
})

const { CHECK, BET, CALL, RAISE, FOLD, ALL_IN } = PKAction
/**
 * This board turns the pair of kings into three of a kind, which beats the aces. 3c 4c stays a
 * high card.
 */
const board = cardsFrom('2c 7d 9h Js Kd')
const deal = (...stacks: [chips: number, cards: string][]) =>
  new Hand(
    stacks.map(([chips, own], at) => new Fighter(at, chips, cardsFrom(own))),
    1000,
    board,
  )
/** Whose turn it is, and what he can do for which amounts. */
const asked = ({ turn, actions }: Hand) => [turn?.id, ...actions.map(({ Action, Min, Max }) => [Action, Min, Max])]

test('a hand goes round from the blinds to the money', () => {
  const hand = deal([50_000, 'As Ah'], [50_000, 'Kh Ks'], [50_000, '3c 4c'])
  expect(asked(hand)).toEqual([0, [FOLD, 0, 0], [CALL, 1000, 1000], [RAISE, 2000, 50_000], [ALL_IN, 50_000, 50_000]])
  // Both refused moves must leave the turn as it was, since the same player raises right after
  // them.
  expect(() => hand.act(RAISE, 1500)).toThrow()
  expect(() => hand.act(CHECK, 0)).toThrow()
  expect(hand.act(RAISE, 3000)).toEqual({ Action: RAISE, Amount: 3000, BetInRound: 3000 })
  expect(hand.act(CALL, 0)).toEqual({ Action: CALL, Amount: 2500, BetInRound: 3000 })
  hand.act(FOLD, 0)
  expect(hand.turn).toBeNull()

  hand.next()
  expect([hand.phase, hand.pot, hand.community.length]).toEqual([PKPhrase.FLOP, 7000, 3])
  expect(asked(hand)).toEqual([1, [CHECK, 0, 0], [BET, 1000, 47_000], [ALL_IN, 47_000, 47_000]])
  hand.act(CHECK, 0)
  hand.act(CHECK, 0)
  hand.next()
  hand.act(BET, 10_000)
  hand.act(CALL, 0)
  hand.next()
  hand.act(CHECK, 0)
  hand.act(CHECK, 0)
  hand.next()
  expect(hand.phase).toBe(PKPhrase.SHOW_DOWN)
  // Players 0 and 1 have each paid 3000 and then 10,000, and player 2 has lost his blind of 1000.
  // The kings take 27,000, which is 14,000 more than they cost.
  expect(hand.fighters.map(({ revenue }) => revenue)).toEqual([-13_000, 14_000, -1000])
})

test('the big blind may raise when all have called, and one against one the dealer begins', () => {
  const hand = deal([20_000, 'As Ah'], [20_000, 'Kh Ks'])
  hand.act(CALL, 0)
  // The limits count chips that are added now. Player 1 already has 1000 in, so 1000 more makes a
  // bet of 2000, and 19,000 is all he has left.
  expect(asked(hand)).toEqual([1, [CHECK, 0, 0], [RAISE, 1000, 19_000], [ALL_IN, 19_000, 19_000]])
  hand.act(CHECK, 0)
  hand.next()
  expect(hand.turn?.id).toBe(1)
})

test('a raise that is too small for one does not let others raise again', () => {
  const hand = deal([50_000, 'As Ah'], [50_000, 'Kh Ks'], [12_000, '3c 4c'])
  hand.act(RAISE, 10_000)
  hand.act(CALL, 0)
  expect(hand.act(ALL_IN, 0)).toMatchObject({ BetInRound: 12_000 })
  // The first raise went from 1000 to 10,000, but the all-in adds just 2000 to that. So player 0
  // may call or fold, although he still has 40,000 chips.
  expect(asked(hand)).toEqual([0, [FOLD, 0, 0], [CALL, 2000, 2000]])
})

test('when all are in, the cards open without a word, and nobody wins more than he risked', () => {
  const hand = deal([5000, 'Kh Ks'], [50_000, 'As Ah'], [20_000, '3c 4c'])
  hand.act(ALL_IN, 0)
  hand.act(ALL_IN, 0)
  expect(asked(hand)).toEqual([2, [FOLD, 0, 0], [ALL_IN, 19_000, 19_000]])
  hand.act(ALL_IN, 0)
  for (const phase of [PKPhrase.FLOP, PKPhrase.TURN, PKPhrase.RIVER, PKPhrase.SHOW_DOWN]) {
    expect(hand.turn).toBeNull()
    hand.next()
    expect(hand.phase).toBe(phase)
  }
  // The kings win 5000 from each of the three. The aces win the side pot of 30,000 and get back
  // the 30,000 that nobody could match.
  expect(hand.fighters.map(({ chips }) => chips)).toEqual([15_000, 60_000, 0])
})

test('the last one takes the money without showing cards', () => {
  const hand = deal([20_000, 'As Ah'], [20_000, 'Kh Ks'], [20_000, '3c 4c'])
  hand.act(FOLD, 0)
  hand.act(FOLD, 0)
  hand.next()
  expect([hand.phase, hand.community.length, hand.fighters[2]!.best]).toEqual([PKPhrase.SHOW_DOWN, 0, null])
  expect(hand.fighters.map(({ revenue }) => revenue)).toEqual([0, -500, 500])
})
