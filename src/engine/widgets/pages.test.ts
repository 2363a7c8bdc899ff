/*
 * Checks which page numbers are offered for short and long lists, joined into one string where 0
 * marks a gap.
 */
import { expect, test } from 'vitest'
import { pagesToShow } from './pages'

test.each([
  [1, 1, '1'],
  [3, 5, '1 2 3 4 5'],
  [1, 12, '1 2 3 0 12'],
  [2, 12, '1 2 3 0 12'],
  [6, 12, '1 0 5 6 7 0 12'],
  [11, 12, '1 0 10 11 12'],
  [12, 12, '1 0 10 11 12'],
  [3, 6, '1 2 3 4 0 6'],
])('on page %i of %i the pages are %s', (page, pages, shown) => {
  expect(pagesToShow(page, pages).join(' ')).toBe(shown)
})
