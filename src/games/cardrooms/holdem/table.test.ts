/*
 * Plays poker on the sandbox's table and checks that a view kept up to date by pushes equals one
 * read afresh. The helper watch holds the server, the player's view and a clock that moves only
 * with tick, and the tests act through it. The comparison runs inside tell, so a test can fail at
 * a push and not only at its own expectations. Two smaller tests pass codes and limits to follow
 * as texts.
 */
import { expect, test } from 'vitest'
import { MethodHubOnName } from '#core/net/methods'
import { cardsFrom } from '#games/cardrooms/kit/deck'
import type { Push } from '#sandbox/hub'
import type { TableHouse } from '#sandbox/services/cardrooms/House'
import { HoldemTable } from '#sandbox/services/cardrooms/holdem/Table'
import { sampleSitter } from '#sandbox/services/cardrooms/sampleSitter'
import { withoutEmpty } from '../kit/testing'
import { PKAction, PKHand, PKPhrase } from './codes'
import type { PokerTable } from './records'
import { follow, type Table, tableOf } from './table'

const [me, ann, bob, cat] = [11, 12, 13, 14]
const hands = ['As Ah', 'Kh Ks', '3c 4c', '9c 9d'].map(cardsFrom)

/** A table with its player's own view of it, which every push brings up to date. */
function watch() {
  let now = 1_000_000
  let seen: Table | null = null
  const moments: string[] = []
  // The record is copied, so later changes to the server's own objects cannot slip into the view
  // without a push.
  const read = ([, record]: Push) => tableOf(structuredClone(record as PokerTable), me, now)
  const house: TableHouse = {
    deal: () => hands,
    rest: () => {},
    tell: make => {
      const pushes = make(me)
      for (const push of pushes) see(push)
      // Who comes now sees the same. Who goes is told so, too, and sits until then.
      if (!seen || pushes.some(([name]) => name === MethodHubOnName.PLAYER_LEAVE)) return
      // The message lists the pushes so far, and the last one named is where the two views parted.
      expect(seen, `after ${moments.join(', ')}`).toEqual(read(withoutEmpty(server.joined(me))))
    },
  }
  const server = new HoldemTable(218, 1000, house, () => cardsFrom('2c 7d 9h Js Kd'))
  function see(push: Push) {
    const [name, ...args] = push
    // Pushes from before the player has joined, as when ann sits down first, have no table to be
    // applied to.
    if (!seen && name !== MethodHubOnName.JOIN_GAME) return
    seen = name === MethodHubOnName.JOIN_GAME ? read(push) : follow(seen!, name, args, now)
    moments.push(name)
  }
  const tick = () => {
    // The clock moves first, so the pushes of this tick are read with the new time.
    now += 1000
    server.tick()
  }
  const sit = (id: number, chips: number) => server.sit(sampleSitter(id, chips))
  const pass = (phase: PKPhrase) => {
    // Returns at once if the phase is already there. A phase that never comes would keep this loop
    // running.
    while (seen?.phase !== phase) tick()
  }
  return {
    server,
    tick,
    sit,
    pass,
    moments,
    // A getter, because seen is replaced with each push and a plain property would keep its first
    // value, null.
    get seen() {
      return seen!
    },
  }
}

test('who joins in the midst of a hand sees what others have watched from the start', () => {
  const table = watch()
  const { server, sit, pass } = table
  sit(ann, 50_000)
  sit(me, 50_000)
  sit(bob, 20_000)
  pass(PKPhrase.PRE_FLOP)
  sit(cat, 30_000)
  // The player's own seat comes first, the others follow clockwise.
  expect(table.seen.seats.map(seat => seat?.id)).toEqual([me, bob, cat, undefined, undefined, undefined, ann])
  const say = (id: number, action: PKAction, amount = 0) => {
    // There can be no open turn between two actions, so time runs until someone is asked.
    while (!table.seen.turn) table.tick()
    expect(server.act(id, action, amount), `the turn of ${id}`).toBe(true)
  }
  say(me, PKAction.RAISE, 3000)
  say(bob, PKAction.ALL_IN)
  say(ann, PKAction.FOLD)
  // Ann had 1000 of her 50,000 in the pot before she folded.
  expect(table.seen.seats[6]).toMatchObject({ isFolded: true, cards: [], bet: 1000, balance: 49_000 })
  // Bob is all in with 20,000 and the player has already bet 3000, so 17,000 are missing.
  expect(table.seen.allowed.map(({ Action, Min }) => [Action, Min])).toContainEqual([PKAction.CALL, 17_000])
  say(me, PKAction.CALL)
  server.leave(cat, '')
  pass(PKPhrase.FLOP)
  pass(PKPhrase.SHOW_DOWN)
  const result = { hand: PKHand.THREE_OF_A_KIND, cards: cardsFrom('Kh Ks') }
  // The player pays 20,000 of his 50,000 and wins the pot of 20,000 + 20,000 + 1000, which makes
  // 71,000.
  expect(table.seen.seats[0]).toMatchObject({ balance: 71_000, change: 21_000, result })
  // Running on into the next hand lets tell also compare the views while the old hand is cleared
  // away.
  pass(PKPhrase.WAITING)
  pass(PKPhrase.PRE_FLOP)
})

test('the phase of "startActionTimer" comes beside the record, and can be a text', () => {
  const table = watch()
  table.sit(me, 50_000)
  const [, record] = table.server.joined(me)
  // The phase goes in as a text and must come out as the number, since toBe does not convert.
  const next = follow(table.seen, MethodHubOnName.START_ACTION_TIMER, [record, null, String(PKPhrase.FLOP)], 0)
  expect(next.phase).toBe(PKPhrase.FLOP)
})

test('the limits of a raise are numbers, also when the server writes them as texts', () => {
  const table = watch()
  table.sit(me, 50_000)
  const raise = { Action: PKAction.RAISE, Min: '2000', Max: '50000' }
  // The fold comes without limits, and both must be read as 0.
  const turn = { AccountID: me, DefautAction: PKAction.FOLD, Actions: [raise, { Action: PKAction.FOLD }] }
  expect(follow(table.seen, MethodHubOnName.NOTIFY_START_ACTIONS, [14, turn], 0).allowed).toEqual([
    { Action: PKAction.RAISE, Min: 2000, Max: 50_000 },
    { Action: PKAction.FOLD, Min: 0, Max: 0 },
  ])
})
