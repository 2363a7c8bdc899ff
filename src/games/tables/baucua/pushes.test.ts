import { afterEach, beforeEach, expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { MethodHubOnName } from '#core/net/methods'
import { LiveTable } from '../kit/LiveTable'
import { bauCuaPushes } from './pushes'
import { BauCuaBetSide, BauCuaPharse, bauCua } from './rules'

const account = { NickName: 'Ai', Avatar: 1, Balance: 50_000 }
let sent: unknown[] = []
let table: LiveTable<never>
let tell: Record<string, (...args: unknown[]) => void>

beforeEach(() => {
  sent = []
  LoginController.setUserId(5)
  const call = (send: (hub: unknown) => unknown) => send({ bet: (...values: unknown[]) => sent.push(values) })
  table = new LiveTable(bauCua, { call, insist: () => () => {}, expect: () => {} } as unknown as GameCalls) as never
  tell = bauCuaPushes(table) as typeof tell
  const own = [{ BetSide: 2, SummaryBet: '3000' }]
  const others = [[{ AccountID: 7, BetSide: 2, BetValue: 500 }]]
  const phase = { Phrase: String(BauCuaPharse.Betting), SessionID: 1 }
  tell[MethodHubOnName.JOIN_GAME]!({ Account: account }, phase, null, own, others)
  BalanceController.setBalance(account.Balance)
})
afterEach(() => table.end())

it('who sits down again finds his own bets, also if the list of all bets does not have them', () => {
  expect(table.ownBets).toEqual([{ accountId: 5, gate: BauCuaBetSide.Crab, value: 3000 }])
  expect(table.state.totals.get(BauCuaBetSide.Crab)).toBe(3500)
})

it('sends the gate as text, and takes no bets while the table has no phase', () => {
  table.bet(BauCuaBetSide.Deer)
  tell[MethodHubOnName.NOTIFY_CHANGE_PHRASE]!({ Phrase: BauCuaPharse.None, SessionID: 1 })
  expect(table.canBet).toBe(false)
  expect(table.ownBets).toHaveLength(1)
  expect(sent).toEqual([[1000, '6']])
})
