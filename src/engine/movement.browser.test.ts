/*
 * Checks tweens and clips against exact places, with `loop.step` in the part of the clock, so that
 * no test has to wait. Before each test the shared root is emptied and gets a fresh `node`, which
 * `walk` moves frame by frame while it collects the places. Mocks and the `Wheel`, whose methods a
 * clip calls by name, record what happens along the way and how often.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { Animation, type Clip } from './clips'
import { Component } from './component'
import { quadIn } from './ease'
import { loop } from './loop'
import { Node } from './node'
import { faultsDuring } from './testing'
import { isTweening, stopTweens, tween } from './tween'

const root = new Node()
// Without this the root is not active in the tree, and components attached below it would not
// load.
Node.plant(root)
let node: Node
beforeEach(() => {
  root.destroyChildren()
  node = new Node()
  root.add(node)
})

/** The place of the node after each of these frames. */
const walk = (seconds: readonly number[]) =>
  seconds.map(frame => {
    loop.step(frame)
    return Math.round(node.x * 1000) / 1000
  })

it("runs steps one after another, each from the node's present place, and loses no time between them", () => {
  const done = vi.fn()
  tween(node).to({ x: 100 }, 0.2).wait(0.1).by({ x: -50 }, 0.1, quadIn).call(done)
  // The third frame ends 0.05 after the wait, halfway through the last move. There `quadIn` has
  // covered a quarter: 100 - 12.5 = 87.5.
  expect(walk([0.1, 0.15, 0.1, 0.04])).toEqual([50, 100, 87.5, 59.5])
  expect(done).not.toHaveBeenCalled()
  expect(walk([0.02, 1])).toEqual([50, 50])
  expect(done).toHaveBeenCalledTimes(1)
  expect(isTweening(node)).toBe(false)
})

it('can reach its end within one long frame', () => {
  const done = vi.fn()
  tween(node).by({ x: 10 }, 0.1).by({ x: 10 }, 0.1).call(done)
  expect(walk([0.25])).toEqual([20])
  expect(done).toHaveBeenCalledTimes(1)
})

it('repeats until it is stopped, even if one round takes no time', () => {
  const turn = vi.fn()
  tween(node).to({ x: 10 }, 0.1).to({ x: 0 }, 0.1).forever()
  tween(node).call(turn).forever()
  expect(walk([0.05, 0.1, 0.1, 0.1])).toEqual([5, 5, 5, 5])
  // A round that takes no time runs once per frame. Repeating it until the frame's time is used up
  // would never end.
  expect(turn).toHaveBeenCalledTimes(4)
  stopTweens(node)
  expect(walk([0.05])).toEqual([5])
})

it('stands still while its node is hidden', () => {
  const after = vi.fn()
  tween(node)
    .to({ x: 100 }, 0.1)
    .call(() => (node.active = false))
    .call(after)
    .to({ x: 0 }, 0.1)
  expect(walk([0.15, 1])).toEqual([100, 100])
  expect(after).not.toHaveBeenCalled()
  node.active = true
  // The 0.05 left over when the node hid is not made up for. Otherwise this first frame would
  // already reach 0.
  expect(walk([0.05, 0.1])).toEqual([50, 0])
  expect(after).toHaveBeenCalledTimes(1)
})

it('an error in one movement does not stop the others', () => {
  tween(node).call(() => {
    throw 'fault'
  })
  tween(node).to({ x: 10 }, 0.1)
  expect(faultsDuring(() => loop.step(0.1))).toEqual(['fault'])
  expect(node.x).toBe(10)
})

class Wheel extends Component {
  told: string[] = []
  begin = () => this.told.push('begin')
  middle = () => this.told.push('middle')
  finish = () => this.told.push('finish')
}

/**
 * The ease in a key shapes the way towards that key. `Nobody` and `unknown` match no node or
 * method, which must not disturb the rest.
 */
const spin: Clip = {
  seconds: 1,
  tracks: [
    {
      property: 'x',
      keys: [
        [0.2, 0],
        [0.6, 40],
        [1, 0, quadIn],
      ],
    },
    { path: 'Bowl/Dice', property: 'opacity', keys: [[0, 100]] },
    { path: 'Nobody', property: 'x', keys: [[0, 1]] },
  ],
  calls: [
    [0, 'begin'],
    [0.5, 'middle'],
    [0.5, 'unknown'],
    [1, 'finish'],
  ],
}

it('plays a clip by its keys, and calls each method once', () => {
  const dice = new Node({ name: 'Dice' })
  node.add(new Node({ name: 'Bowl', children: [dice] }))
  const wheel = node.attach(new Wheel())
  const animation = node.attach(new Animation({ spin }))
  const ended = vi.fn()
  animation.onEnd = ended
  animation.play('spin')
  animation.play('nothing')
  expect(dice.opacity).toBe(100)
  // The clip stands at 0, 0.1, 0.4, 0.6 and 0.8. Before its first key x keeps that key's value,
  // and at 0.8 the eased return has covered a quarter of 40.
  expect(walk([0, 0.1, 0.3, 0.2, 0.2])).toEqual([0, 0, 20, 40, 30])
  expect(wheel.told).toEqual(['begin', 'middle'])
  expect(ended).not.toHaveBeenCalled()
  expect(walk([0.5, 1])).toEqual([0, 0])
  expect(wheel.told).toEqual(['begin', 'middle', 'finish'])
  expect(ended).toHaveBeenCalledExactlyOnceWith('spin')
})

it('repeats a clip without losing time', () => {
  const wheel = node.attach(new Wheel())
  node.attach(new Animation({ spin: { ...spin, loop: true } })).play('spin')
  // These frames make 4.5 seconds: four whole rounds and half of a fifth, where x is 40 * 0.3 /
  // 0.4 = 30.
  walk(Array(30).fill(0.15))
  expect(node.x).toBeCloseTo(30)
  expect(wheel.told.filter(name => name === 'begin')).toHaveLength(5)
  expect(wheel.told.filter(name => name === 'finish')).toHaveLength(4)
})

it('stops a clip when one of its calls starts another', () => {
  const wheel = node.attach(new Wheel())
  const animation = node.attach(new Animation({ spin, rest: { seconds: 1, tracks: [] } }))
  const ended = vi.fn()
  animation.onEnd = ended
  wheel.middle = () => {
    animation.play('rest')
    return wheel.told.push('middle')
  }
  animation.play('spin')
  // The first frame passes both 0.5 and 1, so `finish` would be told if the old clip went on.
  walk([1.5, 0.5])
  expect(wheel.told).toEqual(['begin', 'middle'])
  expect(ended).not.toHaveBeenCalled()
})
