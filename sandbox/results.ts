/** Results that the operator wants to see next, a queue for each game. */
export class Results {
  private readonly queues = new Map<string, unknown[]>()

  force(game: string, result: unknown) {
    this.queues.set(game, [...(this.queues.get(game) ?? []), result])
  }

  /** The next forced result, or the one that the game draws itself. The game says what it understands. */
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
