import { Component } from './component'
import { stage } from './stage'
import { claimTouch, onTouch } from './touch'

/** Moves its node with the finger, but never off the screen. Of nested ones only the innermost moves. */
export class Drag extends Component {
  onStart: () => void = () => {}
  onMove: () => void = () => {}
  onEnd: () => void = () => {}
  /** Where the node lay before this drag. */
  protected readonly rest = { x: 0, y: 0 }
  private dragging = false
  private way = 0

  /** Before a way of `slack` the touch is still a press, or the scrolling of a list within. */
  constructor(private readonly slack = 16) {
    super()
  }

  /** Ends the movement until the next touch. */
  disableTouch() {
    this.dragging = false
  }

  protected override onLoad() {
    const end = () => {
      if (!this.dragging) return
      this.dragging = false
      this.onEnd()
    }
    this.addCleanup(
      onTouch(this.node, {
        start: () => {
          this.dragging = true
          this.way = 0
          this.rest.x = this.node.x
          this.rest.y = this.node.y
          this.onStart()
        },
        move: (dx, dy) => {
          this.way += Math.hypot(dx, dy)
          if (!this.dragging || this.way < this.slack || !claimTouch(this.node)) return
          // From now on it lies where the finger leaves it, not at an edge.
          this.node.pin = null
          this.node.x += dx
          this.node.y += dy
          this.stayInside()
          this.onMove()
        },
        end,
        cancel: end,
      }),
    )
    const inside = () => this.stayInside()
    stage.resized.add(inside)
    this.addCleanup(() => stage.resized.delete(inside))
  }

  /** Half of it stays on the screen, so that it can be caught again. */
  private stayInside() {
    const { node } = this
    const { root } = stage
    const { x, y } = root.fromWorld(node.toWorld())
    const [right, top] = [root.width / 2, root.height / 2]
    const inside = { x: Math.max(-right, Math.min(x, right)), y: Math.max(-top, Math.min(y, top)) }
    if (!node.parent || (inside.x === x && inside.y === y)) return
    Object.assign(node, node.parent.fromWorld(root.toWorld(inside)))
  }
}
