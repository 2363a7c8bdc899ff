/*
 * Checks how vipLevel derives a level from points and the next level.
 */
import { expect, it } from 'vitest'
import { vipLevel } from './vipLevel'

// In the last row, 40 - 1 = 39 is above 15, so the result is 1.
it.each([
  [0, null, 1],
  [50, { RankID: 2, VP: 100 }, 1],
  [2_600, { RankID: 5, VP: 5_000 }, 4],
  [100_000, { RankID: 11, VP: 150_000 }, 10],
  [900_000, { RankID: 15, VP: 1_200_000 }, 14],
  [1_500_000, { RankID: 15, VP: 1_200_000 }, 15],
  [1_500_000, { RankID: 16, VP: 2_000_000 }, 15],
  [0, { RankID: 40, VP: 1 }, 1],
])('%i points before %o are level %i', (points, next, level) => {
  expect(vipLevel(points, next)).toBe(level)
})
