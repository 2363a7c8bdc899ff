/*
 * Runs `GameConnection` against a sandbox server that can be told to ignore calls. The tests wait
 * with `poll` until a call has really arrived, and only then move the loop's time past a limit.
 */
import { expect, it, vi } from 'vitest'
import { LobbyController } from '#core/controllers/LobbyController'
import { HubName } from '#core/net/hubs'
import { MethodHubName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { loop } from '#engine/loop'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { GameConnection } from './GameConnection'

const portal = useGamePortal()

it('connects again and loads the balance when the server is silent, also after the phone has slept', async () => {
  const root = openRoot()
  const onEntered = vi.fn()
  const connection = new GameConnection({ hub: HubName.TLMNHub, pushes: {}, onEntered })
  root.attach(connection)
  connection.open()
  await expect.poll(() => onEntered.mock.calls.length).toBe(1)
  const refreshed = vi.spyOn(LobbyController, 'refreshAccountInfo').mockImplementation(() => {})

  portal.wake()
  await expect.poll(() => connection.hub.isAnswered).toBe(true)
  // Just beyond the 3 seconds allowed after waking. The ping was answered, so nothing is connected
  // again.
  loop.step(3.1)
  expect(connection.isOpen).toBe(true)
  expect(refreshed).not.toHaveBeenCalled()
  portal.control.fault({ target: MethodHubName.PING_PONG, kind: 'ignore' })
  portal.wake()
  // The list is empty once the ignored ping has used up its fault.
  await expect.poll(() => portal.control.state().faults).toEqual([])
  loop.step(3.1)
  await expect.poll(() => onEntered.mock.calls.length).toBe(2)
  // The balance may have changed in the meantime.
  expect(refreshed).toHaveBeenCalledTimes(1)

  // The same after a result that never came.
  connection.expect(() => true)
  // The result is still owed after 10 seconds, so the game connects again.
  loop.step(10.1)
  await expect.poll(() => onEntered.mock.calls.length).toBe(3)
  expect(refreshed).toHaveBeenCalledTimes(2)
  root.destroy()
})

it('tells the player when the server does not let him in, and goes on trying', async () => {
  const root = openRoot()
  const onEntered = vi.fn()
  const told = vi.spyOn(PopupController, 'showMessageError')
  // As many faults as `insist` has attempts, so the whole first round fails.
  for (let i = 0; i < 3; i++) portal.control.fault({ target: MethodHubName.ENTER_LOBBY, kind: 'ignore' })
  const connection = new GameConnection({ hub: HubName.TLMNHub, pushes: {}, onEntered })
  root.attach(connection)
  connection.open()
  // In each round 10.1 seconds end the silent call and 3.1 more pass the pause before the next.
  // The third failure shows the message and reconnects, and with no fault left the player gets in.
  for (const left of [2, 1, 0]) {
    await expect.poll(() => portal.control.state().faults.length).toBe(left)
    loop.step(10.1)
    loop.step(3.1)
  }
  await expect.poll(() => onEntered.mock.calls.length).toBe(1)
  expect(told).toHaveBeenCalledTimes(1)
  root.destroy()
})
