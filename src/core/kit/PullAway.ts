import { Drag } from '#engine/drag'

/** How far the player must pull, sideways or up and down. */
const farEnough = 220

/** Makes its node a cover that the player can pull away, such as the bowl over the dice. */
export class PullAway extends Drag {
  private readonly home = { x: 0, y: 0 }

  constructor(private readonly reveal: () => void) {
    super(2)
    this.onMove = () => this.look()
  }

  /** Puts the cover back to its place. */
  cover() {
    this.disableTouch()
    Object.assign(this.node, this.home)
    this.node.active = true
  }

  protected override onLoad() {
    super.onLoad()
    this.home.x = this.node.x
    this.home.y = this.node.y
  }

  private look() {
    const { node, rest } = this
    if (Math.abs(node.x - rest.x) <= farEnough && Math.abs(node.y - rest.y) <= farEnough) return
    this.disableTouch()
    node.active = false
    this.reveal()
  }
}
