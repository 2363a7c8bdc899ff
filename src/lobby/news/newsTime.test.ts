/*
 * Checks that the time moves before the date and empty text stays empty.
 */
import { expect, test } from 'vitest'
import { newsTime } from './newsTime'

test.each([
  ['2019-03-21T19:25:07.497', '19:25 - 21/03/2019'],
  ['', ''],
])('%s becomes %s', (written, shown) => {
  expect(newsTime(written)).toBe(shown)
})
