import { Tool } from '#core/tool'
import type { Rank } from './commands'

/** How near the player is to the next rank. The first entry is the highest rank. */
export function climb(ranks: readonly Rank[], points: number) {
  const reached = ranks.findIndex(rank => points >= rank.VipPoint)
  const next = ranks[(reached < 0 ? ranks.length - 1 : reached) - 1]
  if (!next) return { text: Tool.formatNumber(points), share: 1 }
  return { text: `${points}/${Tool.formatNumber(next.VipPoint)}`, share: points / next.VipPoint }
}
