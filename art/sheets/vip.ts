/*
 * Draws the VIP pages: a badge for each level, the stage, tiles, road and rewards.
 */
import type { Sheet } from '../sheet'
import { vipBadge, vipCards, vipLoan, vipPrize, vipRoad, vipStage, vipTiles } from '../things/vip'

/**
 * Levels count from 1, so the badges run from `vip-1` to `vip-15`.
 */
const levels = 15

export const sheet: Sheet = {
  scale: 2,
  quality: 86,
  drawings: {
    ...Object.fromEntries(Array.from({ length: levels }, (_, i) => [`vip-${i + 1}`, vipBadge(i + 1)])),
    'vip-stage': vipStage,
    ...vipTiles,
    'vip-road': vipRoad(false),
    'vip-road-done': vipRoad(true),
    'vip-cards': vipCards,
    'vip-prize': vipPrize,
    'vip-loan': vipLoan,
  },
}
