/*
 * Plays server messages into a live table that has no real connection, then checks its state and
 * the events it emits. The cases centre on messages that come late, repeatedly, as text or in a
 * different order, and on what may carry over from one round to the next. The tests share one
 * `table` variable, which is ended after each of them. The player's own id is 5, so account 7 is
 * somebody else.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { noAnswerText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { BacaratMapGameState, baccarat } from '../baccarat/rules'
import { XXGate, type XXResult, XXState, xocDia } from '../xocdia/rules'
import { nobody, sumOf } from './bets'
import { LiveTable } from './LiveTable'
import { tablePushes } from './tablePushes'

const even: XXResult = { BigGate: XXGate.EVEN, SmallGate: 0 }
const odd: XXResult = { BigGate: XXGate.ODD, SmallGate: XXGate.THREE_UP }
const bets = [{ accountId: 7, gate: 1, value: 500 }]
const codes = Object.values(XXState)
const hasResult = (code: number) => code === XXState.OPEN_PLATE || code === XXState.SHOW_RESULT

/**
 * Nothing sent through this connection gets an answer, and the table counts as disconnected until
 * `connected` or `join` is called.
 */
const newTable = () => new LiveTable(xocDia, { call: () => null, insist: () => () => {}, expect: () => {} })

/** As the server tells who sits down: first the phase, then the bets on the table. */
function sitDown(table: LiveTable<XXResult>, code: number, round: number, result: XXResult) {
  table.enter(code, round, { result: hasResult(code) ? result : null })
  table.setBets(bets)
}

const seenOn = ({ state: { phase, result, lit, bets } }: LiveTable<XXResult>) => ({ phase, result, lit, bets })

let table = newTable()
// `ownId` asks for the id on each read, so it does not matter that the first table was made before
// this.
beforeAll(() => LoginController.setUserId(5))
afterEach(() => table.end())

it.each(codes.flatMap(left => codes.map(back => [left, back])))(
  'who leaves in phase %i and is back in phase %i of the next round sees that round only',
  (left, back) => {
    table = newTable()
    sitDown(table, left, 1, even)
    // Lit gates are part of the old round, so they too must be gone after the return.
    if (hasResult(left)) table.light([1])
    const settled = vi.fn()
    table.on('settle', settled)
    sitDown(table, back, 2, odd)
    const newcomer = newTable()
    sitDown(newcomer, back, 2, odd)
    expect(seenOn(table)).toEqual(seenOn(newcomer))
    // Clearing the old round drops its payout before emptying the bets. Otherwise the empty list
    // would settle the old result again.
    expect(settled.mock.lastCall?.[0]).toEqual(back === XXState.SHOW_RESULT ? xocDia.winners(odd) : undefined)
    newcomer.end()
  },
)

it('does not take the time of one phase for the next one', () => {
  table = newTable()
  table.enter(XXState.BETTING, 1, { seconds: 20 })
  // No seconds are given here, so the 20 would stay if the new phase did not clear the countdown.
  table.enter(XXState.OPEN_PLATE, 1)
  expect(table.countdown.left).toBe(0)
})

it('pays the chips that are laid while the result shows', () => {
  table = newTable()
  const told: string[] = []
  table.on('bets', () => told.push('bets'))
  table.on('settle', () => told.push('settle'))
  sitDown(table, XXState.SHOW_RESULT, 1, even)
  // `enter` settles before there are chips, so `setBets` has to settle again after its own `bets`
  // event.
  expect(told.at(-1)).toBe('settle')
})

it('after a short cut the chips still wait until the cards are turned over', () => {
  // The payout measures elapsed time by the clock, so the clock must be fake before the result
  // arrives.
  vi.useFakeTimers({ toFake: ['Date'] })
  // This local table hides the shared one, so `afterEach` does not end it.
  const table = new LiveTable(baccarat, sampleConnection())
  const settled = vi.fn()
  table.on('settle', settled)
  const cards = { PlayerCard1: 1, PlayerCard2: 2, PlayerCard3: 3, BankerCard1: 4, BankerCard2: 5, BankerCard3: 6 }
  const tell = (seconds: number) => {
    table.enter(BacaratMapGameState.SHOW_RESULT, 1, { result: { GateData: '2', ...cards }, seconds })
    table.setBets(bets)
  }
  tell(16)
  vi.advanceTimersByTime(3000)
  tell(13)
  // The phase settles with 7 and the bets that follow at once settle with 7 again. The repeated
  // phase keeps the first payout and settles nothing. Its bets get what is left after 3 seconds: 7
  // - 3 = 4.
  expect(settled.mock.calls.map(([, times]) => times.lose)).toEqual([7, 7, 4])
  table.end()
  vi.useRealTimers()
})

it('tells a player who bets without a connection why he cannot', () => {
  const tell = vi.spyOn(PopupController, 'showMessageError').mockReturnValue()
  table = newTable()
  // Without seconds the time is unknown, which does not count as too late.
  table.enter(XXState.BETTING, 1)
  expect(table.isBetting).toBe(true)
  table.bet(XXGate.EVEN)
  expect(tell.mock.calls).toEqual([[noAnswerText]])
  tell.mockRestore()
})

it('reads numbers that a server writes as text', () => {
  table = newTable()
  const settled = vi.fn()
  table.on('settle', settled)
  table.enter(String(XXState.BETTING), '1')
  for (const amount of ['1000', 500, '20000']) table.taken('7', amount, '4', '5000')
  // The bets of account 7 waited until this phase began: 1000 + 500 + 20000 = 21500. The session
  // must equal the earlier '1' as a number, or the round would be cleared.
  table.enter(XXState.SHOW_RESULT, 1, { result: { BigGate: '4', SmallGate: '5' } as never })
  expect(table.state.totals).toEqual(new Map([[XXGate.EVEN, 21_500]]))
  expect(settled.mock.lastCall?.[0]).toEqual([XXGate.EVEN, XXGate.FOUR_UP])
})

it.each([
  ['only as sums', ['sums']],
  ['first as sums, then one by one', ['sums', 'bets']],
  ['first one by one, then as sums', ['bets', 'sums']],
  ['first without their owner, then as sums', ['unnamed', 'sums']],
])('a player who comes back sees his own bets if the server sends them %s', (_, order) => {
  table = newTable()
  table.enter(XXState.BETTING, 1)
  const own = [
    { accountId: table.ownId, gate: XXGate.EVEN, value: 500 },
    { accountId: table.ownId, gate: XXGate.EVEN, value: 1000 },
  ]
  for (const told of order)
    if (told === 'bets') table.setBets([...own, ...bets])
    else if (told === 'unnamed') table.setBets(own.map(bet => ({ ...bet, accountId: nobody })))
    else table.completeOwnBets(new Map([[XXGate.EVEN, 1500]]))
  // Sums alone add one bet of 1500. After the single bets, 1500 - 500 - 1000 leaves nothing to
  // add. Bets without an owner are claimed while they fit into the sum.
  expect(sumOf(table.ownBets)).toBe(1500)
  expect(table.state.totals.get(XXGate.EVEN)).toBe(1500)
  expect(table.state.hasBet).toBe(true)
})

it('keeps a win to its own round, and shows the new balance in any case', () => {
  table = newTable()
  const late: (() => void)[] = []
  const owner = { say: () => {}, setAway: () => {}, leave: () => {} }
  // Delayed calls are collected here instead of run, as on a hidden page.
  const pushes = tablePushes(table, owner, (_seconds, run) => late.push(run))
  const label = { updateBalance: vi.fn() }
  BalanceController.addBalanceView(label)
  const shown = vi.fn()
  table.on('win', shown)
  table.on('totalWin', shown)
  sitDown(table, XXState.SHOW_RESULT, 1, even)
  const tell = pushes as Record<string, (...args: unknown[]) => void>
  tell.vipPlayers!([{ AccountID: 7, Account: { NickName: 'An', Avatar: 1, Balance: 100 } }])
  const other = () => table.state.seats[1]?.balance
  tell.winResult!({ Award: 900, Balance: 5900 })
  tell.winResultVip!([{ AccountID: 7, Award: 900, Balance: 1000 }])
  tell.totalWinMoney!(900)
  expect(other()).toBe(100)
  // While the page is hidden its timers wait. They run when the player comes back.
  table.enter(XXState.BETTING, 2)
  // Clearing the old round shows the stored balance, before any delayed call has run.
  expect(other()).toBe(1000)
  for (const run of late) run()
  expect(shown).not.toHaveBeenCalled()
  expect(label.updateBalance).toHaveBeenLastCalledWith(5900)
  // The balance controller is shared, so the label must not stay registered.
  BalanceController.removeBalanceView(label)
})
