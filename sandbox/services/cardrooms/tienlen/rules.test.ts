/*
 * Tests the rules as plain functions, without a game or a table. Text becomes cards, playOf names
 * the play, beats compares two plays, and the dealt-hand checks look for instant wins and
 * penalties.
 */
import { expect, it } from 'vitest'
import { cardsFrom } from '#games/cardrooms/kit/deck'
import { TLMN_TOI_TRANG_TYPE as Dealt, TLMNResultTypes as Type } from '#games/cardrooms/tienlen/codes'
import { instantWinOf, penaltyCards } from './dealt'
import { beats, playOf } from './plays'

const play = (cards: string) => playOf(cardsFrom(cards))

it.each([
  ['9d', Type.ONE_CARD_NORMAL],
  ['2s', Type.HEO],
  ['2s 2h', Type.DOI_HEO],
  ['5s 5h 5d', Type.SAM],
  ['5s 5h 5d 5c', Type.TU_QUY],
  ['Qh Ks Ad', Type.DAY],
  ['Ks Ad 2c', null],
  ['5s 6h', null],
  ['5s 5h 6d 6c 7h 7s', Type.BA_DOI_THONG],
  ['5s 5h 6d 6c 8h 8s', null],
  ['Ks Kh Ad Ac 2h 2s', null],
  ['4s 4h 5s 5h 6d 6c 7h 7s', Type.BON_DOI_THONG],
])('%s is a play of type %s', (cards, type) => {
  // Cards that form no play give null from playOf, and the fallback turns the missing type into
  // the null of the table.
  expect(play(cards)?.type ?? null).toBe(type)
})

// Each row asks whether the first play beats the second. For runs only the highest card decides:
// 6s 7s 8h beats 6h 7h 8d because 8h is above 8d.
it.each([
  ['7h', '7d', true],
  ['7s', '7d', false],
  ['2s', 'Ah', true],
  ['2h 2s', 'Ah As', true],
  ['9h 9s', '9c 9d', true],
  ['6s 7s 8h', '6h 7h 8d', true],
  ['6s 7s 8h 9h', '6h 7h 8d', false],
  ['5s 5h 6d 6c 7h 7s', '2h', true],
  ['5s 5h 6d 6c 7h 7s', '2h 2s', false],
  ['5s 5h 6d 6c 7h 7s', 'Ah', false],
  ['5s 5h 6d 6c 7h 7s', '5c 5d 6s 6h 7c 7d', true],
  ['4s 4h 4d 4c', '2h 2s', true],
  ['4s 4h 4d 4c', 'Ks Kh Ad Ac Qh Qs', true],
  ['4s 4h 4d 4c', '3s 3h 3d 3c', true],
  ['4s 4h 5s 5h 6d 6c 7h 7s', 'As Ah Ad Ac', true],
  ['Ks Kh Kd Kc', '4s 4h 5s 5h 6d 6c 7h 7s', false],
])('%s against %s: %s', (cards, table, expected) => {
  expect(beats(play(cards)!, play(table)!)).toBe(expected)
})

// The last two rows differ in the threes: three low pairs win only with the three of spades among
// the cards.
it.each([
  ['3s 4s 5s 6s 7s 8s 9s 10s Js Qs Ks As 2h', Dealt.SANH_RONG],
  ['2s 2c 2d 2h 4s 5s 7s 8s 9s Js Qs Ks Kh', Dealt.TU_QUY_HAI],
  ['4s 4h 5s 5h 6s 6h 7s 7h 8s 8h Js Qs Ah', Dealt.NAM_DOI_THONG],
  ['4s 4h 6s 6h 8s 8h 10s 10h Qs Qh 2s 2h Ah', Dealt.SAU_DOI_BAT_KY],
  ['3s 3c 3d 3h 4s 5s 7s 8s 9s Js Qs Ks Ah', Dealt.TU_QUY_BA],
  ['3s 3c 4d 4h 5s 5h 7s 8s 9s Js Qs Ks Ah', Dealt.BA_DOI_THONG_CHUA_BA_BICH],
  ['3c 3d 4d 4h 5s 5h 7s 8s 9s Js Qs Ks Ah', Dealt.NONE],
])('the opening hand %s wins at once by %s', (hand, expected) => {
  expect(instantWinOf(cardsFrom(hand), true)).toBe(expected)
})

it('counts twos, fours and consecutive pairs left in hand as penalties', () => {
  const hand = cardsFrom('4s 4h 5s 5h 6s 6h 9s Js Jc Jd Jh 2s')
  // Only 9s is free of charge. The result keeps the order of the hand, so the comparison can be
  // exact.
  expect(penaltyCards(hand)).toEqual(cardsFrom('4s 4h 5s 5h 6s 6h Js Jc Jd Jh 2s'))
})
