import type { BonusGame, BonusStep } from '../results'
import type { BonusKind } from '../theme'
import { BonusPrizeId } from './BonusPrizeId'

interface BonusRules {
  /** Sent in place of a pick, it lets the server play the rest. */
  readonly finish: number
  readonly places: number
  /** One more choice at the end: how many times all of it counts. */
  readonly hasDoors: boolean
  /** Seconds until the result shows: after the last pick was seen, and after the server has paid. */
  readonly afterLastPick: number
  readonly afterPay: number
}

const untilEmpty: BonusRules = {
  finish: 12,
  places: 12,
  hasDoors: true,
  // The doors come when the server has paid.
  afterLastPick: Number.POSITIVE_INFINITY,
  afterPay: 1.5,
}

export const bonusRules: Readonly<Record<BonusKind, BonusRules>> = {
  doors: untilEmpty,
  tiles: untilEmpty,
  keys: { finish: 20, places: 14, hasDoors: false, afterLastPick: 3, afterPay: 2 },
  chests: { finish: 20, places: 14, hasDoors: false, afterLastPick: 2, afterPay: 3 },
}

/** How a bonus game stands after some picks. */
export interface Course {
  readonly won: number
  readonly multiplier: number
  /** Picks left, where the player is told of them. */
  readonly left: number | null
  readonly isOver: boolean
}

/** Keys don't count among them. */
const prizesToFind = 10

export const isKey = (step: BonusStep | undefined) => step?.PrizeID === BonusPrizeId.P_KEY

/** Keys and these are given at once; every other prize waits in a chest. */
const isGivenAtOnce = (step: BonusStep) => isKey(step) || step.PrizeID === BonusPrizeId.P_X4

/** The prize of this pick lies in one of the chests on another board, and the player opens one to get it. */
export const waitsInChest = (kind: BonusKind, step: BonusStep | undefined) =>
  kind === 'chests' && step !== undefined && !isGivenAtOnce(step)

/** The places that were opened before the player came back, in order. */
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
