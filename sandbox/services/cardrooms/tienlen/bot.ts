import { type Card, numberOf, numbers } from '#games/cardrooms/kit/deck'
import { byNumber } from '#games/cardrooms/tienlen/hand/groups'
import type { Game, Hand } from './Game'
import { beats, type Play, playOf } from './plays'

/** All ways to take this many of these cards. */
function some(cards: readonly Card[], size: number): Card[][] {
  if (size === 0) return [[]]
  return cards.flatMap((card, at) => some(cards.slice(at + 1), size - 1).map(rest => [card, ...rest]))
}

/**
 * All plays that are possible with a hand. Of runs it lists only those with the lowest cards, for each highest card.
 */
export function playsIn(hand: readonly Card[]): Play[] {
  const groups = byNumber([...hand].sort((a, b) => a - b))
  const found: Card[][] = [...groups.values()].flatMap(cards => [1, 2, 3, 4].flatMap(size => some(cards, size)))
  for (const [size, least, most] of [
    [1, 3, 12],
    [2, 3, 4],
  ] as const)
    for (let low = 3; low < numbers.two; low++) {
      let below: Card[] = []
      for (let number = low, length = 1; number < numbers.two && length <= most; number++, length++) {
        const cards = groups.get(number) ?? []
        if (cards.length < size) break
        if (length >= least) for (const top of some(cards, size)) found.push([...below, ...top])
        below = [...below, ...cards.slice(0, size)]
      }
    }
  return found.map(playOf).filter(play => play !== null)
}

/** The smallest number of plays that empties a hand. Twos do not count, because they are strong alone. */
export function playsToEmpty(hand: readonly Card[]): number {
  const counts = Array<number>(numbers.two).fill(0)
  let twos = 0
  for (const card of hand) {
    if (numberOf(card) === numbers.two) twos++
    else counts[numberOf(card)]!++
  }
  const known = new Map<string, number>()
  const fewest = (): number => {
    const low = counts.findIndex(count => count > 0)
    if (low < 0) return 0
    const key = counts.join('')
    const before = known.get(key)
    if (before !== undefined) return before
    const count = counts[low]!
    counts[low] = 0
    let best = 1 + fewest()
    counts[low] = count
    let top = low
    while (counts[top + 1]! > 0) top++
    for (let end = low + 2; end <= top; end++) {
      for (let number = low; number <= end; number++) counts[number]!--
      best = Math.min(best, 1 + fewest())
      for (let number = low; number <= end; number++) counts[number]!++
    }
    known.set(key, best)
    return best
  }
  return fewest() + (twos > 0 ? 0.5 : 0)
}

/** What a sensible player does: he keeps groups together and saves strong cards. Null means that he passes. */
export function choose(game: Game, hand: Hand): readonly Card[] | null {
  const [last] = game.plays
  const now = playsToEmpty(hand.cards)
  const others = Math.min(...game.hands.filter(other => other !== hand).map(({ cards }) => cards.length))
  const rated = playsIn(hand.cards)
    .filter(play => (last ? beats(play, last) : game.due === null || play.cards.includes(game.due)))
    .map(play => {
      const rest = hand.cards.filter(card => !play.cards.includes(card))
      const broken = playsToEmpty(rest) + 1 - now
      // Near the end it plays high cards to keep the lead, and before that low ones.
      const height = play.max / 52
      const long = last ? 0 : -play.cards.length / 5
      return { play, rest, rating: 2 * broken + (others <= 2 ? -height : height) + long }
    })
    .sort((a, b) => a.rating - b.rating)
  const best = rated.find(({ rest }) => rest.length === 0) ?? rated[0]
  if (!best) return null
  const isWorthIt = !last || best.rest.length === 0 || best.rating < 1.6 || others <= 3
  return isWorthIt ? best.play.cards : null
}
