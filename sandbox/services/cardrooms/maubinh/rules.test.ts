/*
 * Checks the card rules one function at a time, then the table that runs them. Most hands are
 * written as text and turned into card numbers by cardsFrom before they are scored, arranged or
 * compared. The last test drives a MauBinhTable by hand: the house deals two fixed hands, each
 * tick is called directly, and the names of the pushes made for player 1 show how far the game has
 * come.
 */
import { expect, it } from 'vitest'
import { cardsFrom, deckSize } from '#games/cardrooms/kit/deck'
import { MB_SORT_CHI, MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'
import { sampleSitter } from '../sampleSitter'
import { bestArrangement } from './arrange'
import { arrangementOf } from './arrangement'
import { compare } from './compare'
import { handOf } from './hands'
import { MauBinhTable } from './Table'

const hand = (cards: string) => handOf(cardsFrom(cards))

it('ranks lines, each higher than the one before', () => {
  // Lines of three and five cards share one scale: a pair of aces in three cards stands above a
  // pair of twos in five. An ace below a two makes the second highest run, above 9 to K and below
  // 10 to A.
  const rising: [string, Type][] = [
    ['2s 4h 5c 7d 9s', Type.MAU_THAU],
    ['Ks 9h 5c', Type.MAU_THAU],
    ['2s 2h 5c 7d 9s', Type.DOI],
    ['As Ah 5c', Type.DOI],
    ['2s 2h 3c 3d As', Type.THU],
    ['2s 2h 2c 3d As', Type.SAM_CO],
    ['2s 3h 4c 5d 6s', Type.SANH],
    ['As 2h 3c 4d 5s', Type.SANH],
    ['10s Jh Qc Kd As', Type.SANH],
    ['2s 4s 5s 7s 9s', Type.THUNG],
    ['2s 2h 2c 3d 3s', Type.CU_LU],
    ['2s 2h 2c 2d 3s', Type.TU_QUY],
    ['9s 10s Js Qs Ks', Type.THUNG_PHA_SANH],
    ['As 2s 3s 4s 5s', Type.THUNG_PHA_SANH],
    ['10s Js Qs Ks As', Type.THUNG_PHA_SANH_LON],
  ]
  expect(rising.map(([cards]) => hand(cards).type)).toEqual(rising.map(([, type]) => type))
  const scores = rising.map(([cards]) => hand(cards).score)
  expect(scores).toEqual([...scores].sort((a, b) => a - b))
  // The sorted comparison alone would let two neighbours have equal scores, so the set makes sure
  // that no two rows tie.
  expect(new Set(scores).size).toBe(scores.length)
})

// Cards are read as lines of 5, 5 and 3, strongest line first. The second row has the flush before
// the full house, and the third has a pair of queens behind a line without any pair, so both are
// misarranged.
it.each([
  ['Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd 10s', MB_SORT_CHI.NORMAL, Type.NORMAL],
  ['Ah Jh 8h 6h 3h Ks Kh Kd 9c 9s Qc Qd 10s', MB_SORT_CHI.BINH_LUNG, Type.BINH_LUNG],
  ['Ks Kh 4d 9c 8s Ah Jh 8h 6c 3h Qc Qd 10s', MB_SORT_CHI.BINH_LUNG, Type.BINH_LUNG],
  ['2s 3h 4c 5d 6s 7h 8c 9d 10s Jh Qc Kd As', MB_SORT_CHI.TOI_TRANG, Type.SANH_RONG],
  ['2s 3s 4s 5s 6s 7s 8s 9s 10s Js Qs Ks As', MB_SORT_CHI.TOI_TRANG, Type.RONG_CUON],
  ['2h 2d 4h 5h 6h 7d 8d 9d 10d Jd Qh Kh Ah', MB_SORT_CHI.TOI_TRANG, Type.DONG_HOA],
  ['2h 2c 4h 4c 6h 6c 8d 8c 10d 10c Qh Qc Ah', MB_SORT_CHI.TOI_TRANG, Type.LUC_PHE_BON],
  ['2h 2c 4h 4c 6h 6c 8d 8c 10d 10c Qh Qc Qs', MB_SORT_CHI.TOI_TRANG, Type.NAM_DOI_MOT_SAM],
  ['2s 4s 5s 7s 9s 3h 4h 5h 7h 9h Kd Qd 2d', MB_SORT_CHI.TOI_TRANG, Type.BA_THUNG],
  ['2s 3h 4c 5d 6s 2h 3s 4s 5s 6h Kd Ah Qc', MB_SORT_CHI.TOI_TRANG, Type.BA_SANH],
])('%s: state %i, special %i', (cards, state, special) => {
  expect(arrangementOf(cardsFrom(cards))).toMatchObject({ state, special })
})

it('pays lines one by one, and twice to who wins all three; a misarranged hand pays everybody', () => {
  const strong = arrangementOf(cardsFrom('Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd 10s'))
  const weak = arrangementOf(cardsFrom('As Ad 4h 7c 2s Js Jc 4s 3c 2d 9d 6s 5c'))
  const broken = arrangementOf(cardsFrom('2h 4d 5s 7d 8c 6d 6c Kc 3s 10h As Qs 5d'))
  const { entries, won } = compare([
    [1, strong],
    [2, weak],
    [3, broken],
  ])
  // Player 1 takes 3 for the lines and 3 more for winning them all, so 6 from each opponent.
  // Player 2 loses 6 to him and gets 6 from the misarranged hand, which pays 6 twice.
  expect([...won.values()]).toEqual([12, 0, -12])
  expect(entries.filter(({ id }) => id === 1).map(entry => [entry.step, entry.won, entry.shown])).toEqual([
    [1, 1, Type.CU_LU],
    [2, 1, Type.THUNG],
    [3, 1, Type.DOI],
    [4, 3, Type.LAM_SAP],
  ])
})

it('never misarranges a hand by itself', () => {
  for (let deal = 0; deal < 12; deal++) {
    // 7 and 52 have no common factor, so the 13 steps never hit the same card twice. The deal
    // number only shifts the starting card.
    const cards = Array.from({ length: 13 }, (_, at) => (at * 7 + deal * 11) % deckSize)
    expect(bestArrangement(cards).state).not.toBe(MB_SORT_CHI.BINH_LUNG)
  }
})

it('ends the arranging when all are ready, and who moves a card again is not', () => {
  const told: string[] = []
  const hands = ['Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd 10s', 'As Ad 4h 7c 2s Js Jc 4s 3c 2d 9d 6s 5c'].map(cardsFrom)
  const table = new MauBinhTable(1, 1000, 4, {
    tell: make => told.push(...make(1).map(([name]) => name)),
    deal: () => hands,
    rest: () => {},
  })
  const [one, two] = hands as [number[], number[]]
  for (const id of [1, 2]) table.sit(sampleSitter(id, 100_000))
  const pass = (seconds: number) => {
    while (seconds-- > 0) table.tick()
  }
  pass(3)
  table.start(1)
  table.finish(1, one)
  // The same 13 cards in another order are enough to make player 1 unready, so player 2 finishing
  // does not end the arranging.
  table.check(1, [...one].reverse())
  table.finish(2, two)
  pass(10)
  expect(told).not.toContain('haBai')
  table.finish(1, one)
  // Now both are ready, and a further move is refused even before the next tick shows the hands.
  expect(() => table.check(1, one)).toThrow()
  pass(1)
  expect(told).toContain('haBai')
})
