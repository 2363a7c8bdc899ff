import { type Card, numberOf } from '#games/cardrooms/kit/deck'
import { MB_SORT_CHI, MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'
import { type Hand, handOf, heightOf } from './hands'

/** Thirteen cards, arranged in three lines. */
export interface Arrangement {
  cards: readonly Card[]
  lines: readonly [Hand, Hand, Hand]
  state: MB_SORT_CHI
  /** The type of a hand that wins at once, BINH_LUNG when the lines are in the wrong order, else NORMAL. */
  special: Type
}

export const linesOf = <T>(cards: readonly T[]) => [cards.slice(0, 5), cards.slice(5, 10), cards.slice(10)] as const

const isRed = (card: Card) => card % 4 >= 2
const isFlush = (cards: readonly Card[]) => cards.every(card => card % 4 === cards[0]! % 4)

/** Works for three cards, too. The ace can be high or low. */
function isStraight(cards: readonly Card[]) {
  const values = cards.map(heightOf).sort((a, b) => a - b)
  const rises = (list: readonly number[]) => list.every((value, i) => i === 0 || value === list[i - 1]! + 1)
  return rises(values) || (values.at(-1) === 14 && rises([1, ...values.slice(0, -1)]))
}

/** The best type comes first. The last two types depend on how the cards are arranged. */
function instantWinOf(cards: readonly Card[]): Type | null {
  const counts = new Map<number, number>()
  for (const card of cards) counts.set(numberOf(card), (counts.get(numberOf(card)) ?? 0) + 1)
  const pairs = [...counts.values()].reduce((sum, count) => sum + Math.floor(count / 2), 0)
  if (counts.size === 13) return isFlush(cards) ? Type.RONG_CUON : Type.SANH_RONG
  if (cards.every(card => isRed(card) === isRed(cards[0]!))) return Type.DONG_HOA
  if (pairs === 6) return [...counts.values()].includes(3) ? Type.NAM_DOI_MOT_SAM : Type.LUC_PHE_BON
  if (linesOf(cards).every(isFlush)) return Type.BA_THUNG
  return linesOf(cards).every(isStraight) ? Type.BA_SANH : null
}

export function arrangementOf(cards: readonly Card[]): Arrangement {
  const [one, two, three] = linesOf(cards)
  const lines = [handOf(one), handOf(two), handOf(three)] as const
  const instant = instantWinOf(cards)
  if (instant !== null) return { cards, lines, state: MB_SORT_CHI.TOI_TRANG, special: instant }
  const falls = lines[0].score >= lines[1].score && lines[1].score >= lines[2].score
  return falls
    ? { cards, lines, state: MB_SORT_CHI.NORMAL, special: Type.NORMAL }
    : { cards, lines, state: MB_SORT_CHI.BINH_LUNG, special: Type.BINH_LUNG }
}
