import { Component } from '#engine/component'

/** Shows steps one after another, each for its seconds. */
export class StepPlayer<Step extends { seconds?: number }> extends Component {
  private steps: readonly Step[] = []

  constructor(private readonly show: (step: Step) => void) {
    super()
  }

  /** In place of what was being shown. */
  play(steps: readonly Step[]) {
    this.cancelTimers()
    this.steps = steps
    this.goOn()
  }

  /** The player has seen enough of this step. */
  hurry() {
    this.cancelTimers()
    this.goOn()
  }

  /** Nothing of the rest happens. */
  stop() {
    this.cancelTimers()
    this.steps = []
  }

  private goOn() {
    while (this.steps.length > 0) {
      const [step, ...rest] = this.steps
      this.steps = rest
      this.show(step!)
      // What was shown may have begun another round.
      if (this.steps !== rest) return
      if (step!.seconds) return void this.after(step!.seconds, () => this.goOn())
    }
  }
}
