/*
 * Plays both card games with five bots and a clock driven by hand, to show that a table keeps
 * dealing without any outside action and that chips only move between the sitters.
 */
import { expect, it } from 'vitest'
import type { MethodHubOnName } from '#core/net/methods'
import { MethodHubOnName as On } from '#core/net/methods'
import { BaCayTable } from './bacay/Table'
import { dealFor } from './deal'
import type { CardTable, TableHouse } from './House'
import { HoldemTable } from './holdem/Table'
import { bot } from './Sitter'

const tables: [string, MethodHubOnName, (house: TableHouse) => CardTable][] = [
  ["hold'em", On.NOTIFY_CHANGE_PHRASE, house => new HoldemTable(1, 1000, house)],
  ['Ba Cây', On.SHOW_PRIZE, house => new BaCayTable(1, 1000, house)],
]

it.each(tables)('%s goes on by itself for hours, and no money comes or goes', (_, sign, open) => {
  const told = new Map<string, number>()
  const table = open({
    // Counts messages by name, as the viewer with id 0 would get them.
    tell: make => {
      for (const [name] of make(0)) told.set(name, (told.get(name) ?? 0) + 1)
    },
    deal: (players, each, from) => dealFor(players, each, [], from),
    rest: () => {},
  })
  const sitters = [0, 1, 2, 3, 4].map(id => bot(id, 1000))
  for (const sitter of sitters) table.sit(sitter)
  const money = () => sitters.reduce((sum, { chips }) => sum + chips, 0)
  const before = money()
  for (let second = 0; second < 1200; second++) table.tick()
  // Finishes the running game first. In hold'em, chips already bet have left the sitters and are
  // missing from their sum until the winners are paid.
  while (sitters.some(({ id }) => table.isPlaying(id))) table.tick()
  expect(told.get(sign)).toBeGreaterThan(20)
  expect(money()).toBe(before)
  expect(sitters.every(({ chips }) => chips >= 0)).toBe(true)
})
