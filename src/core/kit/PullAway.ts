import { Drag } from '#engine/drag'

/** Along either axis, within one pull. */
const farEnough = 220

/** Makes its node a cover that the player pulls off what lies below, such as the bowl over the dice. */
export class PullAway extends Drag {
  private readonly home = { x: 0, y: 0 }

  constructor(private readonly reveal: () => void) {
    super(2)
    this.onMove = () => this.look()
  }

  /** Lies over its place again. */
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
