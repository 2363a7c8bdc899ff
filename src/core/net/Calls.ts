import { isolate } from '#engine/isolate'

/**
 * How a call to a game server ended.
 * taken: the server has it; some calls have a result. refused: the server said no. cut: the line went first, and nobody
 * knows what became of the call. silent: the line stands, and no answer came in time.
 */
export type CallEnd =
  | { readonly is: 'taken'; readonly result?: unknown }
  | { readonly is: 'refused'; readonly code: number }
  | { readonly is: 'cut' }
  | { readonly is: 'silent' }

export type OnCallEnd = (end: CallEnd) => void

/** A fault inside the server has no code, and no other place tells the player of it. */
const serverFault = 0

/** The calls of one connection that have no answer yet. Each hears once how it ended. */
export class Calls {
  private readonly open = new Map<string, OnCallEnd>()

  add(id: string, onEnd: OnCallEnd) {
    this.open.set(id, onEnd)
  }

  has(id: string) {
    return this.open.has(id)
  }

  /** A receipt has no result. */
  answer(id: string, result?: unknown, fault?: unknown) {
    if (fault !== undefined) this.end(id, { is: 'refused', code: serverFault })
    else if (typeof result === 'number' && result < 0) this.end(id, { is: 'refused', code: result })
    else this.end(id, { is: 'taken', result })
  }

  end(id: string, how: CallEnd) {
    const onEnd = this.open.get(id)
    this.open.delete(id)
    if (onEnd) isolate(() => onEnd(how))
  }

  cut() {
    const ids = [...this.open.keys()]
    for (const id of ids) this.end(id, { is: 'cut' })
  }

  /** Nobody is left who wants to hear. */
  forget() {
    this.open.clear()
  }
}
