/*
 * Checks `courseOf` for the four kinds of bonus game after different numbers of picks. Each row
 * gives a kind, a number of picks and the expected course written as a short text, in which a null
 * `left` and a game that is not over leave no words.
 */
import { expect, it } from 'vitest'
import type { BonusKind } from '../theme'
import { BonusPrizeId } from './BonusPrizeId'
import { courseOf } from './course'

const prize = (PrizeValue: number, PrizeID: number = BonusPrizeId.P_X4) => ({ PrizeValue, PrizeID, Multiplier: 1 })
const key = prize(0, BonusPrizeId.P_KEY)
const rest = Array.from({ length: 8 }, () => prize(5))

const games = {
  doors: [prize(10), prize(20), prize(0)],
  tiles: [{ ...prize(10), Multiplier: 3 }, prize(0)],
  keys: [prize(10), key, prize(20), ...rest],
  chests: [key, prize(20), prize(30)],
}

// For keys after 2 picks, the prize of 10 and one key are done: won 10, multiplier 2 * (1 + 1) =
// 4, and 10 - (2 - 1) = 9 left, because the key does not count as a prize.
it.each<[BonusKind, number, string]>([
  ['doors', 0, 'won 0 x1'],
  ['doors', 2, 'won 30 x1'],
  ['doors', 3, 'won 30 x1 over'],
  ['tiles', 1, 'won 10 x3 left 11'],
  ['tiles', 2, 'won 10 x1 left 10 over'],
  ['keys', 0, 'won 0 x2 left 10'],
  ['keys', 2, 'won 10 x4 left 9'],
  ['keys', 10, 'won 65 x4 left 1'],
  ['keys', 11, 'won 70 x4 left 0 over'],
  ['chests', 1, 'won 0 x4 left 2'],
  ['chests', 3, 'won 50 x4 left 0 over'],
])('%s after %i picks: %s', (kind, picked, told) => {
  const BonusData = games[kind]
  const game = { BonusData, CurrentStep: 0, Position: '', Multiplier: 2, TotalStep: BonusData.length, PrizeValue: 0 }
  const { won, multiplier, left, isOver } = courseOf(kind, game, picked)
  const words = [`won ${won} x${multiplier}`, left === null ? '' : `left ${left}`, isOver ? 'over' : '']
  expect(words.filter(Boolean).join(' ')).toBe(told)
})
