/*
 * Checks when the gun fires and at what, frame by frame, without server or pictures. The trigger
 * takes 1000 coins a shot and notes the target or 'poor' in `told`; play() advances the time and
 * empties that list. FIRE_RATE 2 means 0.5 seconds between shots.
 */
import { beforeEach, expect, test } from 'vitest'
import { readConfig } from '../net/records'
import type { FishRecord } from '../water/Fish'
import { Water } from '../water/Water'
import { Gunner } from './Gunner'

const now = 1_000_000
const fish = (id: number, x: number, y = 0): FishRecord => ({
  ...{ id, h: 1, t: 1, H: 60, w: 40, dx: 1, dy: 0 },
  ...{ px: x, py: y, path: [{ t: 0, x, y }] },
})

let water: Water
let gunner: Gunner
let cash: number
let told: (number | string)[]

beforeEach(() => {
  water = new Water()
  cash = 100_000
  told = []
  gunner = new Gunner(water, {
    canPay: () => cash >= 1000,
    fire(_, target) {
      cash -= 1000
      told.push(target)
    },
    onPoor: () => told.push('poor'),
  })
  gunner.setUp(readConfig({ FIRE_RATE: 2, SnipeDurationS: 4, SnipeCoolDownS: 10 })!)
})

const play = (seconds: number) => {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) gunner.update(1 / 60)
  return told.splice(0)
}
/** Touches the water at an empty place. Returns true if the gun fires. */
const canShoot = () => {
  gunner.touch({ x: 300, y: 200 })
  const shots = play(1.2)
  gunner.release()
  return shots.includes(-1) || shots.includes(1)
}

test('while the player holds it, the gun fires regularly, until he cannot pay any more', () => {
  // 2900 coins pay for two shots: touch() fires the first, the second follows 0.5 seconds later,
  // and the attempt with 900 coins left stops the gun.
  cash = 2900
  gunner.touch({ x: 0, y: 0 })
  expect(play(0.3)).toEqual([-1])
  expect(play(3)).toEqual([-1, 'poor'])
  gunner.point({ x: 10, y: 0 })
  expect(play(3)).toEqual([])
})

test('a touch fires one shot, however short it is', () => {
  gunner.touch({ x: 0, y: 0 })
  gunner.release()
  expect(play(2)).toEqual([-1])
})

test('by itself the gun fires only at visible fish, and then chooses the next one', () => {
  // Neither fish can be a target yet: x 600 is beyond the limit of 512, y 300 beyond 288.
  water.load([fish(1, 600), fish(2, 0, 300)], 0, now)
  gunner.setAuto(true)
  expect(play(1.3)).toEqual([])
  water.fishs[0]!.setData(fish(1, 400), 0, now)
  expect(play(1)).toContain(1)
  expect(gunner.angle).toBeCloseTo(Math.atan2(325, 733))
  const shot = water.fire({ x: 0, y: 0, angle: 0, born: now, speed: 1, radius: 1, type: 1, target: 1 })
  water.fishs[0]!.die()
  // The dead fish is dropped, which also frees the shot. Fish 2 is still out of sight, so no new
  // target follows.
  gunner.update(1 / 60)
  expect([gunner.targetFish, shot.targetFishId]).toEqual([null, -1])
})

test('the gun can always be used, whatever the player has switched on and off', () => {
  water.load([fish(1, 400)], 0, now)
  gunner.startSnipe()
  gunner.setAuto(true)
  gunner.setAuto(false)
  expect(play(1.2)).toContain(1)
  expect(canShoot()).toBe(true)

  cash = 0
  expect(play(1)).toEqual(['poor'])
  cash = 50_000
  // isOn is read before canShoot() plays on: about 3.4 of the mode's 4 seconds have passed here.
  expect([gunner.snipe.isOn, canShoot()]).toEqual([true, true])

  play(4)
  expect([gunner.snipe.isReady, play(1), canShoot()]).toEqual([false, [], true])
})

test('the time until a mode can be used again also passes during automatic fire', () => {
  gunner.startSnipe()
  play(5)
  // The mode ended after 4 seconds, so 9 of its 10 seconds of rest remain.
  gunner.setAuto(true)
  play(10)
  expect(gunner.snipe.isReady).toBe(true)
})
