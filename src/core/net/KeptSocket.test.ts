/*
 * Drives a `KeptSocket` through a fake socket and fake timers, and records each handler call in
 * `told`, so the tests compare the order of events without real waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { SocketHandlers } from '#engine/device/socket'
import { KeptSocket } from './KeptSocket'

let told: string[]
let line: SocketHandlers
let kept: KeptSocket<string>

beforeEach(() => {
  vi.useFakeTimers()
  told = []
  const tell = (what: string) => () => void told.push(what)
  kept = new KeptSocket({
    onOpen: tell('open'),
    onMessage: tell('message'),
    onError: tell('error'),
    onClose: tell('close'),
    ping: tell('ping'),
    pingTime: 1000,
  })
  kept.open(handlers => {
    line = handlers
    return { isOpen: true, send: () => true, close: tell('given up') }
  })
})
afterEach(() => {
  vi.useRealTimers()
})

test('a connection that does not answer any more is given up, and one that answers late is kept', () => {
  line.onOpen()
  vi.advanceTimersByTime(2900)
  expect(told).toEqual(['open', 'ping', 'ping'])
  // Opening counts as the first unanswered ping, so the check at 3000 would drop the socket.
  // Resetting to 0 at 2900 lets the checks at 3000, 4000 and 5000 ping again; the one at 6000
  // drops it.
  kept.answered()
  vi.advanceTimersByTime(3000)
  expect(told).not.toContain('close')
  vi.advanceTimersByTime(60_000)
  expect(told.slice(-3)).toEqual(['given up', 'error', 'close'])
})

test('a connection that does not open is given up, unless it was closed before', () => {
  vi.advanceTimersByTime(15_000)
  expect(told).toEqual(['given up', 'error', 'close'])
  kept.open(handlers => {
    line = handlers
    return { isOpen: false, send: () => false, close: () => {} }
  })
  kept.close()
  // Far beyond the opening limit: `close` must have cancelled that timer, or `error` and `close`
  // would be added.
  vi.advanceTimersByTime(60_000)
  expect(told).toHaveLength(3)
})
