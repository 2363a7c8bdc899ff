/*
 * Checks `handOf` through the names in `hands`, with the ace at both ends of a straight.
 */
import { expect, it } from 'vitest'
import { cardsFrom } from '../kit/cards'
import { handOf, hands } from './hands'

it.each([
  ['10s Js Qs Ks As', 'NỔ HŨ'],
  ['Ah 2h 3h 4h 5h', 'THÙNG PHÁ SẢNH'],
  ['9h 9s 9c 9d 2h', 'TỨ QUÝ'],
  ['Kh Ks 9c Kd 9h', 'CÙ LŨ'],
  ['2c 5c 9c Jc Kc', 'THÙNG'],
  ['Ah 2s 3h 4h 5h', 'SẢNH'],
  ['Qh Ks Ah 2h 3h', undefined],
  ['3h 3s 3c Kd 9h', 'SÁM CÔ'],
  ['3h 3s 9c Kd 9h', 'HAI ĐÔI'],
  ['Jh Js 9c Kd 2h', 'ĐÔI J TRỞ LÊN'],
  ['10h 10s 9c Kd 2h', undefined],
])('%s is %s', (cards, name) => {
  // A losing hand gives 0, and index -1 has no name.
  expect(hands[handOf(cardsFrom(cards)) - 1]?.name).toBe(name)
})
