/*
 * Plays whole rounds on the sandbox's table and checks what one player's client makes of them. The
 * server's pushes go through `follow` one by one, and after a batch the result is compared with a
 * fresh "joinGame" read by `tableOf`, so the two ways to a table have to agree. Time is a counter
 * that `pass` moves on, so no test waits for real seconds. The tests then script bets, side bets,
 * departures and lost connections on top of that check.
 */
import { expect, test } from 'vitest'
import { MethodHubOnName } from '#core/net/methods'
import type { Push } from '#sandbox/hub'
import { BaCayTable } from '#sandbox/services/cardrooms/bacay/Table'
import { sampleSitter } from '#sandbox/services/cardrooms/sampleSitter'
import { cardsFrom } from '../kit/deck'
import { withSeat } from '../kit/seats'
import { withoutEmpty } from '../kit/testing'
import { controlsOf } from './actions'
import { BCState } from './codes'
import type { BCRoomInfo, BCTimer } from './records'
import { follow, resumed, type Table, tableOf } from './table'

const [me, ann, bob, cat] = [11, 12, 13, 14]

/**
 * The expected prizes show that hands go out in the order of sitting down. The sums are 20, 6 and
 * 19, which count as 10, 6 and 9; the fourth hand is three of a kind.
 */
const hands = ['9h 9s 2c', 'Ah 2s 3h', '8d 8s 3c', '5s 5h 5d'].map(cardsFrom)

/** Newcomers find other places than those who sat here before. */
const byId = (table: Table) => ({
  ...table,
  seats: table.seats.flatMap(seat => seat ?? []).sort((a, b) => a.id - b.id),
})
/** Side bets and prizes are told once. */
const withoutMoments = ({ seats, ...table }: Table) => ({
  ...table,
  seats: seats.map(seat => seat && { ...seat, sideBet: null, prize: null, change: 0 }),
})

/** Some servers write the stakes as texts. */
const withTexts = (push: Push): Push =>
  JSON.parse(
    JSON.stringify(push).replace(/"MinBet":\d+|"BetLogs":{.*?}/g, stakes => stakes.replace(/:(\d+)/g, ':"$1"')),
  )

/** A table with its player's own view of it, which every push brings up to date. */
function watch(write = (push: Push) => push) {
  let now = 1_000_000
  let seen: Table | null = null
  const moments: string[] = []
  // The record is copied first, so that the table read from it shares no object with the server's.
  const read = (push: Push) => {
    const [, room, timer] = write(push)
    return tableOf(structuredClone(room as BCRoomInfo), timer as BCTimer, me, now)
  }
  const server: BaCayTable = new BaCayTable(218, 1000, {
    deal: () => hands,
    rest: () => {},
    tell: make => {
      // Another player at the table hears the same.
      const [pushes = []] = [me, bob].map(make)
      for (const push of pushes) see(push)
      // Who goes is told so, too, and sits until then.
      if (!seen || pushes.some(([name]) => name === MethodHubOnName.PLAYER_LEAVE)) return
      // Both tables are read with the same clock, so the ends of the countdown must match too: 15
      // seconds left at 1,000,000 and 12 left at 1,003,000 both give 1,015,000.
      const joining = byId(withoutMoments(read(withoutEmpty(server.joined(me)))))
      expect(byId(withoutMoments(seen!)), `after ${moments.join(', ')}`).toEqual(joining)
    },
  })
  function see(push: Push) {
    const [name, ...args] = write(push)
    // `follow` needs a table to start from, so pushes before the first "joinGame" are dropped.
    if (!seen && name !== MethodHubOnName.JOIN_GAME) return
    seen = name === MethodHubOnName.JOIN_GAME ? read(push) : follow(seen!, name, args, now)
    moments.push(name)
  }
  return {
    server,
    read,
    moments,
    seen: () => seen!,
    pass(seconds: number) {
      for (let second = 0; second < seconds; second++) {
        // The clock moves before the tick, so that pushes sent by the tick are read with the new
        // time.
        now += 1000
        server.tick()
      }
    },
  }
}

test.each([
  ['numbers', undefined],
  ['texts', withTexts],
])('who joins in the midst of a round sees what others have watched from the start; stakes as %s', (_, write) => {
  const { moments, pass, read, seen, server } = watch(write)
  for (const id of [ann, me, bob]) server.sit(sampleSitter(id, 100_000))
  const until = (phase: BCState) => {
    while (seen().phase !== phase) pass(1)
  }
  until(BCState.BETTING)
  // Cat comes after the bets have begun and only watches. This must not take the stake controls
  // from the player.
  server.sit(sampleSitter(cat, 100_000))
  expect(controlsOf(seen(), { receives: false, hasAskedAll: false }).stake).toBe(true)
  server.bet(me, 1500)
  server.feed(me)
  pass(2)
  server.bet(bob, 1000)
  server.feed(bob)
  server.challenge(bob, me, 2000)
  const offer = { size: 2, amount: 2000, state: 'asked' } as const
  expect(seen().seats[2]?.sideBet).toEqual(offer)
  // Stands for a reconnection: a fresh "joinGame", completed with what the client knew before.
  const back = (before = seen()) => resumed(read(server.joined(me)), before)
  // Changed by hand, without a push, to get a bet that still waits for bob's answer.
  const agreed = withSeat(seen(), bob, { sideBet: { ...offer, state: 'asking' } })
  expect(back(agreed).seats[2]?.sideBet?.state, 'accepted without an answer').toBe('asking')
  server.accept(me, bob)
  expect(back().seats[2]?.sideBet, 'after a lost connection').toEqual({ size: 2, amount: 2000, state: 'accepted' })
  until(BCState.DEALER)
  pass(4)
  server.flip(bob)
  server.flip(me)
  until(BCState.FINISH)
  pass(2)
  expect(seen()).toMatchObject({ pot: 0, ownerId: ann })
  pass(3)
  // The player with 6 loses 1500 to the banker, 2000 to bob and his 1000 in the pot, together
  // 4500. Ann wins 1500 and 1000. Bob loses 1000 to her, but wins the side bet of 2000 and a pot
  // of 2000, half of it his own: 2000 in all.
  expect(seen().seats.slice(0, 3)).toMatchObject([
    { id: me, balance: 95_500, change: -4500, prize: { sum: '6', takesPot: false } },
    { id: ann, balance: 102_500, change: 2500, prize: { sum: '10', owner: 1 } },
    { id: bob, balance: 102_000, change: 2000, prize: { sum: '9', takesPot: true } },
  ])
  expect(byId(back())).toEqual(byId(seen()))
  server.leave(cat, '')
  const before = seen()
  while (seen().roundId === before.roundId) pass(1)
  const next = read(server.joined(me))
  // The round id differs now, so `resumed` must carry over no side bet or prize.
  expect(resumed(next, before), 'in the next round').toEqual(next)
  pass(40)
  expect(moments).toContain(MethodHubOnName.UPDATE_SESSION)
})

test('who leaves before the bets is out of the round, and who only watches does not become its banker', () => {
  const { pass, seen, server } = watch()
  const dan = 15
  for (const id of [ann, bob, me, dan]) server.sit(sampleSitter(id, 100_000))
  const untilRound = () => {
    const { roundId } = seen()
    while (seen().roundId === roundId) pass(1)
  }
  untilRound()
  server.leave(ann, '')
  // Cat sits down while bob is still the next in line, so she is at the table when his departure
  // calls for a new banker.
  server.sit(sampleSitter(cat, 100_000))
  server.leave(bob, '')
  expect(seen().ownerId).toBe(me)
  while (!seen().seats[0]!.prize) pass(1)
  // Nobody bets by hand here, yet dan loses one room bet of 1000 to the banker, 6 points against
  // 10. Cat has no part in the round.
  expect(byId(seen()).seats).toMatchObject([
    { id: me, change: 1000 },
    { id: cat, change: 0 },
    { id: dan, change: -1000 },
  ])

  untilRound()
  const { roundId } = seen()
  for (const id of [cat, dan]) server.leave(id, '')
  pass(60)
  expect(seen().roundId, 'alone').toBe(roundId)
})
