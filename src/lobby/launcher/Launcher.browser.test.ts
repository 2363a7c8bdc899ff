import { beforeEach, expect, test, vi } from 'vitest'
import { GameId } from '#core/config/games'
import { LoginController } from '#core/controllers/LoginController'
import { GameModules } from '#core/windows/GameModules'
import { Node } from '#engine/node'
import { Launcher } from './Launcher'

const lobby = { node: new Node(), activeNodeLobby: vi.fn(), activeNodeTopBar: vi.fn() }
const open = () => lobby.node.children.map(node => node.name)
let launcher: Launcher

beforeEach(() => {
  lobby.node.destroyChildren()
  vi.clearAllMocks()
  LoginController.setLoginState(true)
  const game = { create: (id: string) => new Node({ name: id }) }
  GameModules.provide({ taixiu: async () => game, minipoker: async () => game, sicbo: async () => game })
  launcher = new Launcher(lobby)
})

test('one full-screen game hides the lobby; the mini games stay above it', async () => {
  await launcher.joinGame(GameId.TAI_XIU)
  await launcher.joinGame(GameId.SIC_BO)
  await launcher.joinGame(GameId.SIC_BO)
  await launcher.joinGame(GameId.MINI_POKER)
  expect(open()).toEqual([GameId.SIC_BO, GameId.TAI_XIU, GameId.MINI_POKER])
  expect(lobby.activeNodeLobby.mock.calls).toEqual([[false]])

  launcher.destroyDynamicView()
  expect(open()).toEqual([GameId.TAI_XIU, GameId.MINI_POKER])
  expect(lobby.activeNodeLobby).toHaveBeenLastCalledWith(true)
  launcher.destroyAllMiniGameView()
  expect(open()).toEqual([])
})

test('while a game loads no other is opened, and none for a player who has left', async () => {
  const first = launcher.joinGame(GameId.TAI_XIU)
  await launcher.joinGame(GameId.MINI_POKER)
  LoginController.setLoginState(false)
  await first
  expect(open()).toEqual([])
})

test('what one player asked for does not open for the next, who need not wait for it', async () => {
  let arrive = () => {}
  const slow = new Promise<void>(resolve => (arrive = resolve))
  GameModules.provide({ sicbo: () => slow.then(() => ({ create: () => new Node({ name: 'sicbo' }) })) })
  const first = launcher.joinGame(GameId.SIC_BO)
  launcher.destroyAllMiniGameView()
  LoginController.clear()
  LoginController.setLoginState(true)
  await launcher.joinGame(GameId.MINI_POKER)
  arrive()
  await first
  expect(open()).toEqual([GameId.MINI_POKER])
})

test('a game whose script hangs lets the player open another one after a while', async () => {
  vi.useFakeTimers()
  GameModules.provide({ sicbo: () => new Promise(() => {}) })
  void launcher.joinGame(GameId.SIC_BO)
  await vi.advanceTimersByTimeAsync(29_000)
  await launcher.joinGame(GameId.MINI_POKER)
  expect(open()).toEqual([])
  await vi.advanceTimersByTimeAsync(2_000)
  vi.useRealTimers()
  await launcher.joinGame(GameId.MINI_POKER)
  expect(open()).toEqual([GameId.MINI_POKER])
})

test('a game that could not be fetched can be tried again', async () => {
  GameModules.provide({ sicbo: () => Promise.reject(new Error('offline')) })
  await launcher.joinGame(GameId.SIC_BO)
  expect(open()).toEqual([])
  GameModules.provide({ sicbo: async () => ({ create: () => new Node({ name: 'sicbo' }) }) })
  await launcher.joinGame(GameId.SIC_BO)
  expect(open()).toEqual(['sicbo'])
})
