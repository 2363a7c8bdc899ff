/*
 * Feeds `ServerClock` with made-up pings whose server time is taken halfway, so the right estimate
 * is known exactly.
 */
import { expect, test } from 'vitest'
import { ServerClock } from './ServerClock'

/** A ping that was sent at this time, to a server whose clock is 1000 ms behind. */
const exchange = (clock: ServerClock, sent: number, ping: number, behind = 1000) =>
  clock.take(sent, sent + ping, sent + ping / 2 - behind)

test('only the fastest ping sets the clock', () => {
  const clock = new ServerClock()
  expect(clock.at(5000)).toBe(5000)
  const steps = [80, 120, 50].map((ping, i) => {
    exchange(clock, 4000 * i, ping)
    return [clock.PING, clock.MIN_PING, clock.TIME_DISTANCE, clock.at(90_000)]
  })
  // The first distance is 80 - (40 - 1000) = 1040, and 90,000 - 1040 + 80 / 2 = 89,000. The ping
  // of 120 changes only `PING`.
  expect(steps).toEqual([
    [80, 80, 1040, 89_000],
    [120, 80, 1040, 89_000],
    [50, 50, 1025, 89_000],
  ])
})

test("when the device's clock was changed, the next ping corrects it, even a slow one", () => {
  const clock = new ServerClock()
  exchange(clock, 0, 50)
  // The distance jumps from 1025 to 61,045, far beyond the slack of 100, so this slower ping is
  // accepted.
  exchange(clock, 60_000, 90, 61_000)
  expect(clock.at(90_000)).toBe(29_000)
})
