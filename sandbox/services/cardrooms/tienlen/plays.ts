import { byOrder, type Card, numberOf, numbers } from '#games/cardrooms/kit/deck'
import { TLMNResultTypes as Type } from '#games/cardrooms/tienlen/codes'
import { isRising } from '#games/cardrooms/tienlen/hand/groups'

/** Cards that can be played together. The lowest comes first. */
export interface Play {
  type: Type
  cards: readonly Card[]
  /** The card that decides when two plays are compared. */
  max: Card
}

const sameNumber = [Type.ONE_CARD_NORMAL, Type.DOI, Type.SAM, Type.TU_QUY] as const
const twos = [Type.HEO, Type.DOI_HEO, Type.BA_HEO, Type.TU_QUY_HEO] as const

function typeOf(cards: readonly Card[]): Type | null {
  const values = cards.map(numberOf)
  const [lowest, highest] = [values[0]!, values.at(-1)!]
  if (lowest === highest) return (lowest === numbers.two ? twos : sameNumber)[cards.length - 1]!
  if (highest === numbers.two) return null
  if (cards.length >= 3 && isRising(values)) return Type.DAY
  const pairs = values.filter((_, i) => i % 2 === 0)
  const isPaired = values.every((value, i) => value === pairs[Math.floor(i / 2)])
  if (cards.length % 2 || !isPaired || !isRising(pairs)) return null
  return pairs.length === 3 ? Type.BA_DOI_THONG : pairs.length === 4 ? Type.BON_DOI_THONG : null
}

export function playOf(chosen: readonly Card[]): Play | null {
  if (chosen.length === 0) return null
  const cards = [...chosen].sort(byOrder)
  const type = typeOf(cards)
  return type === null ? null : { type, cards, max: cards.at(-1)! }
}

/** Plays that can beat another kind of play. */
const chops: Partial<Record<Type, readonly Type[]>> = {
  [Type.BA_DOI_THONG]: [Type.HEO],
  [Type.TU_QUY]: [Type.HEO, Type.DOI_HEO, Type.BA_DOI_THONG],
  [Type.BON_DOI_THONG]: [Type.HEO, Type.DOI_HEO, Type.BA_DOI_THONG, Type.TU_QUY],
}

export const isChop = (play: Play, on: Play) =>
  (chops[play.type]?.includes(on.type) ?? false) || (play.type === on.type && play.type in chops)

/** Compared with other twos, a two counts like any other card. The same is true for pairs and triples. */
const plain = (type: Type): Type => {
  const at = twos.indexOf(type as Type & (typeof twos)[number])
  return at < 0 ? type : sameNumber[at]!
}

export const beats = (play: Play, table: Play) =>
  isChop(play, table)
    ? play.type !== table.type || play.max > table.max
    : plain(play.type) === plain(table.type) && play.cards.length === table.cards.length && play.max > table.max
