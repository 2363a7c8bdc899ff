/*
 * Checks who hears of a change of money, and when, while subscriptions come and go or throw
 * errors.
 */
import { expect, test, vi } from 'vitest'
import { PTMoneyChangeEvent } from './PTMoneyChangeEvent'

test('each change is told once, to all who were subscribed when it came', () => {
  const bus = new PTMoneyChangeEvent()
  const heard: string[] = []
  const owner = {}
  const late = () => heard.push('late')
  const first = bus.on(
    money => {
      heard.push(`first ${money}`)
      // Both changes happen while the 500 is being told. `second` must still hear it, and `late`
      // must not.
      bus.on(late, null, owner)
      bus.off(second!)
    },
    null,
    owner,
  )
  const second = bus.on(money => heard.push(`second ${money}`), null, owner)
  // The bus starts at 0, so this is not a change.
  bus.raiseMoneyChanged(0)
  expect(heard).toEqual([])
  bus.raiseMoneyChanged(500)
  expect(heard).toEqual(['first 500', 'second 500'])
  bus.off(first!)
  bus.raiseMoneyChanged(500)
  bus.raiseMoneyChanged(700)
  // The repeated 500 is silent. Of the 700 only `late` hears, because the other two have been
  // removed.
  expect(heard.slice(2)).toEqual(['late'])
  bus.offByContext(owner)
  bus.raiseMoneyChanged(900)
  expect(heard).toHaveLength(3)
})

test('an error in one subscriber does not stop the others, and a subscription without an owner is ignored', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const bus = new PTMoneyChangeEvent()
  const [ended, stray] = [vi.fn(), vi.fn()]
  // Without a first callback nothing is stored, so this `ended` must not add a second call below.
  expect(bus.on(null, ended, {})).toBeUndefined()
  bus.on(
    () => {
      throw new Error('broken')
    },
    ended,
    {},
  )
  bus.on(stray)
  bus.raiseMoneyChanged(1)
  bus.raiseEndAnimMoney('extra')
  expect(error).toHaveBeenCalledOnce()
  // The function for the end of the animation is still called after the first callback of the same
  // subscription has thrown, and it gets the current money, 1.
  expect(ended).toHaveBeenCalledExactlyOnceWith(1, 'extra')
  expect(stray).not.toHaveBeenCalled()
})
