/*
 * Runs the cooldown on a faked date and checks what its buttons and the storage receive. `after`
 * moves the date, then steps the loop, because the cooldown refreshes its buttons in `update`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Tool } from '#core/tool'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import type { Button } from '#engine/widgets/button'
import { OtpCooldown } from './OtpCooldown'

const key = '@TimeGetOTP'
const root = new Node()
Node.plant(root)

let buttons: { wait: number }[]

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  buttons = [1, 2].map(() => ({ wait: 0 }))
})
afterEach(() => {
  root.destroyChildren()
  Tool.removeItem(key)
  vi.useRealTimers()
})

function open() {
  const form = new Node()
  const cooldown = new OtpCooldown({ buttons: buttons as unknown as Button[], key })
  form.attach(cooldown)
  root.add(form)
  return { form, cooldown }
}

/** How long each button has to wait, after this many seconds. */
function after(seconds: number) {
  vi.setSystemTime(Date.now() + seconds * 1000)
  loop.step(0.016)
  return buttons.map(({ wait }) => wait).join(' ')
}

it('counts on every button, and allows the next code when the time is over', () => {
  const { cooldown } = open()
  expect(after(0)).toBe('0 0')
  cooldown.begin()
  // The steps add up to 0, 1, 119, 119.7 and 120 seconds since `begin`. With 0.3 seconds left the
  // count is rounded up, so it still shows 1.
  expect([0, 1, 118, 0.7, 0.3].map(after)).toEqual(['120 120', '119 119', '1 1', '1 1', '0 0'])
})

it('continues when the form is opened again', () => {
  const { form, cooldown } = open()
  cooldown.begin()
  after(83)
  form.destroy()
  expect(Tool.getItem(key)).toBe('37')
  // The wait stands still while the form is closed: the stored 37 seconds count, not these 600.
  after(600)
  const again = open()
  expect(after(0)).toBe('37 37')

  again.cooldown.clear()
  again.form.active = false
  expect(Tool.getItem(key)).toBe('0')
  // Text that is no number is read as 0, so nobody has to wait.
  Tool.setItem(key, 'soon')
  again.form.active = true
  expect(after(0)).toBe('0 0')
})
