import { afterEach, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { loop } from '#engine/loop'
import { soon, useTables } from '#sandbox/services/tables/testing'
import { baccaratPushes } from '../baccarat/pushes'
import { BacaratBetSite, baccarat } from '../baccarat/rules'

const tables = useTables()
afterEach(() => void vi.restoreAllMocks())

it('who comes back to a hidden page while the result shows is told at once what he has won', async () => {
  const { table, pass } = await tables.sitDown(baccarat, baccaratPushes)
  const { control } = tables.portal
  const won = vi.fn()
  table.on('win', won)
  // An eight for the player, a seven for the banker. The round that runs already has its own cards.
  while (table.state.sessionId < 1) await pass(1)
  const running = table.state.sessionId
  control.force({ game: 'baccarat', result: [3, 7, 5, 13] })
  while (table.state.sessionId === running) await pass(1)
  await pass(5)
  expect(table.canBet).toBe(true)
  table.bet(BacaratBetSite.PLAYER)
  await soon(() => table.ownBets.length).toBe(1)
  const before = BalanceController.getBalance()

  // No frame is drawn from here on, but messages still come.
  await pass(21 + 3 + 3)
  expect(BalanceController.getBalance()).toBe(before + 10_000)
  expect(won).not.toHaveBeenCalled()
  const back = Date.now() + 13_000
  vi.spyOn(Date, 'now').mockReturnValue(back)
  loop.step(0.02)
  expect(won).toHaveBeenCalledWith(table.ownId, 10_000)
})
