/*
 * Checks how phone numbers are completed with an area code and how they are masked.
 */
import { expect, test } from 'vitest'
import { fullNumber, maskedNumber } from './numbers'

// Only a leading 0 is dropped: 0912003004 keeps its inner zeros. An empty area changes nothing.
test.each([
  ['84', '0912345678', '84912345678'],
  ['84', '912345678', '84912345678'],
  ['886', '0912003004', '886912003004'],
  ['', '0912345678', '0912345678'],
] as const)('the code "%s" before %s', (area, number, shown) => {
  expect(fullNumber(area, number)).toBe(shown)
})

// 'ab' has fewer than three characters, so all of it shows.
test('shows only the last digits of a number, however short it is', () => {
  expect(['0912345678', 'ab'].map(maskedNumber)).toEqual(['*******678', '*******ab'])
})
