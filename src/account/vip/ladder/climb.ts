import { Tool } from '#core/tool'
import type { Rank } from './commands'

/** How far the player is on the way to the next rank; the first entry is the highest rank, which has none above it. */
export function climb(ranks: readonly Rank[], points: number) {
  const reached = ranks.findIndex(rank => points >= rank.VipPoint)
  const next = ranks[(reached < 0 ? ranks.length - 1 : reached) - 1]
  if (!next) return { text: Tool.formatNumber(points), share: 1 }
  return { text: `${points}/${Tool.formatNumber(next.VipPoint)}`, share: points / next.VipPoint }
}
