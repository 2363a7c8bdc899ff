import { type Card, numberOf, numbers } from '#games/cardrooms/kit/deck'
import { MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'

/** The value of a line with three or five cards. */
export interface Hand {
  type: Type
  /** For comparing lines of any length: the higher score wins. */
  score: number
  /** The cards that make the line what it is, such as the pair. */
  lit: readonly Card[]
}

/** In this game the two is the lowest card. */
export const heightOf = (card: Card) => (numberOf(card) === numbers.two ? 2 : numberOf(card))
const suitOf = (card: Card) => card % 4

const wheel = '14,5,4,3,2'
/** Ten to ace is the highest, and ace to five comes directly below it. */
const wheelScore = 13.5

const byGroups = [Type.MAU_THAU, Type.DOI, Type.THU, Type.SAM_CO, Type.CU_LU, Type.TU_QUY]

export function handOf(cards: readonly Card[]): Hand {
  const groups = new Map<number, Card[]>()
  for (const card of cards) groups.set(heightOf(card), [...(groups.get(heightOf(card)) ?? []), card])
  // Larger groups come first, and then higher cards.
  const sorted = [...groups].sort(([a, one], [b, other]) => other.length - one.length || b - a)
  const values = sorted.map(([value]) => value)
  const [first = [], second = []] = sorted.map(([, group]) => group)
  const whole = cards.length === 5
  const isFlush = whole && cards.every(card => suitOf(card) === suitOf(cards[0]!))
  const isWheel = String(values) === wheel
  const isStraight = whole && groups.size === 5 && (isWheel || values[0]! - values[4]! === 4)

  if (isStraight || isFlush) {
    const top = isWheel ? wheelScore : values[0]!
    const type = !isFlush
      ? Type.SANH
      : !isStraight
        ? Type.THUNG
        : top === numbers.ace
          ? Type.THUNG_PHA_SANH_LON
          : Type.THUNG_PHA_SANH
    return { type, score: scoreOf(type, isStraight ? [top] : values), lit: cards }
  }
  const shape = first.length + (second.length === 2 ? 0.5 : 0)
  const type = byGroups[[1, 2, 2.5, 3, 3.5, 4].indexOf(shape)]!
  const lit = type === Type.THU || type === Type.CU_LU ? [...first, ...second] : first
  return { type, score: scoreOf(type, values), lit }
}

/** Missing cards count as the lowest. So a line of three can be compared with a line of five. */
const scoreOf = (type: Type, values: readonly number[]) =>
  [0, 1, 2, 3, 4].reduce((score, at) => score * 16 + (values[at] ?? 0), type)
