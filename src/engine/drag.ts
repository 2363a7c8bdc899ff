import { Component } from './component'
import { stage } from './stage'
import { claimTouch, onTouch } from './touch'

/**
 * The player can move its node with a finger, but not off the screen. If such nodes lie in each other, only the
 * innermost moves.
 */
export class Drag extends Component {
  onStart: () => void = () => {}
  onMove: () => void = () => {}
  onEnd: () => void = () => {}
  /** Where the node was before this drag. */
  protected readonly rest = { x: 0, y: 0 }
  private dragging = false
  private way = 0

  /** If the finger moves less than `slack`, it is a press, or it scrolls a list in the node. */
  constructor(private readonly slack = 16) {
    super()
  }

  /** Stops the drag. It works again with the next touch. */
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
          // After a drag the node stays where it is and no longer follows an edge.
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
    this.listenTo(stage.resized, inside)
  }

  /** At least half of the node stays on the screen, so that the player can drag it back. */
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
