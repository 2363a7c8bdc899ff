/*
 * Runs the portal views of the plain and the MD5 table against a sandbox server and checks what
 * reaches the lobby, the player and the table's window. A small view added to the controller plays
 * the window: it copies session, stakes, awards and connection into shared variables, which the
 * tests poll. Tests move the server on with `portal.control.pass` and the client's own waiting
 * times with `loop.step` or fake timers. The controllers are module constants, so their state
 * lasts from one test to the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController } from '#core/controllers/LobbyController'
import { LobbyTaiXiuController } from '#core/controllers/LobbyTaiXiuController'
import { LoginController } from '#core/controllers/LoginController'
import { moneyOrderText } from '#core/net/answer'
import { ServerConnector } from '#core/net/ServerConnector'
import { noteSignIn } from '#core/session/signedIn'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { TestClient } from '#sandbox/testing'
import { type SessionInfo, TaiXiuBetSide } from './records'
import type { Stakes } from './session'
import { type DiceController, TaiXiuController, TaiXiuMd5Controller } from './TaiXiuController'
import { TaiXiuMd5PortalView, TaiXiuPortalView } from './TaiXiuPortalView'

const { TAI, XIU } = TaiXiuBetSide
const { BETTING, END_BETTING, RESULT } = TaiXiuState
const root = openRoot()
const portal = useGamePortal()
const { told } = portal

let info: SessionInfo | null
let stakes: Stakes
let awards: number[]
let connected: boolean
let leave = () => {}

beforeEach(() => {
  awards = []
  info = null
  connected = false
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  // Several tests have called this already. Removing a view twice does no harm, because the views
  // are kept in a set.
  leave()
  root.destroyChildren()
})

const soon = (what: () => unknown) => expect.poll(what, { interval: 10 })

function run(portalView: TaiXiuPortalView) {
  const node = new Node()
  node.attach(portalView)
  root.add(node)
}

/** Opens the window of a table that is running behind the lobby. */
async function sit(controller: DiceController, name: string) {
  // The token has to be in place before the portal view runs, because a connection opens with the
  // token of that moment.
  ServerConnector.setToken((await new TestClient(portal.address).signIn(name)).token)
  LoginController.setLoginState(true)
  run(controller === TaiXiuController ? new TaiXiuPortalView() : new TaiXiuMd5PortalView())
  leave = controller.add({
    updateInfo: session => void (info = session),
    updateStakes: now => void (stakes = now),
    playEffectWin: award => void awards.push(award),
    updateConnection: isUp => void (connected = isUp),
  })
  // The portal view also connects by itself after its wait for the sign-in. Whichever comes second
  // finds `isAuthorized` set and does nothing, so one connection is opened.
  controller.connectHubTxAuthorize()
  // `info` alone proves nothing: `add` hands over the session that the controller still has from
  // an earlier test.
  await soon(() => connected && info !== null).toBe(true)
}

/**
 * Needs the view that `sit` adds, because it reads `info`. It returns at once if the table is in
 * this phase already, and after 90 steps in whatever phase it has reached.
 */
async function passTo(phase: TaiXiuState) {
  for (let second = 0; info?.CurrentState !== phase && second < 90; second++) {
    const last = info
    portal.control.pass({ seconds: 1 })
    // Each record is a new object, so a changed identity means that news has come, even within the
    // same phase. Waiting for it after each second keeps a short phase from being missed.
    await soon(() => info === last).toBe(false)
  }
}

it('the lobby gets countdown and stakes, and the table learns who plays here only when its window opens', async () => {
  // The player before him has closed the page without signing out.
  ServerConnector.setToken((await new TestClient(portal.address).signIn('demo02')).token)
  LoginController.setLoginState(false)
  portal.control.clearCalls()
  const board = { updateTimer: vi.fn(), updateTotals: vi.fn() }
  leave = LobbyTaiXiuController.add(board)
  run(new TaiXiuPortalView())
  await soon(() => board.updateTotals.mock.calls.length).toBeGreaterThan(0)
  expect(board.updateTimer).toHaveBeenCalledWith(expect.any(Number), BETTING)

  ServerConnector.setToken((await new TestClient(portal.address).signIn('demo01')).token)
  LoginController.setLoginState(true)
  const { updateTotals } = board
  // Forgets the guest's messages, so that the next wait ends with totals that came after the
  // sign-in.
  updateTotals.mockClear()
  portal.control.pass({ seconds: 2 })
  await soon(() => updateTotals.mock.calls.length).toBeGreaterThan(0)
  const calls = (target: string) => portal.control.calls({ target }).map(({ account }) => account)
  expect(calls('signalr/connect')).toEqual([null])
  // The window must be there before the connection opens, because `onOpen` enters the table's
  // lobby only while a window is open.
  const closeWindow = TaiXiuController.add({})
  TaiXiuController.connectHubTxAuthorize()
  await soon(() => calls('luckydiceHub/EnterLobby')).toEqual(['demo01'])
  expect(calls('signalr/negotiate')).toEqual([null, 'demo01'])
  expect(calls('signalr/connect')).toEqual([null, 'demo01'])
  closeWindow()
})

it.each([
  ['takes a moment', 1, ['demo01']],
  ['is slow', 6, [null, 'demo01']],
])('a remembered player hears how his old bet ends, also when the sign-in %s', async (_, seconds, players) => {
  const { token } = await new TestClient(portal.address).signIn('demo01')
  // Only the timeouts are faked: the wait for a slow sign-in then passes at will.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  LoginController.setLoginState(false)
  portal.control.clearCalls()
  const connected = () => portal.control.calls({ target: 'signalr/connect' }).map(({ account }) => account)
  let signIn = () => {}
  // The sign-in stays pending until the test calls `signIn`.
  noteSignIn(new Promise<void>(resolve => (signIn = resolve)))
  run(new TaiXiuPortalView())
  await vi.advanceTimersByTimeAsync(seconds * 1000)
  // After 1 second the list is still empty, as the view is waiting. After 6 seconds it has given
  // up and connected as a guest, which gives `[null]`.
  await soon(connected).toEqual(players.slice(0, -1))
  // Token and login state come before `signIn`, because the view reads both as soon as the sign-in
  // has ended.
  ServerConnector.setToken(token)
  LoginController.setLoginState(true)
  signIn()
  await soon(connected).toEqual(players)
  expect(portal.control.calls({ target: 'luckydiceHub/EnterLobby' })).toEqual([])
})

it('does not enter the table again when the line returns after the window was closed', async () => {
  await sit(TaiXiuController, 'demo01')
  const entries = () => portal.control.calls({ target: 'luckydiceHub/EnterLobby' }).length
  await soon(entries).toBe(1)
  leave()
  const updateTotals = vi.fn()
  leave = LobbyTaiXiuController.add({ updateTimer() {}, updateTotals })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  portal.control.drop({ hub: 'luckydiceHub' })
  updateTotals.mockClear()
  // Each poll moves the client by 100 ms, so that it connects again, and the server by a second,
  // so that it sends. New totals prove that the line is back.
  await soon(() => {
    vi.advanceTimersByTime(100)
    portal.control.pass({ seconds: 1 })
    return updateTotals.mock.calls.length
  }).toBeGreaterThan(0)
  expect(entries()).toBe(1)
})

it('enters the lobby of the table also when the player has opened the window first', async () => {
  ServerConnector.setToken((await new TestClient(portal.address).signIn('demo02')).token)
  LoginController.setLoginState(true)
  // No portal view has run in this test yet, so the view has to notice the open window by itself
  // when it connects.
  leave = TaiXiuController.add({})
  portal.control.clearCalls()
  run(new TaiXiuPortalView())
  await soon(() => portal.control.calls({ target: 'luckydiceHub/EnterLobby' }).length).toBe(1)
})

it.each([
  ['plain', TaiXiuController, 'taixiu', 2],
  ['MD5', TaiXiuMd5Controller, 'taixiumd5', 0],
])('the %s table accepts bets, tells the player about refused ones, and pays', async (_, controller, game, wait) => {
  await sit(controller, 'demo01')
  // The running session has published the hash of its dice, so only the next one can be forced.
  for (let i = 0; i < 2; i++) portal.control.force({ game, result: [6, 6, 5] })
  // Going through RESULT first makes sure that a new session is reached. `passTo(BETTING)` alone
  // would return at once during the betting of the running one.
  await passTo(RESULT)
  await passTo(BETTING)
  expect(controller.bet(50_000, TAI)).toBe(true)
  await soon(() => stakes.own).toEqual([50_000, 0])
  expect(told).toContain('Đặt cược thành công!')
  // The message that changed the stakes also stored this balance, in the same handler. A higher
  // one later must therefore come from the payout.
  const afterBet = BalanceController.getBalance()
  controller.bet(50_000, XIU)
  await soon(() => told).toContain('Không được đặt hai bên cùng một phiên (-16)')

  await passTo(RESULT)
  await soon(() => BalanceController.getBalance()).toBeGreaterThan(afterBet)
  // The balance rises as soon as the win arrives, but the effect waits for the table's configured
  // time. The MD5 table has no wait, so 0.01 seconds are enough there; the steps below add 9 ×
  // 0.25 = 2.25 seconds for the plain one.
  loop.step(0.01)
  expect(awards.length > 0).toBe(wait === 0)
  for (let i = 0; i < 9; i++) loop.step(0.25)
  expect(awards.length).toBeGreaterThan(0)
})

it('tells who has summoned the dragon, but not while the player has a stake', async () => {
  const show = vi.spyOn(LobbyController, 'createFxSummonDragon').mockImplementation(() => {})
  await sit(TaiXiuController, 'vip02')
  await passTo(BETTING)
  portal.control.force({ game: 'taixiu', result: 'dragon' })
  TaiXiuController.bet(20_000, TAI)
  await soon(() => stakes.own).toEqual([20_000, 0])
  // This call shows that the dragon's award has arrived. No view here reveals dice, which would
  // also cause it.
  const paid = vi.spyOn(LobbyController, 'refreshAccountInfo').mockImplementation(() => {})
  await passTo(TaiXiuState.PREPARE_NEW_SESSION)
  await soon(() => paid.mock.calls.length).toBeGreaterThan(0)
  expect(show).not.toHaveBeenCalled()
  // The first record of a new session replaces the player's stakes, so `isPlaying` turns false and
  // the waiting winners are shown.
  await passTo(BETTING)
  await soon(() => show.mock.calls.length).toBe(1)
  expect(LobbyTaiXiuController.eventWinnerResult).toMatchObject({ NickNameWin: expect.any(String) })
})

it('tells the player when a bet cannot be sent, and has the right stakes after a lost connection', async () => {
  await sit(TaiXiuController, 'demo02')
  await passTo(BETTING)
  TaiXiuController.bet(20_000, XIU)
  await soon(() => stakes.own).toEqual([0, 20_000])
  // Runs past the time allowed for an answer. The first bet was answered, so no warning may
  // appear.
  loop.step(10)
  expect(told).not.toContain(moneyOrderText)
  // The answer is lost, but the server's message about the bet shows that it was taken.
  portal.control.fault({ target: 'luckydiceHub/Bet', kind: 'mute' })
  TaiXiuController.bet(20_000, XIU)
  await soon(() => stakes.own).toEqual([0, 40_000])
  loop.step(10)
  expect(told).not.toContain(moneyOrderText)
  portal.control.fault({ target: 'luckydiceHub/Bet', kind: 'ignore' })
  TaiXiuController.bet(20_000, XIU)
  loop.step(10)
  expect(told).toContain(moneyOrderText)
  // Emptied in place, because the sandbox writes to this same array. The next warning must then
  // come from the failed bet, without any waiting time.
  told.length = 0
  portal.control.fault({ target: 'luckydiceHub/Bet', kind: 'fail' })
  TaiXiuController.bet(20_000, XIU)
  await soon(() => told).toContain(moneyOrderText)
  await passTo(END_BETTING)
  TaiXiuController.bet(20_000, XIU)
  await soon(() => told).toContain('Hết thời gian đặt cược (-14)')
  // The line drops after betting has ended, when a session record normally leaves the stakes
  // alone. They must still be the same after the new connection.
  const { own } = stakes

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  portal.control.drop({ hub: 'luckydiceHub', forget: true })
  await soon(() => connected).toBe(false)
  expect(TaiXiuController.bet(20_000, XIU)).toBe(false)
  await soon(() => {
    vi.advanceTimersByTime(100)
    return connected
  }).toBe(true)
  await soon(() => stakes.own).toEqual(own)

  // No message came for minutes. The connection looks open but may be dead, so a new one is opened.
  info = null
  // 3 seconds are below the 4 seconds of silence that the view accepts, so waking changes nothing.
  // The 300 seconds below exceed them, and `open` reports the lost connection at once.
  vi.advanceTimersByTime(3000)
  portal.wake()
  expect(connected).toBe(true)
  vi.setSystemTime(Date.now() + 300_000)
  portal.wake()
  expect(connected).toBe(false)
  await soon(() => info?.SessionID).toBeGreaterThan(0)
  expect(stakes.own).toEqual(own)
})
