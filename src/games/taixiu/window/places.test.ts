/*
 * Checks the places for one table, for two side by side, and for two on a high screen.
 */
import { expect, it } from 'vitest'
import { area, placeOf } from './places'

const [left, right] = [-1, 1] as const
const wide = { width: 1398, height: 786 }
/**
 * Higher than 2 × 786 = 1572, the limit for two full tables.
 */
const upright = { width: 1398, height: 1997 }

it('a single table uses the whole screen', () => {
  expect(placeOf(wide, 1, right, true)).toEqual({ x: 0, y: 0, scale: 1, isIdle: false, spare: 0 })
})

it.each([left, right])('a large and a small table do not overlap, whichever is in front (%i)', front => {
  const other = front === left ? right : left
  const [large, small] = [placeOf(wide, 2, front, true), placeOf(wide, 2, other, false)]
  expect(large.scale).toBeGreaterThan(2 * small.scale * 0.9)
  // Distance of the middles minus half of each width. Here it is 703 - 473.6 - 221.4 = 8, the gap
  // between the tables.
  const room = Math.abs(large.x - small.x) - (large.scale * area.width) / 2 - (small.scale * 1230) / 2
  expect(room).toBeGreaterThanOrEqual(0)
})

it('on a high screen both tables have their full size, one below the other', () => {
  const [above, below] = [placeOf(upright, 2, left, false), placeOf(upright, 2, right, true)]
  expect([above.scale, below.scale]).toEqual([1, 1])
  // y points upwards, so the left table at 499.25 stands above the right one at -499.25.
  expect(above.y - below.y).toBeGreaterThan(area.height)
})
