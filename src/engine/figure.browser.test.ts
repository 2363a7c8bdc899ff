/*
 * Tests `Figure` with a bird that has one part, `wing`, and two clips that move different
 * properties of it, so both can play at once. The tests move time on with `loop.step` and read the
 * pose from the wing.
 */
import { beforeEach, expect, test } from 'vitest'
import { Figure, type FigureData } from './figure'
import { loop } from './loop'
import { Node } from './node'

const root = new Node()
Node.plant(root)
beforeEach(() => root.destroyChildren())

let drawn = 0
const bird: FigureData = {
  draw: skin => {
    drawn++
    return new Node({ name: 'wing', y: 5, width: skin === 'gold' ? 2 : 1 })
  },
  clips: {
    fly: {
      seconds: 1,
      tracks: [
        {
          path: 'wing',
          property: 'angle',
          keys: [
            [0, 0],
            [1, 100],
          ],
        },
      ],
    },
    rise: {
      seconds: 2,
      tracks: [
        {
          path: 'wing',
          property: 'y',
          keys: [
            [0, 5],
            [2, 25],
          ],
        },
      ],
    },
  },
}

function open() {
  const figure = new Figure(bird)
  const done: string[] = []
  figure.onComplete = (track, name) => done.push(`${track} ${name}`)
  root.add(figure)
  loop.step(0)
  // Looks that are not in use stay in the figure as inactive children, so the wing is searched for
  // anew at each call.
  const wing = () => figure.node.children.find(look => look.active)!.find('wing')!
  return { figure, done, wing }
}

test('plays a movement once and then repeats the next one, on several tracks', () => {
  const { figure, done, wing } = open()
  figure.play(0, 'fly')
  figure.queue(0, 'fly', true)
  figure.play(1, 'rise')
  // `fly` is at half of its 1 second: angle 50. `rise` is at a quarter of its 2 seconds: 5 + 20 /
  // 4 = 10.
  loop.step(0.5)
  expect([wing().angle, wing().y]).toEqual([50, 10])
  // At 1.25 seconds the first `fly` has ended, and the queued one takes over the 0.25 seconds that
  // are left: angle 25.
  loop.step(0.75)
  expect(wing().angle).toBeCloseTo(25)
  expect(done).toEqual(['0 fly'])
  // The repeated `fly` completes a round, and `rise` passes its end and stays at its last value,
  // 25.
  loop.step(1)
  expect([done, wing().y]).toEqual([['0 fly', '0 fly', '1 rise'], 25])
})

test('ignores unknown movements, can be stopped, and returns to its first pose', () => {
  const { figure, wing } = open()
  figure.play(0, 'fly', true)
  // The bird has no such clip, so `fly` goes on: 0.25 seconds at double speed give angle 50.
  figure.play(0, 'swim')
  figure.timeScale = 2
  loop.step(0.25)
  expect(wing().angle).toBe(50)
  figure.clearTracks()
  loop.step(0.25)
  expect(wing().angle).toBe(50)
  figure.setToSetupPose()
  expect([wing().angle, wing().y]).toEqual([0, 5])
})

test('changes its figure and skin without drawing the same one twice', () => {
  const { figure, wing } = open()
  // `open` has already drawn the plain bird. From here only the first use of `gold` needs a
  // drawing.
  drawn = 0
  for (let i = 0; i < 5; i++) {
    figure.skin = 'gold'
    figure.data = null
    figure.data = bird
    expect(wing().width).toBe(2)
    figure.skin = ''
    expect(wing().width).toBe(1)
  }
  expect(drawn).toBe(1)
})
