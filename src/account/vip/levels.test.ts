/*
 * Checks the arithmetic that turns points into a level, a goal and a share of progress. One rising
 * list of thresholds serves standingOf and, reversed, climb.
 */
import { expect, it } from 'vitest'
import { climb } from './ladder/climb'
import { getVipRank, standingOf, vipLevel } from './levels'

/**
 * The gaps are unequal, so a share taken from the wrong gap shows up. 600 points are halfway from
 * 300 to 900, which gives 2 + 0.5 levels passed.
 */
const levels = [0, 100, 300, 900].map((VipPoint, i) => ({
  RankID: i + 1,
  VipPoint,
  RefundAmount: 0,
  RedeemStatus: 0 as const,
}))

it.each([
  [0, { level: 1, goal: 100, passed: 0 }],
  [50, { level: 1, goal: 100, passed: 0.5 }],
  [100, { level: 2, goal: 300, passed: 1 }],
  [600, { level: 3, goal: 900, passed: 2.5 }],
  [5_000, { level: 4, goal: null, passed: 3 }],
])('with %i points a player is at the right place among the levels', (points, standing) => {
  expect(standingOf(levels, points)).toEqual(standing)
})

it('there is no place when there are no levels', () => {
  expect([standingOf([], 50), standingOf(levels.slice(0, 1), 50)]).toEqual([null, null])
})

it('names the levels that have their own name', () => {
  expect([0, 1, 2, 15, 16].map(getVipRank)).toEqual(['VIP1', 'VIP1', 'VIP2', 'VIP15', 'VIP1'])
})

it.each([
  [1_500, { text: '1.500', share: 1 }],
  [450, { text: '450/900', share: 0.5 }],
  [30, { text: '30/100', share: 0.3 }],
])('with %i points a player is on his way to the next rank', (points, shown) => {
  const ranks = [...levels].reverse().map((level, i) => ({ ...level, RankID: i + 1, RankName: '' }))
  // climb measures from zero and not from the reached rank: 450 points give 450 / 900 = 0.5, where
  // standingOf would count only a quarter of the step from 300.
  expect(climb(ranks, points)).toEqual(shown)
})

it.each([
  [0, null, 1],
  [50, { RankID: 2, VP: 100 }, 1],
  [2_600, { RankID: 5, VP: 5_000 }, 4],
  [100_000, { RankID: 11, VP: 150_000 }, 10],
  [900_000, { RankID: 15, VP: 1_200_000 }, 14],
  [1_500_000, { RankID: 15, VP: 1_200_000 }, 15],
  [1_500_000, { RankID: 16, VP: 2_000_000 }, 15],
  [0, { RankID: 40, VP: 1 }, 1],
])('%i points, with %o as the next level, are level %i', (points, next, level) => {
  expect(vipLevel(points, next)).toBe(level)
})
