/*
 * Builds two fixed states of one game for four seats, without a server: one in the middle of a
 * round and one after its end. The second starts from a newly built first one, so ids, stake and
 * players agree, and replaces what the end changes. Turn deadlines are counted from the clock at
 * the moment of the call, so a state that is kept for long before it is shown has less time left
 * on its turn.
 */
import { now } from '#engine/wallclock'
import { cardsFrom } from '../kit/deck'
import { sampleSitter } from '../kit/sampleSitter'
import { TLMNResultFamily, TLMNResultTypes } from './codes'
import type { Seat, Table } from './table'

const seat = (id: number, nickName: string, balance: number, count: number): Seat => ({
  ...sampleSitter(id, nickName, balance),
  count,
  cards: [],
  hasPassed: false,
  result: null,
})

/** The player's own turn, against a straight. */
export const sampleTable = (): Table => ({
  ownId: 1,
  tableId: 218,
  gameId: 218_004,
  stake: 10_000,
  phase: 'playing',
  seats: [
    seat(1, 'hoangyen_88', 128_450_000, 13),
    { ...seat(2, 'trungkien99', 42_500_000, 9), hasPassed: true },
    seat(3, 'lananh.hn', 18_240_000, 11),
    { ...seat(4, 'ducminh_77', 96_110_000, 6), isLeaving: true },
  ],
  hand: cardsFrom('3s 3d 5c 6h 7s 8d 8h 10c Jh Qh Ks Ad 2h'),
  plays: [
    { id: 2, cards: cardsFrom('3c 4d 5h 6s'), type: TLMNResultTypes.DAY, isClosed: false },
    { id: 3, cards: cardsFrom('9s 10h Jd Qc'), type: TLMNResultTypes.DAY, isClosed: false },
  ],
  best: { type: TLMNResultTypes.DAY, max: cardsFrom('Qc')[0]!, count: 4 },
  turn: { id: 1, actions: [1, 2], endsAt: now() + 14_000, total: 20 },
  offer: null,
})

/** The same game when it is over. */
export const sampleEnd = (): Table => {
  const table = sampleTable()
  // The end fields come after the spread, so a pass from the running game is dropped while name
  // and balance stay. A dealt of -1 marks a hand that has not won at once.
  const end = (at: number, change: number, family: TLMNResultFamily, cards: string, penalties = '') => ({
    ...table.seats[at]!,
    change,
    hasPassed: false,
    cards: cards ? cardsFrom(cards) : [],
    result: { family, dealt: -1 as const, penalties: penalties ? cardsFrom(penalties) : [] },
  })
  // The changes add up to zero: 90,000 won against 40,000, 10,000 and 40,000 lost.
  return {
    ...table,
    phase: 'result',
    hand: [],
    seats: [
      end(0, 90_000, TLMNResultFamily.NHAT, ''),
      end(1, -40_000, TLMNResultFamily.THOI_BAI, '4s 4h 7d 9h Jc 2s 2c', '2s 2c'),
      end(2, -10_000, TLMNResultFamily.BET, '5s 5d 6d 7h 8c 9c 9d 10d Ks'),
      end(3, -40_000, TLMNResultFamily.CONG, '3h 4c 5h 6c 7c 8s 10s Js Qd Kh Kd As Ah'),
    ],
    turn: { id: 1, actions: [], endsAt: now() + 8_000, total: 8 },
  }
}
