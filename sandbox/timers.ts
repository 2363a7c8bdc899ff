/** All timers of a sandbox. They end when it stops. */
export class Timers {
  private readonly running = new Set<NodeJS.Timeout>()
  private readonly clocks: (() => void)[] = []
  private ended = false

  /** Returns a function that cancels the timer. */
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

  /** Adds a function that `pass` calls for each second. */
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
