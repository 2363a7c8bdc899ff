import { type MiniCard, rankOf, suitOf } from '../kit/cards'

export interface Hand {
  readonly name: string
  /** The hand pays the stake times this number. The first kind pays the jackpot instead. */
  readonly pays: number
  readonly rule: string
}

/** The kinds of hands that win, the highest first. The server sends their place in this list, from 1. */
export const hands: readonly Hand[] = [
  { name: 'NỔ HŨ', pays: 0, rule: 'Sảnh đồng chất 10 đến A' },
  { name: 'THÙNG PHÁ SẢNH', pays: 1000, rule: 'Năm lá liên tiếp cùng chất' },
  { name: 'TỨ QUÝ', pays: 150, rule: 'Bốn lá cùng số' },
  { name: 'CÙ LŨ', pays: 50, rule: 'Ba lá cùng số và một đôi' },
  { name: 'THÙNG', pays: 20, rule: 'Năm lá cùng chất' },
  { name: 'SẢNH', pays: 13, rule: 'Năm lá liên tiếp' },
  { name: 'SÁM CÔ', pays: 8, rule: 'Ba lá cùng số' },
  { name: 'HAI ĐÔI', pays: 5, rule: 'Hai đôi khác nhau' },
  { name: 'ĐÔI J TRỞ LÊN', pays: 2.5, rule: 'Một đôi J, Q, K hoặc A' },
]

const [jack, ace] = [9, 12]

/** Returns the place in `hands` for five cards, from 1. It is 0 if they win nothing. */
export function handOf(cards: readonly MiniCard[]): number {
  const ranks = cards.map(rankOf).sort((a, b) => a - b)
  const isFlush = cards.every(card => suitOf(card) === suitOf(cards[0]!))
  const counts = ranks.map(rank => ranks.filter(one => one === rank).length)
  const pairs = counts.filter(count => count === 2).length / 2
  const most = Math.max(...counts)
  const inRow = ranks.every((rank, i) => i === 0 || rank === ranks[i - 1]! + 1)
  // An ace can also be the lowest card of a straight.
  const isStraight = inRow || ranks.join() === `0,1,2,3,${ace}`
  if (isStraight && isFlush) return inRow && ranks[4] === ace ? 1 : 2
  if (most === 4) return 3
  if (most === 3 && pairs === 1) return 4
  if (isFlush) return 5
  if (isStraight) return 6
  if (most === 3) return 7
  if (pairs === 2) return 8
  return ranks.some((rank, i) => counts[i] === 2 && rank >= jack) ? 9 : 0
}
