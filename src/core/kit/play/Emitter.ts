import { isolate } from '#engine/isolate'

type Listener = (...told: never[]) => void

/** Tells the views of a game what happens. `Events` lists each event with its arguments. */
export class Emitter<Events extends { [Name in keyof Events]: readonly unknown[] }> {
  private readonly listeners = new Map<keyof Events, Set<Listener>>()

  /** Returns a function that stops listening. */
  on<Name extends keyof Events>(name: Name, run: (...told: Events[Name]) => void) {
    const known = this.listeners.get(name) ?? new Set()
    this.listeners.set(name, known.add(run as unknown as Listener))
    return () => void known.delete(run as unknown as Listener)
  }

  protected emit<Name extends keyof Events>(name: Name, ...told: Events[Name]) {
    for (const run of [...(this.listeners.get(name) ?? [])]) isolate(() => run(...(told as unknown as never[])))
  }

  protected forgetListeners() {
    this.listeners.clear()
  }
}
