import type { NextVIP } from '#core/account'
import type { VIPLevel } from './commands'

const named = { from: 2, to: 15 }

/** Numbers without a name of their own count as the first level. */
export const getVipRank = (level: number) => (level >= named.from && level <= named.to ? `VIP${level}` : 'VIP1')

/** The portal tells the level that comes next. At the top none does, or the top itself, whose points the player has. */
export function vipLevel(points: number, next: NextVIP | null): number {
  if (!next) return 1
  const level = points >= next.VP ? next.RankID : next.RankID - 1
  return level >= named.from && level <= named.to ? level : 1
}

export interface Standing {
  /** The level that the player has. */
  level: number
  /** Points that the next one takes; none at the top. */
  goal: number | null
  /** Levels passed above the base, with the share of the way to the next: 2.5 is halfway from the third to the fourth. */
  passed: number
}

/** Where the player stands among the levels; none when there are none to reach. */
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
