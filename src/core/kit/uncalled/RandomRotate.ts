import { Component } from '#engine/component'

const most = 5

/** Turns its node a little, by a random angle, each time it appears. */
export class RandomRotate extends Component {
  protected override onLoad() {
    this.node.angle = Math.floor(Math.random() * (2 * most + 1)) - most
  }
}
