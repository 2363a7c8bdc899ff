/*
 * Checks when BombRace asks the server and when it reports new bombs. The helper openRace records
 * each callback in a list, and the tests move the clock and the loop by hand.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { loop } from '#engine/loop'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { BombRace } from './BombRace'
import { RaceDay } from './race'

const portal = useGamePortal()
const asked = () => portal.control.calls({ target: 'api/KingBoom/GetAccountInfo' }).length

afterEach(() => {
  vi.useRealTimers()
  // The tests count questions from the start, so calls of an earlier test must not remain.
  portal.control.clearCalls()
})

function openRace() {
  const race = new BombRace()
  const days: number[] = []
  const rises: number[] = []
  const seconds: number[] = []
  race.onInfo = ({ EventDay }) => days.push(EventDay)
  race.onRise = ({ total }) => rises.push(total)
  race.onSecond = left => seconds.push(left)
  const root = openRoot()
  root.attach(race)
  return { race, root, days, rises, seconds }
}

it('asks once, and again each second from the end of a race until the server answers', async () => {
  // Only the date is faked, so the timers behind expect.poll keep running.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { root, days, seconds } = openRace()
  await expect.poll(() => days).toEqual([RaceDay.RUNNING])
  // The first number told is the whole time left, so this jumps to one second before the end.
  vi.advanceTimersByTime((seconds[0]! - 1) * 1000)
  loop.step(1)
  expect(seconds.at(-1)).toBe(1)
  expect(asked()).toBe(1)
  portal.control.fault({ target: 'api/KingBoom/GetAccountInfo', kind: 'fail' })
  const aSecondLater = () => {
    vi.advanceTimersByTime(1000)
    loop.step(1)
    return days.length
  }
  await expect.poll(aSecondLater).toBe(2)
  expect(seconds).toContain(0)
  // One question at the opening, one at 0 that fails, and one five seconds later, when the time
  // left is -5.
  expect(asked()).toBe(3)
  root.destroy()
})

it('does not ask again where no race runs', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  portal.control.force({ game: 'tq/race', result: RaceDay.NONE })
  const { root, days } = openRace()
  await expect.poll(() => days).toEqual([RaceDay.NONE])
  // After NONE there is no end time, so even an hour later update returns at once.
  vi.advanceTimersByTime(3_600_000)
  loop.step(1)
  expect(asked()).toBe(1)
  root.destroy()
})

it('tells new bombs when the reels stand, the last word only, and never fewer than before', async () => {
  const { race, root, days, rises } = openRace()
  await expect.poll(() => days).toHaveLength(1)
  race.updateBoomInfo({ multiplier: 1, total: 8 })
  // This replaces the 8 before it was told. The 11 below is dropped, because 12 has been reached.
  race.updateBoomInfo({ multiplier: 1, total: 12 })
  expect(rises).toEqual([])
  race.updateBoom()
  race.updateBoomInfo({ multiplier: 1, total: 11 })
  race.updateBoom()
  expect(rises).toEqual([12])
  root.destroy()
})
