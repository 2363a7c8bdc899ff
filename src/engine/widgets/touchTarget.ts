import type { IHitArea } from 'pixi.js'
import type { Node } from '../node'
import { stage } from '../stage'

type Box = Node['box']

/** Smallest size that a finger can hit, in design units and in CSS pixels. Both must be reached. */
const smallest = { units: 72, points: 40 }

/** Smallest height of rows that lie directly below one another: their touch areas cannot grow over each other. */
export const fingerHeight = () => smallest.points / stage.scale

const holds = (box: Box, x: number, y: number) =>
  x >= box.x && x < box.x + box.width && y >= box.y && y < box.y + box.height

/**
 * The area in which a touch presses the node. A small node gets a larger area around it, but never over the drawing of
 * another button.
 */
export class TouchTarget implements IHitArea, Box {
  constructor(private readonly node: Node) {}

  get x() {
    return this.reach.x
  }
  get y() {
    return this.reach.y
  }
  get width() {
    return this.reach.width
  }
  get height() {
    return this.reach.height
  }

  contains(x: number, y: number) {
    const { node } = this
    if (holds(node.box, x, y)) return true
    if (!holds(this.reach, x, y)) return false
    const { x: left, y: top } = node.view
    const isNeighbour = (other: Node) => other !== node && other.active && other.view.hitArea instanceof TouchTarget
    return !node.parent?.children.some(
      other => isNeighbour(other) && holds(other.box, x + left - other.view.x, y + top - other.view.y),
    )
  }

  /** Calculated at each use, because the node or the window may have got another size. */
  private get reach(): Box {
    const { x, y, width, height } = this.node.box
    const least = Math.max(smallest.units, fingerHeight())
    const [moreX, moreY] = [Math.max(least - width, 0), Math.max(least - height, 0)]
    return { x: x - moreX / 2, y: y - moreY / 2, width: width + moreX, height: height + moreY }
  }
}
