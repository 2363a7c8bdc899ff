import { Component } from '#engine/component'

/** Shows steps one after another. Each stays for its own number of seconds. */
export class StepPlayer<Step extends { seconds?: number }> extends Component {
  private steps: readonly Step[] = []

  constructor(private readonly show: (step: Step) => void) {
    super()
  }

  /** Starts these steps and drops the old ones. */
  play(steps: readonly Step[]) {
    this.cancelTimers()
    this.steps = steps
    this.showNext()
  }

  /** Ends this step early and shows the next one. */
  skip() {
    this.cancelTimers()
    this.showNext()
  }

  /** Drops all steps that have not been shown. */
  stop() {
    this.cancelTimers()
    this.steps = []
  }

  private showNext() {
    while (this.steps.length > 0) {
      const [step, ...rest] = this.steps
      this.steps = rest
      this.show(step!)
      // `show` may have started other steps.
      if (this.steps !== rest) return
      if (step!.seconds) return void this.after(step!.seconds, () => this.showNext())
    }
  }
}
