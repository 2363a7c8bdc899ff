/*
 * Checks that a table kept up to date by pushes stays equal to one read afresh from the server. A
 * sandbox game of bots runs in simulated seconds; the pushes for one player go through follow, and
 * after each tick the outcome is compared with tableOf for a new join. A second test covers the
 * order of seats that tableOf derives from the server's positions.
 */
import { expect, it, vi } from 'vitest'
import type { Push } from '#sandbox/hub'
import { numbersFrom } from '#sandbox/seeded'
import { dealFor } from '#sandbox/services/cardrooms/deal'
import type { TableHouse } from '#sandbox/services/cardrooms/House'
import { bot } from '#sandbox/services/cardrooms/Sitter'
import { TienLenTable } from '#sandbox/services/cardrooms/tienlen/Table'
import { withoutEmpty } from '../kit/testing'
import type { RoomRecord, TurnRecord } from './records'
import { follow, type Table, tableOf } from './table'

/** A server's table with four bots, one of whom we look over the shoulder. */
function serverTable(order: string[] = []) {
  const sitters = [0, 1, 2, 3].map(id => bot(id, 1000))
  const ownId = sitters[1]!.id
  const told: Push[] = []
  // Only the pushes made for ownId are collected, so the client state is built from what this one
  // player is told.
  const house: TableHouse = {
    tell: make => told.push(...make(ownId)),
    deal: (players, each) => dealFor(players, each, order),
    rest: () => {},
  }
  const server = new TienLenTable(218, 1000, 4, house)
  for (const sitter of sitters) server.sit(sitter)
  return { ownId, server, told }
}

/** What the server's record can't tell: who has passed, what a chop brought, and cards that lie face down. */
const known = ({ plays, seats, ...table }: Table) => ({
  ...table,
  plays: plays.filter(({ isClosed }) => !isClosed),
  seats: seats.map(seat => seat && { ...seat, hasPassed: false, change: seat.result && seat.change }),
})

it('shows the same to who joins at any moment as to who has watched from the start', () => {
  vi.spyOn(Math, 'random').mockImplementation(numbersFrom(7))
  const { ownId, server, told } = serverTable()
  let now = 0
  // Drops the push's name and hands the records to tableOf. It reads `now` when called, so its
  // deadlines are counted from the same moment as those of follow.
  const join = () => {
    const [, ...args] = withoutEmpty(server.joined(ownId))
    return tableOf(...(args as [RoomRecord, TurnRecord]), ownId, false, now)
  }
  let watched = join()
  const seen = new Set<string>()
  for (; now < 900_000; now += 1000) {
    // Emptied before the tick, so that no push is replayed twice.
    told.length = 0
    server.tick()
    for (const push of told) {
      const [name] = push
      const after = ([, ...args]: Push) => follow(watched, name, args, now)
      // A push must have the same effect with its empty lists left out. Both results start from
      // the same old state, because watched moves on only afterwards.
      expect(after(withoutEmpty(push)), `${name} without empty lists`).toEqual(after(push))
      watched = after(push)
      seen.add(name)
    }
    expect(known(watched), `after ${told.map(([name]) => name)}`).toEqual(known(join()))
  }
  // Without these pushes in the run, the comparisons above would pass without having tested them.
  for (const name of ['startGame', 'danhBai', 'boLuot', 'endRound', 'updateAccount', 'showResult'])
    expect(seen).toContain(name)
})

// A 0 is a free place. With [3, 0, 5, 4] and own id 5 the order starts at 5, goes on to 4, wraps
// round to 3 and ends with null. One against one, [0, 7, 0, 5] gives 5 and then the first taken
// place, 7.
it.each([
  ['for four, with free places where the server has them', false, [3, 0, 5, 4], [5, 4, 3, null]],
  ['one against one, the other one opposite', true, [0, 7, 0, 5], [5, 7]],
  ['one against one, alone', true, [5, 0], [5, null]],
])('seats players %s', (_, isSolo, Positions, expected) => {
  const player = (AccountID: number) => ({
    Account: { AccountID, NickName: '', Avatar: 1, Star: 0 },
    Status: 0,
  })
  const Players = Object.fromEntries(Positions.filter(id => id > 0).map(id => [id, player(id)]))
  const room = { Positions, Players, GameLoop: { Phrase: -1 }, MinBet: 1, SessionID: 1, CurrentGameLoopID: -1 }
  const turn = { State: { AccountID: 0, AllowedActions: [] }, TotalTime: 0, Time: 0 }
  expect(tableOf(room, turn, 5, isSolo, 0).seats.map(seat => seat?.id ?? null)).toEqual(expected)
})
