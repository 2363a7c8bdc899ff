import { afterAll, beforeAll, beforeEach, vi } from 'vitest'
import { WebSocket } from 'ws'
import { BalanceController } from '#core/balance/BalanceController'
import { configure } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController, type SystemPopups } from '#core/popups/PopupController'
import { useDevice } from '#engine/device'
import { Node } from '#engine/node'
import { startSandbox } from './server'
import { TestClient } from './testing'

type Portal = Awaited<ReturnType<typeof startSandbox>>

/**
 * For tests of a game without pictures. It starts a portal, signs a player in, and records the messages that he gets.
 */
export function useGamePortal() {
  const told: string[] = []
  let sandbox: Portal
  beforeAll(async () => {
    vi.stubGlobal('WebSocket', WebSocket)
    useDevice({ onForeground: () => () => {} })
    sandbox = await startSandbox({ port: 0, dist: '/nowhere' })
    configure({ address: `${sandbox.address}/{label}` })
    ServerConnector.setToken((await new TestClient(sandbox.address).signIn()).token)
    LoginController.setLoginState(true)
  })
  afterAll(async () => {
    await sandbox.close()
    vi.unstubAllGlobals()
  })
  beforeEach(() => {
    told.length = 0
    const tell = (text: string) => void told.push(text)
    const popups: Partial<SystemPopups> = { alive: true, setBusy: () => {}, showMessage: tell, showMessageError: tell }
    PopupController.setPopupView(popups as SystemPopups)
    BalanceController.updateRealBalance(10_000_000)
  })
  return {
    told,
    get control() {
      return sandbox.control
    },
  }
}

/** The root of all nodes. A game's connection is a component, so it needs a node. */
export function openRoot() {
  const root = new Node()
  Node.plant(root)
  return root
}
