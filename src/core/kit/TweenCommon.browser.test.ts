/*
 * Steps the engine's loop by hand, so that half of a 0.3 second count to 1000 shows exactly 500.
 */
import { expect, test } from 'vitest'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { numberTo } from './TweenCommon'

const root = new Node()
Node.plant(root)

test('counts from the shown number, and jumps to the end when the label cannot be seen', () => {
  const label = { node: new Node(), text: '' }
  root.add(label.node)
  const texts = [0.15, 0.15].map(seconds => {
    if (!label.text) numberTo(label, 1000, 0.3)
    loop.step(seconds)
    return label.text
  })
  expect(texts).toEqual(['500', '1.000'])
  numberTo(label, 2000, 0.3)
  loop.step(0.15)
  // This stops the running count at 1500, so halfway from there to 500 the label shows 1000.
  numberTo(label, 500, 0.1)
  loop.step(0.05)
  expect(label.text).toBe('1.000')
  loop.step(1)
  expect(label.text).toBe('500')
  label.node.active = false
  numberTo(label, 7_000_000, 0.3)
  expect(label.text).toBe('7.000.000')
})
