import type { CarrotUserInfo, CarrotUserStage, TreasureJumpResult } from './records'

export const treasureCount = 12
const legLength = 4

/** The fourth treasure of each leg is golden, and guarded by a boss. */
export const isGolden = (treasure: number) => treasure % legLength === 0

/** Treasures run from 1 to 12; the server tells the end by any other number. */
export const isTreasure = (treasure: number) => treasure >= 1 && treasure <= treasureCount

/** The leg of a treasure: 0, 1 or 2. After the last one the third leg stays in view. */
export function legOf(treasure: number) {
  if (!isTreasure(treasure)) return treasureCount / legLength - 1
  return Math.ceil(treasure / legLength) - 1
}

export type Chest = 'closed' | 'open' | 'golden'

export interface Leg {
  /** Steps to each treasure of the leg, and where it stands on the bar, from 0 to 1. */
  chests: readonly { look: Chest; tile: number; share: number }[]
  /** How far the bunny has come, from 0 to 1. */
  share: number
}

const shareOf = (part: number, whole: number) => (whole > 0 ? Math.min(Math.max(part / whole, 0), 1) : 0)

/** The leg that the player walks, with so many steps behind them. */
export function getLeg(stages: readonly CarrotUserStage[], treasure: number, currentTile: number): Leg {
  const first = legOf(treasure) * legLength
  const tiles = Array.from({ length: legLength }, (_, i) => stages[first + i]?.Tile ?? 0)
  const whole = tiles.at(-1)!
  const taken = isTreasure(treasure) ? treasure - 1 - first : legLength
  return {
    chests: tiles.map((tile, i) => ({
      look: i < taken ? 'open' : i === legLength - 1 ? 'golden' : 'closed',
      tile,
      share: i === legLength - 1 ? 1 : shareOf(tile, whole),
    })),
    share: shareOf(currentTile, whole),
  }
}

export const healthOf = (blood: number, initial: number) => shareOf(blood, initial)

/** What the player stands before: the open road, a gift to choose, a boss, a chest, or the end. */
export type Place = 'road' | 'gift' | 'boss' | 'chest' | 'over'

const guardOf = (blood: number): Place => (blood < 0 ? 'gift' : blood > 0 ? 'boss' : 'chest')

export function placeOf({ TreasureID, StatusTreasure, BloodMonster }: CarrotUserInfo): Place {
  if (!isTreasure(TreasureID)) return 'over'
  return String(StatusTreasure) === '1' ? guardOf(BloodMonster) : 'road'
}

/** Where a jump has led. */
export function arrivalOf({ HasTreasure, BloodMonster, TreasureID }: TreasureJumpResult): Place {
  if (HasTreasure) return guardOf(BloodMonster)
  return isTreasure(TreasureID) ? 'road' : 'over'
}
