import type { BonusGame, BonusStep } from '../results'
import type { BonusKind } from '../theme'
import { BonusPrizeId } from './BonusPrizeId'

interface BonusRules {
  /** This number, in place of that of a pick, asks the server to make the remaining picks. */
  readonly finish: number
  /** How many things there are to open. */
  readonly places: number
  /** True if the player opens a door at the end that multiplies his win. */
  readonly hasDoors: boolean
  /**
   * A pick counts this many seconds after the press, and until then the player can do nothing else. Without this value, it
   * counts as soon as the player sees its result.
   */
  readonly countsAfter?: number
  /** The final prize is shown this many seconds after the last pick has counted. */
  readonly afterLastPick: number
  /** This many seconds after the server has paid, the final prize is shown, or the doors if there are any. */
  readonly afterPay: number
}

const untilEmpty: BonusRules = {
  finish: 12,
  places: 12,
  hasDoors: true,
  // The last pick does not lead to the final prize, because the doors come first.
  afterLastPick: Number.POSITIVE_INFINITY,
  afterPay: 1.5,
}

export const bonusRules: Readonly<Record<BonusKind, BonusRules>> = {
  doors: untilEmpty,
  tiles: untilEmpty,
  keys: { finish: 20, places: 14, hasDoors: false, countsAfter: 1.51, afterLastPick: 3, afterPay: 2 },
  chests: { finish: 20, places: 14, hasDoors: false, afterLastPick: 2, afterPay: 3 },
}

/** The state of a bonus game after some picks. */
export interface Course {
  readonly won: number
  readonly multiplier: number
  /** How many picks are left. Null in games that do not show it. */
  readonly left: number | null
  readonly isOver: boolean
}

/** Keys are not counted. */
const prizesToFind = 10

export const isKey = (step: BonusStep | undefined) => step?.PrizeID === BonusPrizeId.P_KEY

/** False for prizes that lie in a chest on a second board. */
const isGivenAtOnce = (step: BonusStep) => isKey(step) || step.PrizeID === BonusPrizeId.P_X4

/** True if the player has to open a chest on a second board to get the prize of this pick. */
export const waitsInChest = (kind: BonusKind, step: BonusStep | undefined) =>
  kind === 'chests' && step !== undefined && !isGivenAtOnce(step)

/** The places that the player has opened, in order. */
export const openedOf = ({ Position }: BonusGame): readonly number[] => Position.split(',').filter(Boolean).map(Number)

export function courseOf(kind: BonusKind, { BonusData, Multiplier, TotalStep }: BonusGame, picked: number): Course {
  const steps = BonusData ?? []
  const done = steps.slice(0, picked)
  const won = done.reduce((sum, { PrizeValue }) => sum + PrizeValue, 0)
  const hasMore = steps.length > picked
  if (kind === 'doors' || kind === 'tiles') {
    const isOver = !hasMore || done.at(-1)?.PrizeValue === 0
    if (kind === 'doors') return { won, multiplier: 1, left: null, isOver }
    return { won, multiplier: done.at(-1)?.Multiplier ?? 1, left: bonusRules.tiles.places - picked, isOver }
  }
  const keys = done.filter(isKey).length
  const left = kind === 'keys' ? prizesToFind - (done.length - keys) : TotalStep - done.length
  return { won, multiplier: Multiplier * (1 + keys), left, isOver: !hasMore || left <= 0 }
}
