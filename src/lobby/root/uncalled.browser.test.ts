/*
 * Checks when the wheel and the daily carrots open by themselves. Each row names the check, the
 * `LobbyController` method it may call, the server's reply and the expected number of calls.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { LobbyController } from '#core/controllers/LobbyController'
import { ServerConnector } from '#core/net/ServerConnector'
import { checkHaveDailyBonus, checkVQMMInfo } from './uncalled'

// Without this, the spies and their counts would carry over into the next row.
afterEach(() => void vi.restoreAllMocks())

test.each([
  ['the wheel', checkVQMMInfo, 'createVQMMView', { Quantity: 2, IsOpen: true }, 1],
  ['the wheel without turns', checkVQMMInfo, 'createVQMMView', { Quantity: 0, IsOpen: true }, 0],
  ['the wheel while it is closed', checkVQMMInfo, 'createVQMMView', { Quantity: 2, IsOpen: false }, 0],
  ['the carrots', checkHaveDailyBonus, 'createCarrotDailyBonusView', { IsInDay: false }, 1],
  ['carrots already taken', checkHaveDailyBonus, 'createCarrotDailyBonusView', { IsInDay: true }, 0],
  ['the carrots of a silent server', checkHaveDailyBonus, 'createCarrotDailyBonusView', undefined, 0],
] as const)('opens by itself or not: %s', async (_, check, window, reply, times) => {
  // An undefined reply stands for a silent server: the answer is not ok, and the check ends before
  // it reads any field.
  vi.spyOn(ServerConnector, 'sendRequest').mockResolvedValue(reply)
  const open = vi.spyOn(LobbyController, window).mockReturnValue(undefined as never)
  await check()
  expect(open).toHaveBeenCalledTimes(times)
})
