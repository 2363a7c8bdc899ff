/*
 * Supplies made-up tables for the stage page and the tests. Both are functions, because their
 * times count from the moment of the call. The comparison starts from the arranging table and
 * replaces just what differs in that phase.
 */
import { now } from '#engine/wallclock'
import { cardsFrom } from '../kit/deck'
import { sampleSitter } from '../kit/sampleSitter'
import { MB_SORT_CHI, MB_RESULT_TYPES as Type } from './codes'
import type { Seat, Table } from './table'

const seat = (id: number, nickName: string, balance: number, cards: string, isReady = false): Seat => ({
  ...sampleSitter(id, nickName, balance),
  cards: cardsFrom(cards),
  isReady,
  isMisarranged: false,
  special: Type.NORMAL,
})

/** The player arranges his cards. */
export const sampleTable = (): Table => {
  // The four hands use each of the 52 cards once. The own seat must come first, and its cards are
  // used again in `check`, where `lit` leaves out the 10s, the one card outside the full house,
  // the flush and the pair.
  const seats = [
    seat(1, 'hoangyen_88', 128_450_000, 'Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd 10s'),
    seat(2, 'trungkien99', 42_500_000, 'Ac Jc 8c 6c 2c 7s 7d 5h 5s Kc Ad Js 4d'),
    seat(3, 'lananh.hn', 18_240_000, '10h 9h 8s 7h 6d 4s 4h 4c Qs 2d 3s 3c 9d', true),
    seat(4, 'ducminh_77', 96_110_000, 'Jd 10d 8d 5d 3d 2s 2h Qh 10c 7c As 6s 5c'),
  ]
  return {
    ownId: 1,
    tableId: 218,
    gameId: 218_004,
    stake: 10_000,
    phase: 'arranging',
    seats,
    layDownAt: now() + 45_000,
    check: {
      cards: seats[0]!.cards,
      lines: [Type.CU_LU, Type.THUNG, Type.DOI],
      state: MB_SORT_CHI.NORMAL,
      lit: cardsFrom('Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd'),
    },
    comparison: null,
    turn: null,
  }
}

const entry = (Index: number, AccountID: number, Money: number, ResultFamily: Type) => ({
  Index,
  AccountID,
  Money,
  ResultFamily,
})

/** The hands are compared. */
export const sampleComparison = (): Table => ({
  ...sampleTable(),
  phase: 'laidDown',
  layDownAt: 0,
  check: null,
  comparison: {
    startedAt: now() + 3000,
    hasInstantWin: false,
    steps: [
      entry(1, 1, 30_000, Type.CU_LU),
      entry(1, 2, 10_000, Type.THUNG),
      entry(1, 3, -30_000, Type.SANH),
      entry(1, 4, -10_000, Type.THUNG),
      entry(2, 1, 30_000, Type.THUNG),
      entry(2, 2, -10_000, Type.THU),
      entry(2, 3, 10_000, Type.SAM_CO),
      entry(2, 4, -30_000, Type.DOI),
      entry(3, 1, 30_000, Type.DOI),
      entry(3, 2, -10_000, Type.MAU_THAU),
      entry(3, 3, 10_000, Type.DOI),
      entry(3, 4, -30_000, Type.MAU_THAU),
    ],
  },
})
