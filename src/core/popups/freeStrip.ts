import { stage } from '#engine/stage'
import { keptClear } from './KeepClear'

/** A message takes this much of the window's upper edge. */
const height = 86
const gap = 12
const widest = 430
/** In less space a message could not be read. */
const narrowest = 240

/**
 * Where a message fits that would lie over something that must stay visible: at the left of it. `right` is measured
 * from the middle of the screen. Null when nothing is in its way.
 */
export function freeStrip(messageWidth: number): { right: number; width: number } | null {
  const { root } = stage
  const edges = [...keptClear]
    .map(node => ({ ...root.fromWorld(node.toWorld()), half: node.width / 2, above: node.height / 2 }))
    .filter(({ x, y, half, above }) => y + above > root.height / 2 - height && Math.abs(x) < half + messageWidth / 2)
    .map(({ x, half }) => x - half - gap)
  if (!edges.length) return null
  const right = Math.min(...edges)
  const width = Math.min(widest, right + root.width / 2 - gap)
  return width < narrowest ? null : { right, width }
}
