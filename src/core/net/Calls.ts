import { isolate } from '#engine/isolate'

/**
 * How a call to a game server ended.
 * taken: the server accepted it; some calls have a result. refused: the server said no.
 * cut: the connection was lost before the answer. silent: there is a connection, but no answer came in time. In both cases the
 * server may have accepted the call or not.
 */
export type CallEnd =
  | { readonly is: 'taken'; readonly result?: unknown }
  | { readonly is: 'refused'; readonly code: number }
  | { readonly is: 'cut' }
  | { readonly is: 'silent' }

export type OnCallEnd = (end: CallEnd) => void

/**
 * The code of a refusal that comes from an error inside the server: such errors have no code of their own. The server may
 * have carried out a part of the call, such as taking a stake.
 */
const serverFault = 0

/** True when it is not known whether the server has carried out the call. */
export const isInDoubt = (end: CallEnd) =>
  end.is === 'cut' || end.is === 'silent' || (end.is === 'refused' && end.code === serverFault)

/** The calls of one connection that have no answer yet. `onEnd` of each is called once. */
export class Calls {
  private readonly open = new Map<string, OnCallEnd>()

  add(id: string, onEnd: OnCallEnd) {
    this.open.set(id, onEnd)
  }

  has(id: string) {
    return this.open.has(id)
  }

  /** `result` is undefined when the server only confirms the call. */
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

  /** Drops all calls without calling their `onEnd`. */
  forget() {
    this.open.clear()
  }
}
