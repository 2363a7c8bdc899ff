import { Component } from '#engine/component'

const most = 5

/** Hangs its node a little askew, each time anew. */
export class RandomRotate extends Component {
  protected override onLoad() {
    this.node.angle = Math.floor(Math.random() * (2 * most + 1)) - most
  }
}
