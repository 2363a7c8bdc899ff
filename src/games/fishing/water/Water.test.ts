import { expect, test } from 'vitest'
import { Bullet, type BulletProps } from './Bullet'
import type { FishRecord } from './Fish'
import { mirrored, mirroredAngle, type Seat, seenFrom } from './field'
import { Water } from './Water'

const now = 5_000_000
const shot = (more: Partial<BulletProps> = {}): BulletProps => ({
  x: 0,
  y: 0,
  angle: 0,
  born: now,
  speed: 3000,
  radius: 20,
  type: 1,
  target: -1,
  ...more,
})
const fish = (id: number, x: number, y = 0, more: Partial<FishRecord> = {}): FishRecord => ({
  id,
  h: 100,
  t: 1,
  H: 60,
  w: 40,
  dx: 1,
  dy: 0,
  px: x,
  py: y,
  path: [{ t: 0, x, y }],
  ...more,
})

test.each([
  // Own seat, another seat, where it is seen, the point (100, 50), and an angle of 30 degrees.
  [0, 3, 3, [100, 50], 30],
  [1, 0, 1, [-100, 50], 150],
  [2, 3, 1, [-100, -50], -150],
  [3, 1, 2, [100, -50], -30],
] as const)('the player at seat %i sees himself at the lower left', (own, other, seen, [x, y], degrees) => {
  const angle = Math.PI / 6
  expect(seenFrom(own, other)).toBe(seen)
  expect(seenFrom(own, own)).toBe(0)
  expect(mirrored(own, { x: 100, y: 50 })).toEqual({ x, y })
  expect(mirroredAngle(own, angle)).toBeCloseTo((degrees * Math.PI) / 180)
  const back = mirroredAngle(own, mirroredAngle(own, angle))
  expect([Math.cos(back), Math.sin(back)]).toEqual([expect.closeTo(Math.cos(angle)), expect.closeTo(Math.sin(angle))])
})

test.each([
  [200, 600, 'right'],
  [300, 498, 'left'],
  [600, -402, 'left'],
  [1100, 504, 'right'],
  [1600, -606, 'left'],
  [2096, 696, 'right'],
  [2098, 'gone', 'at the fifth wall'],
])('a shot to the right after %i ms: %s, %s', (age, x, heading) => {
  const bullet = new Bullet(shot())
  bullet.flyTo(now + age)
  if (bullet.isGone) expect(x).toBe('gone')
  else expect([Math.round(bullet.x), Math.cos(bullet.angle) > 0 ? 'right' : 'left']).toEqual([x, heading])
})

/** Draws one second with frames of these lengths. Returns which fish were hit, and when. */
function hits(frames: readonly number[], load: (water: Water) => void, seat: Seat = 0) {
  const water = new Water()
  const hit: (readonly [fish: number, after: number])[] = []
  water.onHit = (bullet, { id }) => hit.push([id, bullet.hitAt! - now])
  water.load([fish(7, 300, 0), fish(8, 500, 0), fish(9, 600, 300, { h: 0 })], seat, now)
  load(water)
  let time = now
  for (let i = 0; time < now + 1000; i++) {
    time += frames[i % frames.length]!
    water.moveTo(time)
  }
  return { hit, water }
}

test('a late frame finds the same hits as many fast frames', () => {
  const fire = (water: Water) => {
    water.fire(shot())
    water.fire(shot({ angle: 0.3, born: now + 40 }))
    water.fire(shot({ target: 8, born: now + 80 }))
  }
  const { hit } = hits([16], fire)
  expect(hit.map(([id]) => id)).toContain(7)
  expect(hit.map(([id]) => id)).toContain(8)
  expect(hits([7, 9, 31], fire).hit).toEqual(hit)
  expect(hits([480], fire).hit).toEqual(hit)
})

test('a shot at one fish passes all others, until that fish is gone', () => {
  expect(hits([16], water => water.fire(shot({ target: 8 }))).hit.map(([id]) => id)).toEqual([8])
  const freed = hits([16], water => {
    water.fire(shot({ target: 8 }))
    water.free(8)
  })
  expect(freed.hit.map(([id]) => id)).toEqual([7])
})

test('a net stays at its place for 0.8 s, and then the shot is over', () => {
  const { water, hit } = hits([16], table => table.fire(shot()))
  const opened = now + hit[0]![1]
  expect(water.bullets).toHaveLength(0)
  const again = hits([16], table => table.fire(shot({ born: now + 500 }))).water
  const { x } = again.bullets[0]!
  expect(x).toBeGreaterThan(240)
  again.moveTo(opened + 500 + 780)
  expect(again.bullets.map(bullet => bullet.x)).toEqual([x])
  again.moveTo(opened + 500 + 820)
  expect(again.bullets).toHaveLength(0)
})

test('a dead fish cannot be hit, and its id is used for the next fish', () => {
  const water = new Water()
  water.load([fish(7, 300, 0, { h: 0 })], 3, now)
  expect(water.fish(7)!.isDie).toBe(true)
  water.fish(7)!.setData(fish(7, 10, 100, { dx: 1, dy: 1 }), 3, now)
  expect(water.fish(7)).toMatchObject({ isDie: false, x: 10, y: -100 })
  expect(water.fish(7)!.angle).toBeCloseTo(-Math.PI / 4)
})
