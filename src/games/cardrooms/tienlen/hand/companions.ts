import { replaced } from '#games/kit/replaced'
import { byOrder, type Card, numberOf, numbers } from '../../kit/deck'
import { TLMNResultTypes as Type } from '../codes'
import { consecutivePairs, fourOf, isRising } from './groups'

/** The play on the table that the player has to beat. */
export interface BestPlay {
  type: Type
  max: Card
  count: number
}

/**
 * Finds the cards that beat the last play together with the tapped card. Of several cards with the same number it
 * takes the first one in the hand. The list is empty when there are no such cards.
 */
export function companions(hand: readonly Card[], tapped: Card, best: BestPlay | null): Card[] {
  if (!best || hand.length < best.count) return []
  const others = (cards: readonly Card[]) => withCard(cards, tapped).filter(card => card !== tapped)
  const holds = (cards: readonly Card[]) => cards.some(card => numberOf(card) === numberOf(tapped))
  const isHigher = (cards: readonly Card[]) => [...cards, tapped].some(card => card > best.max)
  const four = consecutivePairs(hand, 4)
  const three = consecutivePairs(hand, 3)

  switch (best.type) {
    case Type.DOI:
    case Type.SAM:
    case Type.TU_QUY:
    case Type.DAY: {
      const taken = best.type === Type.DAY ? straight(hand, tapped, best) : alike(hand, tapped, best)
      return taken.length === best.count - 1 && isHigher(taken) ? taken : []
    }
    case Type.BA_DOI_THONG:
      if (four.length > 0) return holds(four) ? others(four) : []
      return holds(three) && isHigher(others(three)) ? others(three) : []
    case Type.BON_DOI_THONG:
    case Type.DOI_HEO:
      return holds(four) && (best.type === Type.DOI_HEO || isHigher(others(four))) ? others(four) : []
    case Type.HEO: {
      if (holds(four)) return others(four)
      const quad = fourOf(hand, numberOf(tapped))
      if (quad.length > 0) return others(quad)
      return holds(three) ? others(three) : []
    }
    default:
      return []
  }
}

/** Of three cards with the same number only two belong to the pairs. The tapped one takes the place of the lower one. */
function withCard(pairs: readonly Card[], tapped: Card): readonly Card[] {
  if (pairs.includes(tapped)) return pairs
  const lower = Math.min(...pairs.filter(card => numberOf(card) === numberOf(tapped)))
  return replaced(pairs, pairs.indexOf(lower), tapped)
}

function alike(hand: readonly Card[], tapped: Card, { max, count }: BestPlay): Card[] {
  const number = numberOf(tapped)
  if (number < numberOf(max)) return []
  return hand.filter(card => numberOf(card) === number && card !== tapped).slice(0, count - 1)
}

/**
 * Finds a straight as long as the one on the table. For a tapped card that is higher than that one, lower cards are
 * taken first, otherwise higher ones.
 */
function straight(hand: readonly Card[], tapped: Card, { max, count }: BestPlay): Card[] {
  const [number, top, missing] = [numberOf(tapped), numberOf(max), count - 1]
  if (number < top - missing || number === numbers.two) return []
  let taken: Card[] = []
  const take = (way: 1 | -1, most: () => number) => {
    for (let step = 1; step <= most(); step++) {
      const wanted = number + way * step
      const next = hand.find(card => numberOf(card) === wanted)
      if (next !== undefined && wanted !== numbers.two) taken.push(next)
    }
  }
  const all = () => missing
  const rest = () => missing - taken.length
  const isComplete = () => rest() === 0 && isRising([tapped, ...taken].map(numberOf).sort(byOrder))

  if (number > top) {
    take(-1, all)
    take(1, rest)
    if (isComplete()) return taken
    taken = []
    take(1, all)
  } else {
    take(1, all)
    if (rest() === 0 || number === top - missing) return taken
    take(-1, rest)
    if (rest() > 0) {
      taken = []
      take(-1, all)
      take(1, rest)
    }
  }
  return isComplete() ? taken : []
}
