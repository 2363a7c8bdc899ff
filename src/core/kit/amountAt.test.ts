/*
 * Checks rounding and limits: halfway from 400 to 700 is 550, which rounds down to 0 and is raised
 * to 400.
 */
import { expect, test } from 'vitest'
import { amountAt } from './amountAt'

test.each([
  [0.5, 10_000, 15_000, 12_000],
  [0, 10_000, 15_000, 10_000],
  [1, 10_000, 15_000, 15_000],
  [0, 1500, 9000, 1500],
  [1, 1500, 8200, 8000],
  [0.5, 400, 700, 400],
])('at %d between %i and %i the amount is %i', (progress, minimum, maximum, amount) => {
  expect(amountAt(progress, minimum, maximum)).toBe(amount)
})
