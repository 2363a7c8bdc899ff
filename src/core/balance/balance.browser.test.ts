/*
 * Checks how labels count and how the stored balance differs from the shown one. `show` attaches a
 * component to a node under the planted root, and `loop.step` moves time on by hand.
 * `BalanceController` is shared, so its balances carry over between tests, while the nodes are
 * destroyed before each one.
 */
import { beforeEach, expect, it } from 'vitest'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { BalanceController } from './BalanceController'
import { BalanceTryView, BalanceView } from './BalanceView'
import { LabelIncrement, type LabelIncrementProps } from './LabelIncrement'

const root = new Node()
Node.plant(root)
beforeEach(() => root.destroyChildren())

function show<T extends Parameters<Node['attach']>[0]>(component: T) {
  const node = new Node()
  node.attach(component)
  root.add(node)
  return component
}

function counter(props?: LabelIncrementProps) {
  const label = { text: '' }
  const counting = show(new LabelIncrement(label, props))
  const after = (seconds: number) => {
    loop.step(seconds)
    return label.text
  }
  return { label, counting, after }
}

it('counts up and down from the last target to the next one', () => {
  const { counting, label, after } = counter({ surfix: ' ZOL' })
  counting.tweenValueto(1_234_567)
  // Half of 1,234,567 is 617,283.5, which rounds to 617.284. After 1.1 seconds the 1-second count
  // is over and the target is written.
  expect([after(0.5), after(0.6)]).toEqual(['617.284 ZOL', '1.234.567 ZOL'])
  counting.setValueText('Hết giờ')
  expect(label.text).toBe('Hết giờ')
  counting.tweenValueto(1000)
  // The text did not move the last target, so the count starts at 1,234,567. After 0.25 seconds it
  // has dropped by 308,391.75. At exactly 1 second the share is 1, and the fourth step ends the
  // count.
  expect([after(0.25), after(0.5), after(0.25), after(0.25)]).toEqual([
    '926.175 ZOL',
    '309.392 ZOL',
    '1.000 ZOL',
    '1.000 ZOL',
  ])
})

// The last column is the number after 0.5 seconds: 1000 × 0.5 / 3 rounds to 167 for the slow
// label. A given time of 0 falls back to the label's own.
it.each([
  ['a usual label', 1.5, undefined, '500'],
  ['a slow label', 2.5, undefined, '167'],
  ['a time of its own', 1.5, 5, '100'],
  ['no time', 1.5, 0, '500'],
])('counts for the right time: %s', (_, duration, given, half) => {
  const { counting, after } = counter({ duration })
  counting.tweenValue(0, 1000, given)
  expect(after(0.5)).toBe(half)
})

it('shows a number at once when it is the same as before', () => {
  const { counting, label, after } = counter()
  counting.tweenValueto(500)
  after(0.1)
  // Repeating the target ends the count that began 0.1 seconds ago.
  counting.tweenValueto(500)
  expect([label.text, after(0.1)]).toEqual(['500', '500'])
  counting.tweenValueto(900)
  counting.setValue(20)
  expect([label.text, after(0.1)]).toEqual(['20', '20'])
})

it('stores the balance at once and shows it later', () => {
  BalanceController.updateRealBalance(500)
  const label = { text: '' }
  const view = show(new BalanceView(label))
  expect(label.text).toBe('500')

  BalanceController.updateRealBalance(100)
  loop.step(2)
  expect(label.text).toBe('500')
  BalanceController.updateBalance(800)
  loop.step(2)
  // `updateBalance` changes only labels, so 100 stays stored while 800 is shown.
  expect([label.text, BalanceController.getBalance()]).toEqual(['800', 100])

  view.node.destroy()
  BalanceController.updateBalance(900)
  loop.step(2)
  expect(label.text).toBe('800')
})

it('shows the trial balance in the newest room, even if the old one closes later', () => {
  const [oldLabel, label] = [{ text: '' }, { text: '' }]
  const old = show(new BalanceTryView(oldLabel))
  const view = show(new BalanceTryView(label))
  old.node.destroy()
  BalanceController.updateTryBalance(5000)
  loop.step(2)
  BalanceController.subTryBalance(1500)
  loop.step(2)
  // The stake lowers only the shown number, from 5000 to 3500. The old label never got a text,
  // because a trial view writes nothing when it loads.
  expect([oldLabel.text, label.text, BalanceController.getTryBalance()]).toEqual(['', '3.500', 5000])

  view.node.destroy()
  BalanceController.updateTryBalance(7000)
  BalanceController.subTryBalance(1)
  expect(BalanceController.getTryBalance()).toBe(7000)
})
