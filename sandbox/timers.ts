/** Everything timed in a sandbox ends with it. */
export class Timers {
  private readonly running = new Set<NodeJS.Timeout>()
  private readonly clocks: (() => void)[] = []
  private ended = false

  /** Gives the call that cancels it. */
  after(seconds: number, run: () => void): () => void {
    const timer = setTimeout(() => {
      this.running.delete(timer)
      run()
    }, seconds * 1000)
    return this.keep(timer)
  }

  every(seconds: number, run: () => void): () => void {
    return this.keep(setInterval(run, seconds * 1000))
  }

  /** Runs with each second that `pass` lets go by. */
  onSecond(run: () => void) {
    this.clocks.push(run)
  }

  pass(seconds: number) {
    for (let second = 0; second < seconds; second++) for (const run of this.clocks) run()
  }

  end() {
    this.ended = true
    for (const timer of this.running) clearTimeout(timer)
    this.running.clear()
  }

  private keep(timer: NodeJS.Timeout) {
    if (this.ended) clearTimeout(timer)
    else this.running.add(timer)
    return () => {
      clearTimeout(timer)
      this.running.delete(timer)
    }
  }
}
