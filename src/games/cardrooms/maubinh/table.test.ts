/*
 * Checks the table functions against a simulated server and at fixed times. The first test folds
 * pushes into a watched table with `follow` and compares it every second with a table freshly read
 * by `tableOf`. The others check when the steps of a comparison change and when its result may be
 * cleared.
 */
import { expect, it } from 'vitest'
import type { Push } from '#sandbox/hub'
import { dealFor } from '#sandbox/services/cardrooms/deal'
import { MauBinhTable } from '#sandbox/services/cardrooms/maubinh/Table'
import { bot } from '#sandbox/services/cardrooms/Sitter'
import { sampleSitter } from '#sandbox/services/cardrooms/sampleSitter'
import { withoutEmpty } from '../kit/testing'
import type { RoomRecord, TimerRecord } from './records'
import { sampleComparison } from './sampleTable'
import { follow, ownSeat, stepAt, type Table, tableOf, titleOf } from './table'

/** What the server's record can't tell: who is ready, what it says of the hand, how far the comparison is. */
const known = (table: Table) => ({
  ...table,
  check: null,
  comparison: table.comparison !== null,
  seats: table.seats.map(
    seat => seat && { ...seat, isReady: false, balance: table.comparison ? 0 : seat.balance, isPlaying: false },
  ),
})

it('shows the same to who joins at any moment as to who has watched from the start', () => {
  const told: Push[] = []
  const ownId = 100
  const sitters = [bot(0, 1000, []), sampleSitter(ownId, 500_000), bot(1, 1000, [])]
  // `tell` keeps the pushes as the own account receives them, so the watched table knows no more
  // than a real player.
  const server = new MauBinhTable(218, 1000, 4, {
    tell: make => told.push(...make(ownId)),
    deal: (players, each) => dealFor(players, each, []),
    rest: () => {},
  })
  for (const sitter of sitters) server.sit(sitter)
  const money = sitters.reduce((sum, { chips }) => sum + chips, 0)
  let now = 0
  // Reads `now` at each call. The first element of the message is its name and is dropped; empty
  // values are left out to test the defaults too.
  const join = () => {
    const [, ...args] = withoutEmpty(server.joined(ownId))
    return tableOf(...(args as [RoomRecord, TimerRecord]), ownId, now)
  }
  let watched = join()
  const seen = new Set<string>()
  for (; now < 400_000; now += 1000) {
    // Emptied before the check and the tick, so that the pushes of both are followed in this
    // round.
    told.length = 0
    // The player moves his cards about, as long as he has not been told that the time is over.
    const { cards } = ownSeat(watched)!
    // Moves the first card to the end, which shifts cards across all three lines.
    if (watched.phase === 'arranging' && now % 7000 === 0) server.check(ownId, [...cards.slice(1), cards[0]!])
    server.tick()
    for (const [name, ...args] of told) {
      watched = follow(watched, name, args, now)
      seen.add(name)
    }
    const joined = join()
    // In the last seconds nobody who joins can arrange any more.
    if (watched.phase === 'arranging' && joined.layDownAt === 0) continue
    expect(known(watched), `after ${told.map(([name]) => name)}`).toEqual(known(joined))
  }
  // Without this the loop could pass although some pushes never came.
  for (const name of ['startGame', 'checkSortChi', 'finishGame', 'haBai', 'showResult', 'updateGameSession'])
    expect(seen).toContain(name)
  // Chips only change hands, so the sum must be that of the start.
  expect(sitters.reduce((sum, { chips }) => sum + chips, 0)).toBe(money)
})

it.each([
  [
    [1, 2, 3],
    ['CHI 1', 'CHI 2', 'CHI 3', 'KẾT QUẢ', 'KẾT QUẢ'],
  ],
  [
    [1, 2, 3, 4],
    ['CHI 1', 'CHI 2', 'CHI 3', 'SO 3 CHI', 'KẾT QUẢ'],
  ],
  [[], ['KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ']],
  [[4], ['KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ', 'KẾT QUẢ']],
])('compares the lines %j for five seconds each', (indexes, titles) => {
  const steps = indexes.map(Index => ({ Index, AccountID: 1, Money: 0, ResultFamily: 0 as const }))
  const comparison = { startedAt: 1000, steps, hasInstantWin: false }
  const table = { ...sampleComparison(), comparison }
  expect([0, 5, 10, 15, 20].map(at => titleOf(table, stepAt(comparison, 1000 + at * 1000)))).toEqual(titles)
})

it('shows the whole comparison, even if the money is booked at once', () => {
  const table = sampleComparison()
  const { startedAt } = table.comparison!
  // Three lines take 15 seconds and the result 5 more. At 16 seconds step 4 has begun, which is
  // not above 3 + 1, so the very same table comes back; at 21 seconds it is step 5 and the table
  // is cleared.
  const booked = (seconds: number) => follow(table, 'updateAccount', [], startedAt + seconds * 1000)
  expect(booked(0)).toBe(table)
  expect(booked(16)).toBe(table)
  expect(booked(21)).toMatchObject({ phase: 'waiting', comparison: null })
})
