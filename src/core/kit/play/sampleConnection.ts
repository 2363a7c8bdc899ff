import { Calls } from '#core/net/Calls'
import type { Hub } from '#core/net/Hub'
import type { GameCalls } from './GameConnection'

/** A connection without a server, for tests and the stage page. It records each call, and the test gives the answers. */
export function sampleConnection() {
  const sent: unknown[][] = []
  const calls = new Calls()
  const hub = new Proxy({} as Hub, {
    get:
      (_, name) =>
      (...args: unknown[]) => {
        sent.push([name, ...args])
        return true
      },
  })
  const connection: GameCalls = {
    call(send, onEnd = () => {}) {
      const id = String(sent.length)
      if (!send(hub)) return null
      calls.add(id, onEnd)
      return id
    },
    insist(send, onTaken, onGivenUp) {
      connection.call(send, ({ is }) => {
        if (is === 'taken') onTaken?.()
        if (is === 'refused') onGivenUp?.()
      })
      return () => onTaken?.()
    },
    expect: () => {},
  }
  return {
    ...connection,
    /** Name and arguments of each call, in order. */
    sent,
    /** Answers a call. `call` is its index in `sent`. A negative result refuses the call. */
    answer: (call: number, result?: unknown) => calls.answer(String(call), result),
    /** The server has an error of its own while it handles this call. */
    fail: (call: number) => calls.answer(String(call), undefined, 'error'),
    /** The server does not answer this call in time. */
    giveUp: (call: number) => calls.end(String(call), { is: 'silent' }),
    cut: () => calls.cut(),
  }
}
