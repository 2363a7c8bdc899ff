import type { NextVIP } from '#core/account'

const highest = 15

/** The portal tells the level that comes next. At the top none does, or the top itself, whose points the player has. */
export function vipLevel(points: number, next: NextVIP | null): number {
  if (!next) return 1
  const level = points >= next.VP ? next.RankID : next.RankID - 1
  return level >= 1 && level <= highest ? level : 1
}
