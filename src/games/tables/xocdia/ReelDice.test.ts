/*
 * Checks the faces of the reel at chosen moments, with fake timers in place of the real clock.
 * Each test starts with a new reel that has been told nothing.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ReelDice } from './ReelDice'

const won = { Dice1: 6, Dice2: 6, Dice3: 6, Dice4: 6 }
const lost = { Dice1: 1, Dice2: 5, Dice3: 2, Dice4: 2 }

let reel: ReelDice
beforeEach(() => {
  vi.useFakeTimers()
  reel = new ReelDice()
})
afterEach(() => void vi.useRealTimers())

it('shows the result at once to who comes when the bowl is already lifted', () => {
  expect(reel.faces).toEqual([null, null, null, null])
  reel.tell(won)
  reel.stop()
  expect(reel.faces).toEqual([6, 6, 6, 6])
  expect(reel.isWon).toBe(true)
})

it('stops one die after the other, each time on the newest result', () => {
  reel.turn()
  reel.tell(lost)
  reel.stop()
  // The dice stop after 0, 100, 200 and 300 ms, so two of them are at rest after 150 ms.
  vi.advanceTimersByTime(150)
  expect(reel.faces).toEqual([1, 5, 'turning', 'turning'])
  // The page is hidden, and the next round begins and ends.
  reel.turn()
  reel.tell(won)
  // A result told during the turning stays hidden until stop().
  expect(reel.faces).toEqual(Array(4).fill('turning'))
  reel.stop()
  vi.advanceTimersByTime(60_000)
  expect(reel.faces).toEqual([6, 6, 6, 6])
})
