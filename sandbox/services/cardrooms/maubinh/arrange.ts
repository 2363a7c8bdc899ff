import type { Card } from '#games/cardrooms/kit/deck'
import { MB_SORT_CHI, MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'
import { type Arrangement, arrangementOf } from './arrangement'
import { type Hand, handOf } from './hands'

/** The chance in percent that a line wins, by its type from high card to four of a kind and better. */
const chances: readonly (readonly number[])[] = [
  [2, 3, 9, 25, 42, 62, 82, 94, 98, 99],
  [3, 12, 38, 55, 66, 80, 93, 98, 99, 99],
  [20, 68, 0, 97],
]

/** Within a type, a higher card gives a better chance. */
const chanceOf = ({ type, score }: Hand, line: number) =>
  (chances[line]![type] ?? 99) + ((score / 16 ** 4) % 16) * (type === Type.MAU_THAU || line === 2 ? 2 : 0.7)

/** All ways to choose this many of `count` things, as sets of bits. */
function choices(count: number, size: number): number[] {
  const found: number[] = []
  const choose = (from: number, left: number, chosen: number) => {
    if (left === 0) found.push(chosen)
    else for (let at = from; at <= count - left; at++) choose(at + 1, left - 1, chosen | (1 << at))
  }
  choose(0, size, 0)
  return found
}

const [fives, threes] = [choices(13, 5), choices(13, 3)]
const everything = 2 ** 13 - 1

/** Arranges a hand as a good player would. */
export function bestArrangement(dealt: readonly Card[]): Arrangement {
  const asDealt = arrangementOf(dealt)
  if (asDealt.state === MB_SORT_CHI.TOI_TRANG) return asDealt
  const cardsOf = (set: number) => dealt.filter((_, at) => set & (1 << at))
  const hands = new Map(fives.map(set => [set, handOf(cardsOf(set))]))
  let best = { chance: -1, sets: [0, 0, 0] }
  for (const last of threes) {
    const three = handOf(cardsOf(last))
    const third = chanceOf(three, 2)
    for (const second of fives) {
      const two = second & last ? null : hands.get(second)!
      if (!two || two.score < three.score) continue
      const first = everything - last - second
      const one = hands.get(first)!
      if (one.score < two.score) continue
      const chance = third + chanceOf(two, 1) + chanceOf(one, 0)
      if (chance > best.chance) best = { chance, sets: [first, second, last] }
    }
  }
  return arrangementOf(best.sets.flatMap(cardsOf))
}
