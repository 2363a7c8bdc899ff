import { MB_SORT_CHI, MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'
import type { Arrangement } from './arrangement'

/**
 * A player in one step of the comparison. In the steps 1 to 3 the three lines are compared. Step 4 is for players who
 * have won or lost all three.
 */
export interface Entry {
  step: 1 | 2 | 3 | 4
  id: number
  /** In stakes. */
  won: number
  shown: Type
}

/** Strong lines have their own names and win more than one stake. */
const strong: readonly Partial<Record<Type, readonly [Type, stakes: number]>>[] = [
  {
    [Type.TU_QUY]: [Type.TU_QUY_CHI_DAU, 4],
    [Type.THUNG_PHA_SANH]: [Type.THUNG_PHA_SANH_CHI_DAU, 5],
    [Type.THUNG_PHA_SANH_LON]: [Type.THUNG_PHA_SANH_CHI_DAU, 5],
  },
  {
    [Type.CU_LU]: [Type.CU_LU_CHI_GIUA, 2],
    [Type.TU_QUY]: [Type.TU_QUY_CHI_GIUA, 8],
    [Type.THUNG_PHA_SANH]: [Type.THUNG_PHA_SANH_CHI_GIUA, 10],
    [Type.THUNG_PHA_SANH_LON]: [Type.THUNG_PHA_SANH_CHI_GIUA, 10],
  },
  { [Type.SAM_CO]: [Type.SAM_CHI_CUOI, 3] },
]

/** How many stakes everybody pays to a hand that wins at once. */
const instantWins: Partial<Record<Type, number>> = {
  [Type.BA_SANH]: 6,
  [Type.BA_THUNG]: 6,
  [Type.LUC_PHE_BON]: 6,
  [Type.NAM_DOI_MOT_SAM]: 8,
  [Type.DONG_HOA]: 10,
  [Type.SANH_RONG]: 12,
  [Type.RONG_CUON]: 24,
}
const misarranged = 6

type Player = readonly [id: number, Arrangement]

/** How many stakes `a` wins from `b` in each line. */
const duel = (a: Arrangement, b: Arrangement) =>
  a.lines.map((line, at) => {
    const other = b.lines[at]!
    if (line.score === other.score) return 0
    const winner = line.score > other.score ? line : other
    const stakes = strong[at]![winner.type]?.[1] ?? 1
    return winner === line ? stakes : -stakes
  })

const sum = (values: readonly number[]) => values.reduce((all, value) => all + value, 0)

/** Compares all hands. `won` is in stakes, and its sum is 0. */
export function compare(players: readonly Player[]): { entries: Entry[]; won: Map<number, number> } {
  const won = new Map(players.map(([id]) => [id, 0]))
  const pay = (to: number, from: number, stakes: number) => {
    won.set(to, won.get(to)! + stakes)
    won.set(from, won.get(from)! - stakes)
  }
  const instant = (hand: Arrangement) => (hand.state === MB_SORT_CHI.TOI_TRANG ? hand.special : 0)
  for (const [id, hand] of players)
    for (const [other, against] of players) {
      if (instant(hand) > instant(against)) pay(id, other, instantWins[hand.special]!)
      else if (against.state === MB_SORT_CHI.BINH_LUNG && hand.state === MB_SORT_CHI.NORMAL) pay(id, other, misarranged)
    }

  const fair = players.filter(([, { state }]) => state === MB_SORT_CHI.NORMAL)
  if (fair.length < 2) return { entries: [], won }
  const entries: Entry[] = []
  const sweeps: Entry[] = []
  for (const [id, hand] of fair) {
    const duels = fair.filter(([other]) => other !== id).map(([, against]) => duel(hand, against))
    hand.lines.forEach(({ type }, at) => {
      const shown = strong[at]![type]?.[0] ?? type
      entries.push({ step: (at + 1) as 1, id, won: sum(duels.map(lines => lines[at]!)), shown })
    })
    // A player who wins or loses all three lines gets or pays the double.
    const twice = duels.filter(lines => lines.every(line => line > 0) || lines.every(line => line < 0)).map(sum)
    const shown = sum(twice) > 0 ? Type.LAM_SAP : sum(twice) < 0 ? Type.SAP_BA_CHI : Type.NORMAL
    sweeps.push({ step: 4, id, won: sum(twice), shown })
    won.set(id, won.get(id)! + sum(duels.flat()) + sum(twice))
  }
  const anySweep = sweeps.some(({ shown }) => shown !== Type.NORMAL)
  return { entries: anySweep ? [...entries, ...sweeps] : entries, won }
}
