import { refuse } from './refusal'

interface Game {
  understands(result: unknown): boolean
  /** The chosen results that have not been used yet. */
  readonly queue: unknown[]
}

/** The results that the operator has chosen. Each game has its own queue. */
export class Results {
  private readonly games = new Map<string, Game>()

  /**
   * Each game calls this once. `understands` tells whether it accepts a value. The returned function gives the next
   * chosen result, or undefined when the game must draw one itself.
   */
  of<T>(names: string | readonly string[], understands: (result: unknown) => result is T) {
    const queue: T[] = []
    for (const name of [names].flat()) this.games.set(name, { understands, queue })
    return () => queue.shift()
  }

  force(name: string, result: unknown) {
    const game =
      this.games.get(name) ?? refuse(-1, `No game "${name}". There are: ${[...this.games.keys()].join(', ')}`)
    if (!game.understands(result)) refuse(-1, `"${name}" has no result ${JSON.stringify(result)}`)
    game.queue.push(result)
  }

  list(): Record<string, unknown[]> {
    return Object.fromEntries([...this.games].flatMap(([name, { queue }]) => (queue.length > 0 ? [[name, queue]] : [])))
  }
}
