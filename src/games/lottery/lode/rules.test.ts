/*
 * Tests the betting rules and the day functions with tables of examples: the first refusal that a
 * player is told, the text and total of a bet, and days across the ends of months.
 */
import { expect, it } from 'vitest'
import { dayOfTime, daysAfter, drawDay, requestDay } from './dates'
import { checksOf, LodeType, totalOf, writeNumbers } from './rules'

const { DE, DE_DAU, LO, XIEN2, XIEN4 } = LodeType
const balance = 50_000

// `undefined` means that every condition holds. In the first row the stake is missing too, but the
// earlier text wins. In the last row the total of 60,000 is above the balance and still passes,
// because only the stake of 10,000 is compared.
it.each([
  [DE, [], null, 'VUI LÒNG CHỌN SỐ!'],
  [DE, [5], null, 'VUI LÒNG NHẬP TIỀN CƯỢC!'],
  [DE, [5], 0, 'TIỀN CƯỢC TỐI THIỂU 1.000!'],
  [DE, [5], 1000, undefined],
  [LO, [5], 4999, 'TIỀN CƯỢC TỐI THIỂU 5.000!'],
  [XIEN4, [1, 2, 3], 5000, 'VUI LÒNG CHỌN 4 SỐ!'],
  [XIEN4, [1, 2, 3, 4], 5000, undefined],
  [LO, [1, 2, 3], 50_001, 'SỐ DƯ KHÔNG ĐỦ!'],
  // The server judges the total.
  [LO, [1, 2, 3, 4, 5, 6], 10_000, undefined],
] as const)('way %i with %j for %j: %s', (type, numbers, stake, told) => {
  expect(checksOf(type, numbers, stake, balance).find(([holds]) => !holds)?.[1]).toBe(told)
})

it.each([
  [LO, [5, 37], '05,37', 20_000],
  [DE_DAU, [3, 7], '3,7', 20_000],
  [XIEN2, [12, 4], '12,04', 10_000],
] as const)('way %i sends %j as %s and costs %i', (type, numbers, written, total) => {
  const bet = { type, numbers, stake: 10_000 }
  expect([writeNumbers(bet), totalOf(bet)]).toEqual([written, total])
})

it('counts days over the ends of months and years', () => {
  expect(requestDay(daysAfter(drawDay('5/1/2024')!, -6))).toBe('12-30-2023')
  expect(requestDay(dayOfTime('2024-02-29T18:15:00')!)).toBe('2-29-2024')
  expect([drawDay('2024-01-05'), drawDay(null), dayOfTime('?')]).toEqual([null, null, null])
})
