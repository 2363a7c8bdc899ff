import { designSize } from '#engine/fit'
import type { Node } from '#engine/node'

/** Whatever is so far from the middle stands beside the table. */
const beside = 480
/** On a wide window it moves out by so much at most. */
const farthest = 100

/**
 * On a narrow window, what stands beside a table covers its edge. Call the returned function with the width of the
 * window: it moves those of the nodes out as far as there is space.
 */
export function sidesOf(nodes: readonly Node[]) {
  const places = nodes.filter(({ x, pin }) => !pin && Math.abs(x) >= beside).map(node => ({ node, x: node.x }))
  return (width: number) => {
    const out = Math.min(Math.max((width - designSize.width) / 2, 0), farthest)
    for (const { node, x } of places) node.x = x + Math.sign(x) * out
  }
}
