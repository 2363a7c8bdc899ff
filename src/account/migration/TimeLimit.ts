import { Component } from '#engine/component'
import { now } from '#engine/wallclock'

/** Counts down to a time. It uses the clock, so it is right also in a hidden tab. */
export class TimeLimit extends Component {
  private endsAt = 0

  constructor(
    private readonly seconds: number,
    private readonly show: (secondsLeft: number) => void,
    private readonly end: () => void,
  ) {
    super()
  }

  stop() {
    this.endsAt = 0
  }

  protected override onEnable() {
    this.endsAt = now() + this.seconds * 1000
  }

  protected override update() {
    if (this.endsAt === 0) return
    const left = Math.max((this.endsAt - now()) / 1000, 0)
    this.show(left)
    if (left > 0) return
    this.stop()
    this.end()
  }
}
