/*
 * Checks both directions of the exchange, including amounts that leave a remainder.
 */
import { expect, test } from 'vitest'
import { exchange } from './exchange'

// At the rate 0.00083, 100,500 is worth 83.415: 83 arrive, and 0.415 / 0.00083 = 500 stay behind.
test.each([
  ['Deposit', 100_000, 83, 0],
  ['Deposit', 1000, 0, 1000],
  ['Deposit', 100_500, 83, 500],
  ['Deposit', 0, 0, 0],
  ['Withdrawal', 83, 100_000, 0],
] as const)('%s of %s gives %s', (direction, amount, received, givenBack) => {
  expect(exchange(direction, amount)).toEqual({ received, sent: amount, givenBack })
})
