/*
 * Pins down how `withBonus` rounds: 101 with 5 % is 106.05 and must give 106.
 */
import { expect, test } from 'vitest'
import { withBonus } from './bonus'

test.each([
  [2_000_000, 5, 2_100_000],
  [101, 5, 106],
  [100_000, 0, 100_000],
  [1_100_000, 7, 1_177_000],
])('%i with a bonus of %i %% gives %i', (amount, percent, received) => {
  expect(withBonus(amount, percent)).toBe(received)
})
