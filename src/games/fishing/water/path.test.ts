/*
 * Checks that the place of a fish depends only on its track and the time. Each test builds a track
 * with `trackOf` from a path, a place, a heading and an arrival time, then samples it with
 * `swimAt` through `at`.
 */
import { expect, test } from 'vitest'
import { type PathPoint, type Swim, swimAt, trackOf } from './path'

const now = 1_000_000
const at = (track: ReturnType<typeof trackOf>, time: number) => {
  const swim: Swim = { x: 0, y: 0, angle: 0, bend: 0 }
  swimAt(track, time, swim)
  return swim
}
/**
 * The fish moves 0.1 per millisecond, so at `now` it is due at x = -100.
 */
const eastward: PathPoint[] = [
  { t: now - 1000, x: -200, y: 0 },
  { t: now + 1000, x: 0, y: 0 },
  { t: now + 3000, x: 200, y: 0 },
]

test.each([
  [0, -100],
  [500, -50],
  [1000, 0],
  [2500, 150],
  [3000, 200],
  [60_000, 200],
])('%i ms after its data have arrived, a fish is at %i, however many frames were drawn', (passed, x) => {
  expect(at(trackOf(eastward, { x: -100, y: 0 }, 0, now), now + passed)).toEqual({ x, y: 0, angle: 0, bend: 0 })
})

test('a player who comes later sees the fish at the same place as everybody else', () => {
  const first = trackOf(eastward, { x: -200, y: 0 }, 0, now - 1000)
  // At this time x = -30 is due. The place -100 still lies on the path, so the track keeps the
  // path's first point and its timing.
  const late = trackOf(eastward, { x: -100, y: 0 }, 0, now + 700)
  for (const time of [now + 700, now + 900, now + 2000]) expect(at(late, time)).toEqual(at(first, time))
})

test('a fish beside its path swims straight to the next point and arrives in time', () => {
  const track = trackOf(eastward, { x: -100, y: 80 }, 0, now)
  expect(at(track, now)).toMatchObject({ x: -100, y: 80 })
  expect(at(track, now + 500)).toMatchObject({ x: -50, y: 40 })
  expect(at(track, now + 1500)).toMatchObject({ x: 50, y: 0 })
})

test('at the end of its path a fish stays there, and before the beginning it waits', () => {
  const over = trackOf(eastward, { x: 30, y: 40 }, 1.5, now + 5000)
  for (const time of [now + 4900, now + 9000]) expect(at(over, time)).toEqual({ x: 30, y: 40, angle: 1.5, bend: 0 })
  // No point has passed yet, so the track begins with a wait at the given place. While waiting,
  // the fish takes the direction of the next leg, 0, instead of its heading 3.
  const early = trackOf(eastward, { x: -200, y: 0 }, 3, now - 4000)
  expect(at(early, now - 2000)).toEqual({ x: -200, y: 0, angle: 0, bend: 0 })
  expect(at(early, now)).toMatchObject({ x: -100, y: 0 })
})

test('at a corner a fish turns by the shorter way, without a jump', () => {
  const corner = trackOf(
    [
      { t: now, x: 0, y: 0 },
      { t: now + 1000, x: -100, y: 10 },
      { t: now + 2000, x: -200, y: 0 },
    ],
    { x: 0, y: 0 },
    Math.PI,
    now,
  )
  let before = at(corner, now).angle
  for (let time = now; time <= now + 2000; time += 16) {
    const { angle } = at(corner, time)
    // The two directions are about 3.04 and -3.04, only 0.2 apart across π. Sine and cosine wrap
    // the difference, so passing from 3.24 to -3.04 counts as no jump.
    expect(Math.abs(Math.atan2(Math.sin(angle - before), Math.cos(angle - before)))).toBeLessThan(0.03)
    before = angle
  }
})
