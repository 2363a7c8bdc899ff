import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { configure } from '#core/config/settings'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { HubName } from '#core/net/hubs'
import { MethodHubName } from '#core/net/methods'
import { ServerConnector } from '#core/net/ServerConnector'
import { useDevice } from '#engine/device'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { startSandbox } from '#sandbox/server'
import { TestClient } from '#sandbox/testing'
import { GameConnection } from './GameConnection'

// Nodes import PixiJS, and PixiJS needs a navigator, which Node.js does not have.
vi.hoisted(() => Object.assign(globalThis, { navigator: { userAgent: '' } }))

let portal: Awaited<ReturnType<typeof startSandbox>>
let wake = () => {}

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket)
  useDevice({
    onForeground(run) {
      wake = run
      return () => {}
    },
  })
  portal = await startSandbox({ port: 0, dist: '/nowhere' })
  configure({ address: `${portal.address}/{label}` })
  ServerConnector.setToken((await new TestClient(portal.address).signIn()).token)
  LoginController.setLoginState(true)
})
afterAll(async () => {
  await portal.close()
  vi.unstubAllGlobals()
})

it('connects again and loads the balance when the server is silent, also after the phone has slept', async () => {
  const root = new Node()
  Node.plant(root)
  const onEntered = vi.fn()
  const connection = new GameConnection({ hub: HubName.TLMNHub, pushes: {}, onEntered })
  root.attach(connection)
  connection.open()
  await expect.poll(() => onEntered.mock.calls.length).toBe(1)
  const refreshed = vi.spyOn(LobbyController, 'refreshAccountInfo').mockImplementation(() => {})

  const sleep = async () => {
    wake()
    await new Promise(done => setTimeout(done, 100))
    loop.step(3.1)
  }
  await sleep()
  expect(connection.isOpen).toBe(true)
  expect(refreshed).not.toHaveBeenCalled()
  portal.control.fault({ target: MethodHubName.PING_PONG, kind: 'ignore' })
  await sleep()
  await expect.poll(() => onEntered.mock.calls.length).toBe(2)
  // The balance may have changed in the meantime.
  expect(refreshed).toHaveBeenCalledTimes(1)

  // The same after a result that never came.
  connection.expect(() => true)
  loop.step(10.1)
  await expect.poll(() => onEntered.mock.calls.length).toBe(3)
  expect(refreshed).toHaveBeenCalledTimes(2)
  root.destroy()
})
