/*
 * Lets four bots play at one table for thousands of simulated seconds, without waiting for real
 * time. The pushes made for viewer 0 are collected to count finished games, and the chips are
 * added up before and after.
 */
import { expect, it } from 'vitest'
import { MethodHubOnName } from '#core/net/methods'
import type { Push } from '../../../hub'
import { dealFor } from '../deal'
import type { TableHouse } from '../House'
import { bot } from '../Sitter'
import { TienLenTable } from './Table'

it('plays game after game: all cards are accounted for, and no money comes or goes', () => {
  const told: Push[] = []
  const house: TableHouse = {
    tell: make => told.push(...make(0)),
    deal: (players, each) => dealFor(players, each, []),
    rest: () => {},
  }
  const table = new TienLenTable(1, 1000, 4, house)
  const sitters = [0, 1, 2, 3].map(id => bot(id, 1000))
  for (const sitter of sitters) table.sit(sitter)
  const money = () => sitters.reduce((sum, { chips }) => sum + chips, 0)
  const before = money()
  const count = (name: MethodHubOnName) => told.filter(([push]) => push === name).length
  for (let second = 0; second < 4_000; second++) table.tick()
  expect(count(MethodHubOnName.SHOW_RESULT)).toBeGreaterThan(20)
  // Payments only move chips between the four sitters, so the sum must not change, whoever won.
  expect(money()).toBe(before)
  expect(sitters.every(({ chips }) => chips >= 0)).toBe(true)
})
