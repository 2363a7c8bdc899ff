import { afterAll, beforeAll, beforeEach, vi } from 'vitest'
import { WebSocket } from 'ws'
import { BalanceController } from '#core/balance/BalanceController'
import { configure } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { standInForPopups } from '#core/popups/testing'
import { useDevice } from '#engine/device'
import { Node } from '#engine/node'
import { TestClient, useSandbox } from './testing'

/**
 * For tests of a game without pictures. It starts a portal, signs a player in, and records the messages that he gets.
 */
export function useGamePortal() {
  const told: string[] = []
  const sandbox = useSandbox()
  let onForeground = () => {}
  beforeAll(async () => {
    vi.stubGlobal('WebSocket', WebSocket)
    useDevice({
      onForeground(run) {
        onForeground = run
        return () => {}
      },
    })
    configure({ address: `${sandbox.address}/{label}` })
    ServerConnector.setToken((await new TestClient(sandbox.address).signIn()).token)
    LoginController.setLoginState(true)
  })
  afterAll(() => void vi.unstubAllGlobals())
  beforeEach(() => {
    told.length = 0
    standInForPopups(told)
    BalanceController.updateRealBalance(10_000_000)
  })
  /** Tells the client that the player has come back to it, for example after the phone has slept. */
  const wake = () => onForeground()
  return Object.assign(sandbox, { told, wake })
}

/** The root of all nodes. A game's connection is a component, so it needs a node. */
export function openRoot() {
  const root = new Node()
  Node.plant(root)
  return root
}
