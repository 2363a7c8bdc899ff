/*
 * Checks the buy-in range for balances around both limits, from one chip too few to more than the
 * maximum.
 */
import { expect, test } from 'vitest'
import { buyInRange } from './buyIn'

test.each([
  [1000, 100_000, { minimum: 20_000, maximum: 100_000 }],
  [1000, 1_000_000, { minimum: 20_000, maximum: 500_000 }],
  [1000, 20_000, { minimum: 20_000, maximum: 20_000 }],
  [1000, 19_999, null],
])('a stake of %i with a balance of %i', (stake, balance, range) => {
  expect(buyInRange(stake, balance)).toEqual(range)
})
