/** The results that the operator has chosen. Each game has its own queue. */
export class Results {
  private readonly queues = new Map<string, unknown[]>()

  force(game: string, result: unknown) {
    this.queues.set(game, [...(this.queues.get(game) ?? []), result])
  }

  /**
   * Returns the next chosen result. If there is none, the game draws one. `understands` tells whether the game accepts
   * the value.
   */
  next<T>(game: string, draw: () => T, understands: (forced: unknown) => forced is T): T {
    const queue = this.queues.get(game) ?? []
    while (queue.length > 0) {
      const forced = queue.shift()
      if (understands(forced)) return forced
      console.warn(`${game}: forced result not understood`, forced)
    }
    return draw()
  }

  list(): Record<string, unknown[]> {
    return Object.fromEntries([...this.queues].filter(([, queue]) => queue.length > 0))
  }
}
