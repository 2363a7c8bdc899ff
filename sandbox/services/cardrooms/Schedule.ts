/** Calls functions after a number of seconds at a table. */
export class Schedule {
  private plans: { left: number; run: () => void }[] = []

  after(seconds: number, run: () => void) {
    this.plans.push({ left: seconds, run })
  }

  /** Cancels everything that is planned. */
  clear() {
    this.plans = []
  }

  tick() {
    for (const plan of [...this.plans]) {
      plan.left--
      // A function before this one may have cancelled the others.
      if (plan.left > 0 || !this.plans.includes(plan)) continue
      this.plans.splice(this.plans.indexOf(plan), 1)
      plan.run()
    }
  }
}
