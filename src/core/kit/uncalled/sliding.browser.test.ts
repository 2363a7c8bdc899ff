/*
 * Steps the loop by hand to check a sliding node and a second one that follows it, with positions
 * that can be computed exactly.
 */
import { expect, test } from 'vitest'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { FollowNode } from './FollowNode'
import { TweenPosition } from './TweenPosition'

const root = new Node()
Node.plant(root)

test('moves by whole steps, to a given end, or until it is stopped; another node follows', () => {
  const [sliding, along] = [new Node({ x: 10 }), new Node({ x: 50, y: 7 })]
  root.add(sliding)
  root.add(along)
  const steps = sliding.attach(new TweenPosition())
  along.attach(new FollowNode(sliding))

  steps.moveTo(3)
  loop.step(0.25)
  // 10 + 0.25 * 1000 = 260. The goal is 10 + 3 * 129.2 = 397.6, so the next step passes it and
  // ends at 410, where the node stays without an `end`.
  expect(sliding.x).toBe(260)
  loop.step(0.15)
  loop.step(1)
  expect(sliding.x).toBe(410)
  expect([along.x, along.y]).toEqual([450, 7])

  steps.moveTo(1, 500)
  loop.step(0.5)
  // The step would lead to 910, beyond the goal of 539.2, so `end` sets the place.
  expect(sliding.x).toBe(500)
  steps.moveTo(1)
  steps.stop()
  loop.step(0.5)
  expect(sliding.x).toBe(500)
})
