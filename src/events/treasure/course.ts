import type { CarrotUserInfo, CarrotUserStage, TreasureJumpResult } from './records'

export const treasureCount = 12
const legLength = 4

/** The road has three parts with four treasures each. The last one is golden, and a boss guards it. */
export const isGolden = (treasure: number) => treasure % legLength === 0

/** The treasures have the numbers 1 to 12. Any other number means that the hunt is over. */
export const isTreasure = (treasure: number) => treasure >= 1 && treasure <= treasureCount

/** The part of the road with this treasure: 0, 1 or 2. After the end of the hunt it is 2. */
export function legOf(treasure: number) {
  if (!isTreasure(treasure)) return treasureCount / legLength - 1
  return Math.ceil(treasure / legLength) - 1
}

export type Chest = 'closed' | 'open' | 'golden'

export interface Leg {
  /**
   * The treasures of this part. `tile` is the number of steps to each, and `share` its place on the progress bar from 0
   * to 1.
   */
  chests: readonly { look: Chest; tile: number; share: number }[]
  /** How far the bunny has come, from 0 to 1. */
  share: number
}

const shareOf = (part: number, whole: number) => (whole > 0 ? Math.min(Math.max(part / whole, 0), 1) : 0)

/** The part of the road where the player is. `currentTile` is the number of steps that he has made there. */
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
    share: isTreasure(treasure) ? shareOf(currentTile, whole) : 1,
  }
}

export const healthOf = (blood: number, initial: number) => shareOf(blood, initial)

/** Where the player is: on the road, at a gift that he must choose, at a boss, at a chest, or at the end. */
export type Place = 'road' | 'gift' | 'boss' | 'chest' | 'over'

const guardOf = (blood: number): Place => (blood < 0 ? 'gift' : blood > 0 ? 'boss' : 'chest')

export function placeOf({ TreasureID, StatusTreasure, BloodMonster }: CarrotUserInfo): Place {
  if (!isTreasure(TreasureID)) return 'over'
  return String(StatusTreasure) === '1' ? guardOf(BloodMonster) : 'road'
}

/** The place where a spin has ended. */
export function arrivalOf({ HasTreasure, BloodMonster, TreasureID }: TreasureJumpResult): Place {
  if (HasTreasure) return guardOf(BloodMonster)
  return isTreasure(TreasureID) ? 'road' : 'over'
}
