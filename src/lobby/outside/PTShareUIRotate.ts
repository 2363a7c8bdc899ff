import { Component } from '#engine/component'

/** Turns its node while something is on its way. */
export class PTShareUIRotate extends Component {
  /** Degrees a second. */
  spd = -50

  protected override update(seconds: number) {
    this.node.angle = (this.node.angle + this.spd * seconds) % 360
  }
}
