/*
 * Moves the timers on by hand, without a real clock. Callbacks put names into `told`, and `step`
 * empties that list after passing the time, so each expected string holds the calls of one step.
 * The timers live in one list of the module, so those of the shared owner are cancelled after each
 * test.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { faultsDuring } from './testing'
import { after, cancelTimers, every, stepTimers } from './timers'

let owner: { activeInTree: boolean; alive: boolean }
let told: string[]
beforeEach(() => {
  owner = { activeInTree: true, alive: true }
  told = []
})
afterEach(() => cancelTimers(owner))

const tell = (name: string) => () => void told.push(name)
const step = (seconds: number) => {
  stepTimers(seconds)
  return told.splice(0).join(' ')
}

it('calls timers at their time, the earliest first', () => {
  after(owner, 0.2, tell('late'))
  after(owner, 0.1, tell('early'))
  after(owner, 0.5, tell('last'))
  // The first step passes both 0.1 and 0.2. The steps reach 0.5 only with the third one.
  expect([step(0.25), step(0.2), step(0.05), step(1)]).toEqual(['early late', '', 'last', ''])
})

it('timers that end together are called in the order in which they were started', () => {
  // Because of rounding, 0.7 - 0.1 * 7 and 0.6 - 0.1 * 6 differ a little. The timers must still end together.
  for (let frame = 0; frame < 7; frame++) {
    // Frame 0 starts a timer of 0.7 s and frame 6 one of 0.1 s, so all seven end at 0.7 s.
    after(owner, (7 - frame) / 10, tell(String(frame)))
    if (frame < 6) expect(step(0.1)).toBe('')
  }
  expect(step(0.1)).toBe('0 1 2 3 4 5 6')
})

it('a timer without a delay is called in the next frame, also when another timer has started it', () => {
  after(owner, 0, () => {
    told.push('first')
    after(owner, 0, tell('second'))
  })
  expect(told).toEqual([])
  expect([step(0.016), step(0.016), step(0.016)]).toEqual(['first', 'second', ''])
})

it('stands still while its owner is hidden', () => {
  const hide = { activeInTree: true, alive: true }
  // It runs first and hides `owner` when the other two are already due. They must be skipped but
  // not lost.
  after(hide, 0.1, () => (owner.activeInTree = false))
  after(owner, 0.1, tell('once'))
  every(owner, 0.1, tell('again'))
  expect([step(0.1), step(5)]).toEqual(['', ''])
  owner.activeInTree = true
  expect(step(0.1)).toBe('once again')
})

it('repeats until it is cancelled, and calls only once after a long frame', () => {
  const timer = every(owner, 1, tell('tick'))
  // The 10 s leave -9. With the interval that is -8, which is raised to 0, so missed calls are not
  // made up.
  expect([0.9, 0.1, 0.5, 0.5, 10, 1].map(step)).toEqual(['', 'tick', '', 'tick', 'tick', 'tick'])
  every(owner, 1, () => timer.cancel())
  expect([step(1), step(1)]).toEqual(['tick', ''])
})

it('timers can be cancelled one by one or together, and end with their owner', () => {
  const other = { activeInTree: true, alive: true }
  const single = after(owner, 0.1, tell('single'))
  // The timer of `other` is due in the same step, but is cancelled before its turn.
  after(owner, 0.1, () => cancelTimers(other))
  after(other, 0.1, tell('other'))
  single.cancel()
  expect(step(0.1)).toBe('')
  owner.alive = owner.activeInTree = false
  expect(after(owner, 0, tell('too late')).pending).toBe(false)
  expect(step(1)).toBe('')
})

it('an error in one timer does not stop the others', () => {
  after(owner, 0, () => {
    throw 'fault'
  })
  after(owner, 0, tell('next'))
  expect(faultsDuring(() => stepTimers(0.1))).toEqual(['fault'])
  expect(told).toEqual(['next'])
})
