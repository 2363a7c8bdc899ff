import { Component } from '#engine/component'

/** Turns its node, for example while something is loading. */
export class PTShareUIRotate extends Component {
  /** Degrees per second. */
  spd = -50

  protected override update(seconds: number) {
    this.node.angle = (this.node.angle + this.spd * seconds) % 360
  }
}
