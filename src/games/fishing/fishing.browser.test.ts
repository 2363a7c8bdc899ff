/*
 * Runs the fishing game in a real page against a fake server, from login to the closing of the
 * window. Before each test a new server and a new lobby are made, and the test starts once the
 * login is done and the balance has arrived. Tests then press buttons by their text, push events
 * or change the server's replies, and compare the requests made, the texts shown and the shared
 * `account`. Game time moves on with explicit `loop.step` calls where a test needs it, while
 * `soon` waits for whatever arrives later.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText, noAnswer } from '#core/net/answer'
import { loadFirstPictures } from '#core/pictures'
import { PopupController } from '#core/popups/PopupController'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { press } from '#engine/testButtons'
import { afterMs } from '#engine/wallclock'
import { countInPage } from '../../../tests/drawing'
import { Lobby } from './lobby/Lobby'
import { account } from './net/account'
import { ShootFishNetworkClient } from './net/ShootFishNetworkClient'
import { FishingServer, fishAt, shown } from './testing'

/** A busy machine draws slowly, so the test waits for a long time. */
const soon = (check: () => void) => vi.waitFor(check, { timeout: 60_000 })

let server: FishingServer
let lobby: Lobby
/**
 * These spies still call the real methods, so popups open as usual while their calls are recorded.
 */
const told = vi.spyOn(PopupController, 'showMessage')
const warned = vi.spyOn(PopupController, 'showMessageError')
const left = vi.spyOn(LobbyController, 'destroyDynamicView')

beforeAll(async () => {
  countInPage()
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;width:350px;height:197px'
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
})
beforeEach(async () => {
  // Forgets the calls of the test before but keeps the spies, which are created only once.
  vi.clearAllMocks()
  server = new FishingServer()
  await loadSheet('fishing')
  lobby = new Lobby()
  stage.root.add(lobby)
  // The list must match exactly: a second request during the start would fail here.
  await soon(() => expect(server.routes()).toEqual(['pomvulogin']))
  await soon(() => expect(account.CoinFish).toBe(server.cash))
})
// Destroying the lobby also closes its connection, so the next test begins with its own login.
afterEach(() => stage.root.destroyChildren())

async function sitDown() {
  press('Phòng 1')
  // The jackpot is the last request on the way to a table, so after it the seat is taken and the
  // table has been asked for.
  await soon(() => expect(server.routes().at(-1)).toBe('getJackpot'))
  await soon(() => expect(shown()).toContain('5.000'))
}

test('after a lost connection the player is at his table again, and was not charged for any shot', async () => {
  await sitDown()
  // Empties the record, so that the check below sees only what follows the lost connection.
  server.asked.length = 0
  server.drop()
  // Automatic fire starts while there is no connection. A shot sent or charged now would show up
  // in the list of routes or in the balance.
  press('Tự động')
  loop.step(0.2)
  await soon(() => expect(server.routes()).toEqual(['pomvulogin', 'play', 'state', 'getJackpot']))
  expect(account.CoinFish).toBe(server.cash)
  expect(left).not.toHaveBeenCalled()
})

test('after the tab was hidden, the table is loaded again, and the player goes on where he was', async () => {
  server.fishs = [fishAt(3, 0, 0)]
  await sitDown()
  press('Tăng cược')
  press('Tự động')
  press('Tuỳ chọn')
  press('Hướng dẫn')
  // The jackpot is put on the screen before the reload, to prove that the reload does not remove
  // it.
  server.push('OnUpdateCash', { playerId: server.me.playerId, cash: server.cash + 70_000, scr: 2 })
  await soon(() => expect(shown()).toContain('NỔ HŨ'))
  server.asked.length = 0
  const clock = vi.spyOn(Date, 'now')
  // The spy still passes the real time through here. The next step then sees a clock that is 60
  // seconds ahead, as after a hidden tab.
  const later = Date.now() + 60_000
  clock.mockReturnValue(later)
  loop.step(0.02)
  clock.mockRestore()
  // Automatic fire may send shots at any moment, so they are left out. Neither a login nor `play`
  // may appear, because connection and seat are kept.
  await soon(() => expect(server.routes().filter(route => route !== 'shoot')).toEqual(['state', 'getJackpot']))
  expect(shown()).toContain('NỔ HŨ')
  // Without this, a shot from before the reload could satisfy the next check.
  server.asked.length = 0
  await soon(() => {
    loop.step(0.1)
    // Type 2 shows that the raised bet has survived as well as the automatic fire.
    expect(server.asked).toContainEqual({ route: 'shoot', data: expect.objectContaining({ type: 2 }) })
  })
  expect(shown()).toContain('HƯỚNG DẪN')
})

test("a touch of the player's own seat is no shot", async () => {
  await sitDown()
  // The stage is four times smaller here.
  const touched = (x: number, y: number) => stage.hit(175 + x / 4, 98 - y / 4)
  // Whatever is hit at the centre counts as water. The first seat point, (-583, -360), becomes
  // (29.25, 188) on the page and must hit something else.
  const water = touched(0, 0)
  expect(touched(300, 150)).toBe(water)
  for (const x of [-583, -385, -303, -221]) expect(touched(x, -360)).not.toBe(water)
})

test('while the table is loaded again, the screen is covered only if the server is slow', async () => {
  await sitDown()
  // With null the request stays unanswered, which stands for a slow server.
  server.replies.state = () => null
  press('Tuỳ chọn')
  press('Tải lại bàn')
  expect(PopupController.isBusy).toBe(false)
  // The cover must be missing right after the press and present after three steps, that is within
  // 0.3 seconds of game time.
  for (let i = 0; i < 3; i++) loop.step(0.1)
  expect(PopupController.isBusy).toBe(true)
})

// The last column holds the requests expected after `play`: only error 1 also makes the client
// leave the table.
test.each([
  [{ ok: false, err: 4 }, 'Số dư không đủ vui lòng nạp thêm.', []],
  [{ ok: false, err: 1 }, 'Lỗi 1, vui lòng thử lại.', ['quit']],
  [{ ok: false, err: 9 }, 'Lỗi 9, không xác định.', []],
])('when a table refuses the player with %o, he is told why and sees the rooms again', async (refusal, text, then) => {
  server.replies.play = () => refusal
  press('Phòng 2')
  await soon(() => expect(warned).toHaveBeenCalledWith(text))
  expect(told).not.toHaveBeenCalled()
  expect(server.routes()).toEqual(['pomvulogin', 'play', ...then])
  expect(shown()).toContain('PHÒNG 1')
})

test('a player who has no seat any more sees the rooms, and broken data do not stop the game', async () => {
  // Only the last fish is complete. The others lack fields, are no objects at all, or have a path
  // point without usable numbers.
  server.fishs = [{ id: 1 }, 7, null, { id: 2, t: 1, h: 5, path: [{ t: 'x' }] }, fishAt(3, 0, 0)]
  server.players = [server.me, { playerId: 'nobody' }, { posIndex: 2 }]
  await sitDown()
  server.push('OnUpdateObject', { id: 3 })
  server.push('OnShoot', {})
  server.push('OnSomethingNew', { more: [1] })
  loop.step(0.02)
  // The next state names no players, not even this one, so the client has to give up the table and
  // send `quit`.
  server.players = []
  press('Tuỳ chọn')
  press('Tải lại bàn')
  await soon(() => expect(shown()).toContain('PHÒNG 1'))
  expect(server.routes().at(-1)).toBe('quit')
})

test("a jackpot shows how much was won, and not the winner's balance", async () => {
  // The win is the difference between two balances: 50,300 - 300 = 50,000. The starting cash of
  // 300 is therefore part of the check.
  server.players = [server.me, { ...server.me, playerId: 'other', nickname: 'Lan Anh', posIndex: 1, cash: 300 }]
  await sitDown()
  server.push('OnUpdateCash', { playerId: 'other', cash: 50_300, scr: 2 })
  for (let i = 0; i < 12; i++) loop.step(0.2)
  expect(shown()).toEqual(expect.arrayContaining(['NỔ HŨ', 'Lan Anh', '50.000', '50.300']))
})

test('when an order of money gets no answer, it does not count as failed, and the balance is requested', async () => {
  press('Chuyển tiền')
  press('50.000')
  // The server books the money but never confirms it. The connection drops only after this handler
  // has returned, so the client cannot know the result.
  server.replies.pomvuCashin = () => {
    server.cash += 50_000
    afterMs(0, () => server.drop())
    return null
  }
  press('CHUYỂN')
  await soon(() => expect(warned).toHaveBeenCalledWith(moneyOrderText, noAnswer))
  expect(told).not.toHaveBeenCalled()
  // The new balance can only come from asking the server again, as the order itself brought no
  // answer.
  await soon(() => expect(account.CoinFish).toBe(1_050_000))
  // Sending the order again after the new login would move the money twice.
  expect(server.routes().filter(route => route === 'pomvuCashin')).toHaveLength(1)
})

test('debug texts contain no secrets', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  ShootFishNetworkClient.Debug = true
  await ShootFishNetworkClient.login()
  ShootFishNetworkClient.Debug = false
  const lines = JSON.stringify(log.mock.calls)
  log.mockRestore()
  // Proves that the login was logged at all; with an empty log the next check would pass without
  // testing anything.
  expect(lines).toContain('pomvulogin')
  expect(lines).not.toMatch(/password|access_token/)
})

// `account` outlives the lobby because it is shared by the module, so its values must be reset
// explicitly when the window goes.
test("when the window closes, the connection and the player's data are removed", async () => {
  await sitDown()
  stage.root.destroyChildren()
  expect(ShootFishNetworkClient.isConnected()).toBe(false)
  expect(account).toMatchObject({ UsernameFish: '', PasswordFish: '', CoinFish: 0, FishConfigs: null })
})
