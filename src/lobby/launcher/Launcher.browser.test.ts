/*
 * Runs the launcher with a bare node as the lobby and with game modules that create nothing but
 * named nodes. The children of that node therefore tell which games are open and in which order.
 * Each test gets a new launcher, but the login state, the balance and the game modules live in
 * shared objects, so the setup sets the login and the common modules again before each test. A
 * test that needs a slow or failing module provides its own on top.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { keepCardSeat } from '#core/session/cardSeat'
import { GameModules } from '#core/windows/GameModules'
import { Windows } from '#core/windows/Windows'
import { Node } from '#engine/node'
import { Launcher } from './Launcher'

const lobby = { node: new Node(), activeNodeLobby: vi.fn(), activeNodeTopBar: vi.fn() }
const open = () => lobby.node.children.map(node => node.name)
let launcher: Launcher

beforeEach(() => {
  lobby.node.destroyChildren()
  vi.clearAllMocks()
  // Without a login, joinGame returns at once and every test would see an empty lobby.
  LoginController.setLoginState(true)
  const game = { create: (id: string) => new Node({ name: id }) }
  GameModules.provide({
    taixiu: async () => game,
    minipoker: async () => game,
    sicbo: async () => game,
    eports: async () => game,
  })
  launcher = new Launcher(lobby)
})

// The second call for SIC_BO finds a living full-screen game and returns, so the lobby is hidden
// only once. SIC_BO is opened after TAI_XIU but stands first among the children, because mount
// gives the games over the lobby a higher z.
test('a game that fills the screen hides the lobby, and mini games lie above it', async () => {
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

// This route needs 10,000, so a balance of 0 is refused unless a seat is kept. The refused attempt
// of player 2 must leave the seat of player 1 alone: joinGame frees a seat only when there is no
// refusal.
test('a player without money comes back to his seat in a card room, and the next player on the device does not', async () => {
  GameModules.provide({ poker: async () => ({ create: id => new Node({ name: id }) }) })
  BalanceController.setBalance(0)
  const enter = async (player: number) => {
    LoginController.setUserId(player)
    await launcher.joinGame(GameId.POKER_TEXAS)
    const opened = open()
    launcher.destroyDynamicView()
    return opened
  }
  expect(await enter(1)).toEqual([])
  keepCardSeat(GameId.POKER_TEXAS)
  expect(await enter(2)).toEqual([])
  expect(await enter(1)).toEqual([GameId.POKER_TEXAS])
})

test('a logout closes all games but e-sports', async () => {
  // Each call is awaited, because a game requested while another is loading is dropped.
  for (const id of [GameId.ESPORTS, GameId.MINI_POKER, GameId.TAI_XIU, GameId.SIC_BO]) await launcher.joinGame(id)
  expect(open()).toHaveLength(4)
  launcher.destroyAllMiniGameView()
  expect(open()).toEqual([GameId.ESPORTS])
})

// The first call is not awaited, so the second finds `loading` set and returns. The logout comes
// before the module has arrived, so whileOpening gives false and nothing is mounted.
test('while a game is loading, no other can be opened, and it does not open after a logout', async () => {
  const first = launcher.joinGame(GameId.TAI_XIU)
  await launcher.joinGame(GameId.MINI_POKER)
  LoginController.setLoginState(false)
  await first
  expect(open()).toEqual([])
})

// `arrive` lets the module of the first player come in by hand, after the second player has opened
// his game. destroyAllMiniGameView clears `loading`, which frees the launcher at once. The check
// taken for the first player fails later, so his game is not mounted.
test('a game that one player has requested does not open for the next, who can open another at once', async () => {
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

// First the inactive lobby plays the part of an open treasure hunt, and mount returns before it
// creates a window or hides the lobby. Then the game arrives while the hunt is still loading, and
// mount closes the hunt, so its `create` is not called.
test('of a game and the treasure hunt, which both fill the screen, only the one that arrives first opens', async () => {
  const late = launcher.joinGame(GameId.SIC_BO)
  LobbyController.setLobbyActive(false)
  await late
  LobbyController.setLobbyActive(true)
  expect([open(), lobby.activeNodeLobby.mock.calls]).toEqual([[], []])

  const create = vi.fn(() => new Node())
  let arrive = () => {}
  const slow = new Promise<void>(resolve => (arrive = resolve))
  Windows.setParent(new Node())
  Windows.provide({ treasure: () => slow.then(() => ({ create })) })
  Windows.show('treasure')
  await launcher.joinGame(GameId.SIC_BO)
  arrive()
  // The wait gives the late module time to be dealt with. Checked at once, `create` would be
  // uncalled in any case.
  await vi.waitFor(() => expect(PopupController.isBusy).toBe(false))
  expect([open(), create.mock.calls]).toEqual([[GameId.SIC_BO], []])
})

// The wait for a module ends between 29 and 31 seconds. Before that, MINI_POKER is dropped because
// `loading` is still set; afterwards it opens.
test('when the script of a game does not arrive, the player can open another one after a while', async () => {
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

// whileOpening waits for the module with allSettled, so a rejection also clears `loading`, and the
// next attempt fetches again.
test('a game that could not be loaded can be opened again', async () => {
  GameModules.provide({ sicbo: () => Promise.reject(new Error('offline')) })
  await launcher.joinGame(GameId.SIC_BO)
  expect(open()).toEqual([])
  GameModules.provide({ sicbo: async () => ({ create: () => new Node({ name: 'sicbo' }) }) })
  await launcher.joinGame(GameId.SIC_BO)
  expect(open()).toEqual(['sicbo'])
})
