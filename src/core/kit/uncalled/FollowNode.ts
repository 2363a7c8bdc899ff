import { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** Moves its node together with another one, always at the same distance. */
export class FollowNode extends Component {
  private last = { x: 0, y: 0 }

  constructor(private readonly target: Node) {
    super()
  }

  protected override onLoad() {
    this.last = { x: this.target.x, y: this.target.y }
  }

  protected override update() {
    const { x, y } = this.target
    this.node.x += x - this.last.x
    this.node.y += y - this.last.y
    this.last = { x, y }
  }
}
