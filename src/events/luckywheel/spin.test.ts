/*
 * Checks that a ring rests inside the field that was won, and that the message and the statistics
 * agree on the prize.
 */
import { expect, it } from 'vitest'
import { bigRest, prizeText, smallRest, worthOf } from './spin'

it.each([
  ['the first prize', bigRest, 1, -55, -35],
  ['the last prize', bigRest, 12, -385, -365],
  ['the first free spins', smallRest, 1, -73, -31],
  ['the sixth, in the seventh place', smallRest, 6, -381, -340],
  ['the seventh, in the sixth place', smallRest, 7, -330, -288],
])('%s stops below the pointer', (_, restOf, prize, least, most) => {
  // The ends of the chance give the ends of the field: the first large prize has its middle at
  // 45°, so the angles run from floor(-45 + 10) = -35 to floor(-54.99998) = -55.
  const rests = [0, 0.5, 0.999_999].map(chance => restOf(prize, chance))
  expect(Math.min(...rests)).toBe(least)
  expect(Math.max(...rests)).toBe(most)
})

it.each([
  [50_000, 0, 'Bạn đã nhận được 50.000 ZOL', 50_000],
  [0, 10, 'Bạn đã nhận được 10 lượt quay', 3000],
  [5000, 10, 'Bạn đã nhận được 10 lượt quay và 5.000 ZOL', 8000],
  [0, 0, 'Chúc bạn may mắn lần sau', 0],
])('the message for %i with %i free spins', (PrizeValue, FreeSpinValue, text, worth) => {
  // Free spin prize 4 is worth 3000, but its name and worth count only when FreeSpinValue is above
  // 0.
  const result = { Response: 1, PrizeID: 1, PrizeValue, FreeSpinID: 4, FreeSpinValue, FreeSpinName: '10 lượt quay' }
  expect([prizeText(result), worthOf(result)]).toEqual([text, worth])
})
