import { Calls } from '#core/net/Calls'
import type { Hub } from '#core/net/Hub'
import type { GameCalls } from './GameLine'

/** A line without a server, for tests and the stage page: it keeps what is sent, and the caller answers. */
export function sampleLine() {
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
  const line: GameCalls = {
    call(send, onEnd = () => {}) {
      const id = String(sent.length)
      if (!send(hub)) return null
      calls.add(id, onEnd)
      return id
    },
    insist: (send, onTaken, onGivenUp) =>
      void line.call(send, ({ is }) => {
        if (is === 'taken') onTaken?.()
        if (is === 'refused') onGivenUp?.()
      }),
    expect: () => {},
  }
  return {
    ...line,
    /** Name and arguments of each call, in order. */
    sent,
    /** Answers a call by its number in `sent`; a negative result refuses it. */
    answer: (call: number, result?: unknown) => calls.answer(String(call), result),
    cut: () => calls.cut(),
  }
}
