import { KeepClear } from '#core/popups/KeepClear'
import { Component } from '#engine/component'
import { designSize } from '#engine/fit'
import { Node } from '#engine/node'

/** How much wider the window is than the design, at each side. */
const spareOf = (width: number) => Math.max((width - designSize.width) / 2, 0)

/** Whatever is at least this far from the middle stands beside the table. */
const beside = 480
/** On a wide window it moves out, but not farther than this. */
const farthest = 100

/**
 * On a narrow window, what stands beside a table covers its edge. Call the returned function with the width of the
 * window: it moves those of the nodes out as far as there is space.
 */
export function sidesOf(nodes: readonly Node[]) {
  const places = nodes.filter(({ x, pin }) => !pin && Math.abs(x) >= beside).map(node => ({ node, x: node.x }))
  return (width: number) => {
    const out = Math.min(spareOf(width), farthest)
    for (const { node, x } of places) node.x = x + Math.sign(x) * out
  }
}

class Aside extends Component {
  constructor(
    private readonly sign: Node,
    private readonly most: number,
  ) {
    super()
  }

  override onResize(width: number) {
    this.sign.x = -Math.max(this.most - spareOf(width), 0)
  }
}

/**
 * Holds a sign at the upper edge, `top` below it. On a narrow window it stands left of the middle, because the buttons at
 * the right need the space: `aside` is the distance in the narrowest one. Messages do not cover it.
 */
export function topSign(sign: Node, { top, aside }: { top: number; aside: number }) {
  sign.attach(new KeepClear())
  const edge = new Node({ height: sign.height, children: [sign] })
  edge.attach(new Aside(sign, aside))
  edge.pin = { left: 0, right: 0, top }
  return edge
}
