/*
 * Checks when `Countdown` accepts a new time, on a faked `Date` that moves only when told.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Countdown } from './Countdown'

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

// After 6 of 50 seconds 44 are left, so 45 is ignored and 43 is taken.
it.each([
  ['a larger value that comes late', 45, 44],
  ['a smaller value', 43, 43],
])('in the same phase, after %s', (_, told, shown) => {
  const countdown = new Countdown()
  countdown.set(50, 'bets')
  vi.advanceTimersByTime(6000)
  countdown.set(told, 'bets')
  expect(countdown.seconds).toBe(shown)
})

it('accepts any number for the next phase, and for a phase whose time is over', () => {
  const countdown = new Countdown()
  countdown.set(20, '7 bets')
  countdown.set(30, '7 result')
  expect(countdown.seconds).toBe(30)
  // Leaves 1 second, which counts as over, so the same phase may get 15.
  vi.advanceTimersByTime(29_000)
  countdown.set(15, '7 result')
  expect(countdown.seconds).toBe(15)
  vi.advanceTimersByTime(600_000)
  expect(countdown.seconds).toBe(0)
  countdown.set(90, '8 bets')
  expect(countdown.seconds).toBe(90)

  // The limit itself is already too long, so the countdown stays at 0.
  const dice = new Countdown(60)
  dice.set(60, 'bets')
  expect(dice.seconds).toBe(0)
})
