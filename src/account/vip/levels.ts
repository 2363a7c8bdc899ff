import type { NextVIP } from '#core/account'
import type { VIPLevel } from './commands'

const named = { from: 2, to: 15 }

/** Other numbers than these count as the first level. */
export const getVipRank = (level: number) => (level >= named.from && level <= named.to ? `VIP${level}` : 'VIP1')

/**
 * The portal sends the next level, and the player's own is the one before it. At the highest level it sends null or
 * that level itself.
 */
export function vipLevel(points: number, next: NextVIP | null): number {
  if (!next) return 1
  const level = points >= next.VP ? next.RankID : next.RankID - 1
  return level >= named.from && level <= named.to ? level : 1
}

export interface Standing {
  /** The player's level. */
  level: number
  /** The points that the next level needs. Null at the highest level. */
  goal: number | null
  /**
   * How many levels the player has passed, with the part of the present one: 2.5 is halfway from the third to the
   * fourth.
   */
  passed: number
}

/** The player's place among the levels. Null when there are not at least two. */
export function standingOf(levels: readonly VIPLevel[], points: number): Standing | null {
  if (levels.length < 2) return null
  const at = Math.max(
    levels.findLastIndex(level => points >= level.VipPoint),
    0,
  )
  const reached = levels[at]!
  const next = levels[at + 1]
  if (!next) return { level: reached.RankID, goal: null, passed: at }
  const share = (points - reached.VipPoint) / (next.VipPoint - reached.VipPoint)
  return { level: next.RankID - 1, goal: next.VipPoint, passed: at + Math.max(share, 0) }
}
