/*
 * Checks how the live table follows the pushes of bau cua, with a sample connection in place of a
 * hub. Before each test, player 5 joins during the betting phase with 3000 of his own on the crab,
 * while player 7 has 500 on the same gate.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { MethodHubOnName } from '#core/net/methods'
import { LiveTable } from '../kit/LiveTable'
import { bauCuaPushes } from './pushes'
import { BauCuaBetSide, BauCuaPharse, type BauCuaResult, bauCua } from './rules'

const account = { NickName: 'Ai', Avatar: 1, Balance: 50_000 }
let server: ReturnType<typeof sampleConnection>
let table: LiveTable<BauCuaResult>
let tell: Record<string, (...args: unknown[]) => void>

beforeEach(() => {
  server = sampleConnection()
  LoginController.setUserId(5)
  table = new LiveTable(bauCua, server)
  tell = bauCuaPushes(table) as typeof tell
  // The sum comes as text and has to end as the number 3000.
  const own = [{ BetSide: 2, SummaryBet: '3000' }]
  // Only player 7 is in this list, so the own bet can come only from the sums above.
  const others = [[{ AccountID: 7, BetSide: 2, BetValue: 500 }]]
  const phase = { Phrase: String(BauCuaPharse.Betting), SessionID: 1 }
  tell[MethodHubOnName.JOIN_GAME]!({ Account: account }, phase, null, own, others)
  BalanceController.setBalance(account.Balance)
})
afterEach(() => table.end())

it('who sits down again finds his own bets, also if the list of all bets does not have them', () => {
  expect(table.ownBets).toEqual([{ accountId: 5, gate: BauCuaBetSide.Crab, value: 3000 }])
  // 500 from the list and 3000 from the own sum.
  expect(table.state.totals.get(BauCuaBetSide.Crab)).toBe(3500)
})

it('sends the gate as text, and takes no bets while the table has no phase', () => {
  table.bet(BauCuaBetSide.Deer)
  tell[MethodHubOnName.NOTIFY_CHANGE_PHRASE]!({ Phrase: BauCuaPharse.None, SessionID: 1 })
  expect(table.canBet).toBe(false)
  expect(table.ownBets).toHaveLength(1)
  // The first chip is 1000 and Deer is 6. No "betSuccess" has come, so the own bets above still
  // hold just the one on the crab.
  expect(server.sent).toEqual([['bet', 1000, '6']])
})
