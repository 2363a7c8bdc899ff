/*
 * Checks both directions of the estimate: 100.000 at 0.83 gives 83.000 VNĐ, or 120.481 ZOL,
 * rounded down from 120481.9.
 */
import { expect, test } from 'vitest'
import { dongFor, zolFor } from './exchange'

test.each([
  [100_000, 0.5, '50.000 VNĐ', '200.000 ZOL'],
  [100_000, 0.83, '83.000 VNĐ', '120.481 ZOL'],
  [1, 0.5, '0.5 VNĐ', '2 ZOL'],
  [0, 0.5, '0 VNĐ', '0 ZOL'],
  [null, 0.5, '0 VNĐ', '0 ZOL'],
])('%s at %s', (amount, rate, dong, zol) => {
  expect([dongFor(amount, rate), zolFor(amount, rate)]).toEqual([dong, zol])
})
