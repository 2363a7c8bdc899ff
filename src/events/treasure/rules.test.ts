/*
 * Checks the rules of the hunt against fixed examples: jump strings, the ring of mushrooms, wheel
 * angles, multipliers, the progress bar and the place where a hunt continues. Two helpers build
 * the jump strings, so a test states how many hops a jump has and what lies at its end. The ring
 * decorates itself at random, so its test looks at a tile with a hint or one where the bunny has
 * landed.
 */
import { expect, test } from 'vitest'
import { arrivalOf, getLeg, healthOf, placeOf } from './course'
import { hintsOf } from './hops'
import type { CarrotUserInfo, TreasureJumpResult } from './records'
import { Ring } from './road/ring'
import { fieldOf, getArrayBoost, getMultiProcess, restingAngle, vqmmFights, vqmmJumps } from './wheel'

const hop = { coin: '0,0,500,0', carrot: '0,0,0,2', both: '0,0,500,2', none: '0,0,0,0' }
/**
 * Hops are joined by semicolons and the prize is in the last one: jump(2, hop.carrot) gives
 * '0,0,0,0;0,0,0,2'.
 */
const jump = (hops: number, last: string) => [...Array(hops - 1).fill(hop.none), last].join(';')

test('the road shows where the next jumps end, each with its prize', () => {
  // The jumps have 3, 2, 5 and 1 hops, so they end after 3, 5, 10 and 11 steps. The expected
  // places are one higher.
  const jumps = [jump(3, hop.both), jump(2, hop.carrot), jump(5, hop.none), jump(1, hop.coin)].join(':')
  expect(hintsOf(jumps, '4,0;4,1;6,0;6,1', 1)).toEqual([
    { place: 4, item: 'coin' },
    { place: 6, item: 'golden' },
    { place: 11, item: null },
    { place: 12, item: 'chest' },
  ])
})

test('if two jumps end on the same mushroom, the first one is shown', () => {
  // With multiplier 10 the jumps end after 50, 100 and 150 steps, which all come out as place 1.
  const jumps = [jump(5, hop.coin), jump(5, hop.carrot), jump(5, hop.carrot)].join(':')
  expect(hintsOf(jumps, '', 10)).toEqual([{ place: 1, item: 'coin' }])
  expect(hintsOf('', '', 1)).toEqual([])
})

test('an item that is far ahead is still there when the bunny arrives', () => {
  const ring = new Ring()
  ring.setHints(hintsOf(jump(6, hop.carrot), '', 10))
  // Passing 50 tiles redecorates mushrooms, but one with a hint keeps its item. Six hops times 10
  // lead to tile 60.
  ring.pass(50)
  expect(ring.at(60)).toMatchObject({ item: 'carrot', face: 'fresh' })
  ring.land(60)
  expect(ring.at(60).item).toBeNull()
})

test.each([
  ['the first of two equal fields', fieldOf(vqmmJumps, 10), -70, -51],
  ['the largest steps', fieldOf(vqmmJumps, 15), -10, 9],
  ['a damage', fieldOf(vqmmFights, 450 / 10), -100, -81],
  ['a damage that no field has', fieldOf(vqmmFights, 90 / 20), 20, 39],
])('the wheel stops at %s', (_, field, from, to) => {
  // The chances 0 and 0.999 give both ends of the range. The value 10 is first at index 2, so its
  // middle is at -60 and the range is -70 to -51.
  expect([restingAngle(field, 0), restingAngle(field, 0.999)]).toEqual([from, to])
})

test('players with more carrots can choose higher multipliers', () => {
  // The amounts lie on both sides of the limits 50, 200 and 500. An unknown amount gets the same
  // offer as a large one.
  const offers = [null, 50, 51, 200, 201, 500, 501].map(carrots => getArrayBoost(carrots)[0])
  expect(offers).toEqual([10, 1, 3, 3, 5, 5, 10])
  expect([1, 3, 5, 10, 20, 100].map(getMultiProcess)).toEqual([1, 3, 5, 6, 8, 10])
})

/**
 * Three parts with four stages each. The zeros of the last part check that no share is divided by
 * zero.
 */
const stages = [30, 60, 90, 120, 10, 20, 30, 40, 0, 0, 0, 0].map(Tile => ({ Tile }))

test.each([
  ['at the start', 1, 0, 'closed closed closed golden', 0],
  ['half-way', 3, 60, 'open open closed golden', 0.5],
  ['in a new part of the road', 5, 50, 'closed closed closed golden', 1],
  ['at the end', -1, 0, 'open open open open', 1],
])('the progress bar of a player %s', (_, treasure, tile, looks, share) => {
  // Half-way is 60 of 120. Tile 50 is beyond the last stage at 40, so the share stays at 1.
  const leg = getLeg(stages, treasure, tile)
  expect([leg.chests.map(({ look }) => look).join(' '), leg.share]).toEqual([looks, share])
  expect(leg.chests.every(chest => Number.isFinite(chest.share))).toBe(true)
})

test('the bar is empty when the boss has no strength', () => {
  expect([healthOf(300, 1200), healthOf(300, 0)]).toEqual([0.25, 0])
})

test.each([
  [{ TreasureID: 4, StatusTreasure: 1, BloodMonster: -1 }, 'gift'],
  [{ TreasureID: 4, StatusTreasure: '1', BloodMonster: 300 }, 'boss'],
  [{ TreasureID: 6, StatusTreasure: '1', BloodMonster: 0 }, 'chest'],
  [{ TreasureID: 4, StatusTreasure: '0', BloodMonster: 500 }, 'road'],
  [{ TreasureID: 6, StatusTreasure: 2, BloodMonster: 0 }, 'road'],
  [{ TreasureID: -1, StatusTreasure: 0, BloodMonster: 0 }, 'over'],
  [{ TreasureID: 13, StatusTreasure: 0, BloodMonster: 0 }, 'over'],
])('a hunt with %o continues at: %s', (info, place) => {
  // The status may be a number or a string, so the rows contain both.
  expect(placeOf(info as CarrotUserInfo)).toBe(place)
})

test('a jump leads to a treasure, along the road, or to the end', () => {
  const at = (result: Partial<TreasureJumpResult>) => arrivalOf({ BloodMonster: 0, ...result } as TreasureJumpResult)
  expect(at({ HasTreasure: true, TreasureID: 2 })).toBe('chest')
  expect(at({ HasTreasure: false, TreasureID: 2 })).toBe('road')
  expect(at({ HasTreasure: false, TreasureID: 13 })).toBe('over')
})
