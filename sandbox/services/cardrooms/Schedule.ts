/** What happens at a table after so many of its seconds. */
export class Schedule {
  private plans: { left: number; run: () => void }[] = []

  after(seconds: number, run: () => void) {
    this.plans.push({ left: seconds, run })
  }

  /** Whatever is still to come won't. */
  clear() {
    this.plans = []
  }

  tick() {
    for (const plan of [...this.plans]) {
      plan.left--
      // An earlier one may have cleared the others.
      if (plan.left > 0 || !this.plans.includes(plan)) continue
      this.plans.splice(this.plans.indexOf(plan), 1)
      plan.run()
    }
  }
}
