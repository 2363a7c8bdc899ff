/*
 * Runs the gun frame by frame against real water and a fake trigger. The trigger takes 1000 coins
 * for each shot and writes down its target, or `poor`, so `told` is the history that the tests
 * compare.
 */
import { beforeEach, expect, test } from 'vitest'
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
  cash = 5000
  told = []
  gunner = new Gunner(water, {
    cash: () => cash,
    bet: () => 1000,
    fire(_, target) {
      cash -= 1000
      told.push(target)
    },
    onPoor: () => told.push('poor'),
  })
})

const play = (seconds: number) => {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) gunner.update(1 / 60)
}

test('while the player holds it, the gun fires regularly, until he cannot pay any more', () => {
  cash = 2900
  gunner.isShoot = true
  play(0.3)
  expect(told).toEqual([-1])
  play(3)
  // 2900 coins pay for two shots, which leave 1900 and then 900. The third try finds less than
  // 1000 and stops the gun.
  expect(told).toEqual([-1, -1, 'poor'])
  expect(gunner.isShoot).toBe(false)
})

test('by itself the gun fires only at visible fish, and then chooses the next one', () => {
  water.load([fish(1, 600), fish(2, 0, 300)], 0, now)
  gunner.isAuto = gunner.isShoot = true
  play(1.3)
  // One fish is too far to the side (600 > 512), the other too high (300 > 288).
  expect(told).toEqual([])
  water.fishs[0]!.setData(fish(1, 400), 0, now)
  play(1)
  expect(told).toContain(1)
  expect(gunner.angle).toBeCloseTo(Math.atan2(325, 733))
  const shot = water.fire({ x: 0, y: 0, angle: 0, born: now, speed: 1, radius: 1, type: 1, target: 1 })
  water.fishs[0]!.die()
  gunner.update(1 / 60)
  // The next update drops the dead target, which also frees the shot on its way to it.
  expect([gunner.targetFish, shot.targetFishId]).toEqual([null, -1])
})
