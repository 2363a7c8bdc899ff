/*
 * Checks streakOf; nine wins give 4 balls, since 9 / 2 is rounded down.
 */
import { expect, it } from 'vitest'
import { streakOf } from './streak'

it.each([
  [9, 0, 'win', 4],
  [0, 15, 'lose', 7],
  [1, 0, 'win', 0],
  [3, 2, 'win', 1],
  [0, 0, null, 0],
])('%i wins or %i losses in a row', (won, lost, kind, balls) => {
  expect(streakOf(won, lost)).toEqual({ kind, balls })
})
