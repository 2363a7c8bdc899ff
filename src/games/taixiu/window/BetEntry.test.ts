/*
 * Tests how a stake is entered with chips and digits, and how choosing a side keeps or clears it.
 */
import { expect, it } from 'vitest'
import { TaiXiuBetSide } from '../records'
import { BetEntry } from './BetEntry'

const { TAI, XIU } = TaiXiuBetSide

it('chips cannot exceed the balance, but typed digits can', () => {
  const entry = new BetEntry()
  entry.betValue = 250_000
  // 250,000 + 100,000 would be 350,000, so the balance of 300,000 is the limit.
  entry.addChip(100_000, 300_000)
  expect(entry.betValue).toBe(300_000)
  entry.addDigit(0)
  expect(entry.betValue).toBe(3_000_000)
})

it('deletes digits from the end, and accepts no number that is too large to be exact', () => {
  const entry = new BetEntry()
  // The leading zero vanishes, so the digits make 123 and one deletion leaves 12.
  for (const digit of [0, 1, 2, 3]) entry.addDigit(digit)
  entry.deleteDigit()
  expect(entry.betValue).toBe(12)
  for (let i = 0; i < 3; i++) entry.deleteDigit()
  expect(entry.betValue).toBe(0)
  // Fifteen nines are still a safe integer. A sixteenth would pass 2^53 - 1, so it and the rest
  // are ignored.
  for (let i = 0; i < 30; i++) entry.addDigit(9)
  expect(entry.betValue).toBe(999_999_999_999_999)
})

it('keeps the amount when the side changes, and forgets it when the entry closes', () => {
  const entry = new BetEntry()
  entry.choose(TAI)
  entry.addChip(5000, 1_000_000)
  entry.choose(XIU)
  expect(entry).toMatchObject({ betSide: XIU, betValue: 5000 })
  entry.choose(XIU)
  expect(entry).toMatchObject({ betSide: null, betValue: 0 })
})
