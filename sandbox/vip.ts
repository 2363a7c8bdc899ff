import type { NextVIP } from '#core/account'

export interface Level {
  RankID: number
  VipPoint: number
  RefundAmount: number
}

const points = [
  0, 100, 500, 1_000, 2_500, 5_000, 10_000, 20_000, 40_000, 80_000, 150_000, 300_000, 500_000, 800_000, 1_200_000,
]

/** All levels from the lowest on, with the points that they need and their rewards. */
export const levels: readonly Level[] = points.map((VipPoint, at) => ({
  RankID: at + 1,
  VipPoint,
  RefundAmount: VipPoint * 200,
}))

export function levelOf(vp: number): Level {
  return levels.findLast(({ VipPoint }) => vp >= VipPoint) ?? levels[0]!
}

export const rankName = (rank: number) => `VIP${rank}`

/** The level as it stands in the player's record. */
export function rankOf(vp: number) {
  const { RankID } = levelOf(vp)
  return { RankID, RankName: rankName(RankID) }
}

/** The level after the player's own. At the highest level it is that level itself. */
export function nextLevel(vp: number): NextVIP {
  const { RankID, VipPoint } = levels[levelOf(vp).RankID] ?? levels.at(-1)!
  return { RankID, VP: VipPoint }
}
