/*
 * Checks which cards companions adds to a tapped card, given the hand and the play to beat. Each
 * row is written as card text and turned into cards before the call.
 */
import { expect, it } from 'vitest'
import { cardsFrom } from '../../kit/deck'
import { TLMNResultTypes as Type } from '../codes'
import { companions } from './companions'

const cards = (text: string) => (text ? cardsFrom(text) : [])

// Columns: name, hand, tapped card, type and cards of the play on the table, expected companions
// in the order they are found. With 5h tapped against 5d 6s 7c, the search takes 6c and then 7s;
// 7s is below 7c, so the result is empty although 7h would win.
it.each([
  ['a play that needs no companions', '7s 7h Kd', '7h', Type.DOI, '', ''],
  ['the higher one of the pair decides', '7s 7h Kd', '7s', Type.DOI, '7c 7d', '7h'],
  ['a lower pair', '8s 8h Kd', '8s', Type.DOI, '9c 9d', ''],
  ['downwards from above', '6h 7s 8d', '8d', Type.DAY, '5d 6s 7c', '7s 6h'],
  ['the same straight with a higher suit', '5h 6c 7h', '5h', Type.DAY, '5d 6s 7c', '6c 7h'],
  ['only the first seven is looked at', '5h 6c 7s 7h', '5h', Type.DAY, '5d 6s 7c', ''],
  ['too low', '4h 5h 6c 2h', '4h', Type.DAY, '5d 6s 7c', ''],
  ['no two in a straight', '4h 5h 6c 2h', '2h', Type.DAY, '5d 6s 7c', ''],
  ['four against a two', '9s 9c 9d 9h 3s', '9d', Type.HEO, '2s', '9s 9c 9h'],
  ['four pairs against two twos', '5s 5h 6d 6c 7h 7s 8s 8c 2h', '6c', Type.DOI_HEO, '2s 2c', '5s 5h 6d 7h 7s 8s 8c'],
  [
    'the third card of a number takes the place of another',
    '9s 9c 10s 10c 10d Js Jc',
    '10d',
    Type.HEO,
    '2s',
    '9s 9c 10c Js Jc',
  ],
  [
    'stronger cards are kept together',
    '9s 9h 10d 10c Jh Js Qs Qc 4s 4h 5s 5c 6s',
    '5c',
    Type.BA_DOI_THONG,
    '3s 3h 4d 4c 5d 5h',
    '',
  ],
])('%s', (_, hand, tapped, type, table, expected) => {
  const on = cards(table)
  // Empty table text means there is no play to beat.
  const best = on.length > 0 ? { type, max: Math.max(...on), count: on.length } : null
  expect(companions(cards(hand), cards(tapped)[0]!, best)).toEqual(cards(expected))
})
