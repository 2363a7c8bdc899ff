/*
 * Runs the lobby against scripted server replies and checks what the player sees when an answer is
 * late, refused, missing or out of order. A test puts handlers into `answers`, adds a view to the
 * stage and then reads the controllers, which the lobby fills. Several tests keep the `resolve` of
 * a reply in a variable, so that they decide what happens before the answer arrives. The session
 * lives in shared controllers, so a test that signs a player in also removes the token at its end.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { LoginView } from '#account/login/LoginView'
import { BalanceController } from '#core/balance/BalanceController'
import { balanceFor, readIfShort } from '#core/balance/funds'
import { LoginController } from '#core/controllers/LoginController'
import { TreasureController } from '#core/controllers/TreasureController'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { signedIn } from '#core/session/signedIn'
import { receiveSignIn } from '#core/session/signIn'
import { answers, button, leaveStage, openStage, sent, standInForPortal, told } from '#core/testing'
import { Tool } from '#core/tool'
import { Windows } from '#core/windows/Windows'
import { device, useDevice } from '#engine/device'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { TreasureMINIView } from '../events/TreasureMINIView'
import { LobbyView } from './LobbyView'

beforeAll(() => openStage())
afterEach(() => {
  leaveStage()
  LoginController.clear()
  localStorage.clear()
})

/**
 * Only the fields that these tests need are filled in, and `as never` lets the short record pass
 * for the full type. The ID matters: `readAccount` compares it with the signed-in player.
 */
const account = (AccountID: number, Balance: number) =>
  ({ AccountID, Balance, AccountName: `player${AccountID}`, AuthenType: 0, AvatarID: 1 }) as never

/** The client will sign this player in by itself. */
function rememberPlayer() {
  Tool.setItem('@rememberPassword', true)
  Tool.setItem('@username', 'yen88')
  // Both a name and a password are needed, because `sendAutoLogin` gives up without a password.
  // The caller keeps the returned function and calls it at the end of its test.
  return useDevice({
    credentials: { load: async () => ({ name: 'yen88', password: 'matkhau1' }), save: async () => true },
  })
}

it('never shows the account of the last player to the next one', async () => {
  standInForPortal()
  const lobby = new LobbyView()
  stage.root.add(lobby)
  receiveSignIn({ AccountInfo: account(1, 5_000_000), NextVIP: null, Token: 'first' })
  // Held back so that the request of player 1 is still open when player 2 signs in.
  let answer!: (reply: object) => void
  const late = new Promise<object>(resolve => (answer = resolve))
  answers.GetAccountInfo = () => late
  const refreshed = lobby.refreshAccountInfo()

  LoginController.clear()
  receiveSignIn({ AccountInfo: account(2, 0), NextVIP: null, Token: 'second' })
  LoginController.setLoginState(true)
  // This reply carries ID 1 while player 2 is signed in, so `readAccount` drops it. Without that
  // comparison the 5,000,000 would replace the balance of 0.
  answer({ ResponseCode: 1, AccountInfo: account(1, 5_000_000), NextVIP: null })
  await refreshed
  expect(LoginController.getLoginResponse()?.AccountID).toBe(2)
  expect(BalanceController.getBalance()).toBe(0)
  // `readAccount` sends nothing without a token, so no repeated read can go out after this test.
  ServerConnector.setToken(null)
})

it('does not tell a guest how many carrots the player of the last session has', async () => {
  standInForPortal()
  answers.GetPortalInfor = async () => ({ ResponseCode: 1, Carrot: 168, EndEventIn: 3600 })
  const entry = new TreasureMINIView()
  stage.root.add(entry)
  // Wait for the event data first. Before it has arrived, hidden carrots would prove nothing.
  await expect.poll(() => TreasureController.getEventTime()).not.toBe('')
  const [carrots] = entry.node.children
  expect(carrots!.active).toBe(false)
  receiveSignIn({ AccountInfo: account(1, 0), NextVIP: null, Token: 'first' })
  LoginController.setLoginState(true)
  await expect.poll(() => carrots!.active).toBe(true)
  ServerConnector.setToken(null)
})

it('asks a remembered player for a one-time code if his account needs one', async () => {
  standInForPortal()
  Windows.include('login', { create: () => new LoginView() })
  const restore = rememberPlayer()
  // The refusal reaches `askForCode`, which shows the code form only because `sendAutoLogin` has
  // stored the password before it sent the request.
  answers.Login = async () => ({ ResponseCode: -3, Message: '' })
  stage.root.add(new LobbyView())
  await expect.poll(() => button('LẤY OTP')).toBeTruthy()
  restore()
})

it('opens what a remembered player has pressed before he was signed in, and asks a guest to sign in', async () => {
  standInForPortal()
  const open = vi.fn()
  // Replaced so that no window really opens and the calls can be counted.
  const show = vi.spyOn(Windows, 'show').mockImplementation(() => {})
  const restore = rememberPlayer()
  let answer!: (reply: object) => void
  answers.Login = () => new Promise(resolve => (answer = resolve))
  stage.root.add(new LobbyView())
  // The lobby has to be on the stage before this press: its `onLoad` passes the running sign-in to
  // `noteSignIn`, and the press waits for the result.
  signedIn(open)('wheel')
  await expect.poll(() => answer).toBeTruthy()
  // While the login request is open, neither the wheel nor the login window appears. The player
  // only sees that the portal is busy.
  expect([open.mock.calls, show.mock.calls, PopupController.isBusy]).toEqual([[], [], true])
  answer({ ResponseCode: 1, AccountInfo: account(1, 0), NextVIP: null, Token: 'first' })
  await expect.poll(() => open.mock.calls).toEqual([['wheel']])

  LoginController.clear()
  signedIn(open)('wheel')
  // No sign-in is running now, so there is nothing to wait for: `open` keeps its 1 call from
  // before, and `show` gets its first one, for the login window.
  expect([open.mock.calls.length, show.mock.calls]).toEqual([1, [['login']]])
  show.mockRestore()
  ServerConnector.setToken(null)
  restore()
})

it('requests the configuration and the notices again if that failed at the start', async () => {
  standInForPortal()
  const lobby = new LobbyView()
  stage.root.add(lobby)
  const asked = (path: string) => sent.filter(request => request.path === path).length
  // No replies are set for these two requests yet, so the first attempt of each fails.
  await expect.poll(() => [asked('config'), asked('GetNotify')]).toEqual([1, 1])
  const links = { telegram_cskh: 'https://help.example' }
  answers.config = async () => ({ success: 1, data: links })
  answers.GetNotify = async () => ({ ResponseCode: 1, List: [{ GameID: 0, AccountName: 'Bảo trì lúc 2 giờ' }] })
  await expect
    .poll(
      () => {
        // The repeat waits for a timer of the loop. Each poll, 10 ms apart, moves the loop on by
        // 0.25 s, so the test does not have to sit through the whole reconnect time.
        loop.step(0.25)
        return lobby.getConfigServer()
      },
      { interval: 10 },
    )
    .toEqual(links)
  await expect.poll(() => asked('GetNotify')).toBe(2)
})

it.each([
  ['keeps a token that the server has not seen', async () => Promise.reject(new Error('offline')), 0],
  ['removes a token that the server has refused', async () => ({ ResponseCode: -1, Message: 'Hết hạn' }), 1],
])('%s in the address', async (_, reply, times) => {
  // The first row rejects, which counts as no answer, so the address stays as it is. The second
  // row is an answer with an error code, so the token is used up and `replaceEntry` is called
  // once.
  standInForPortal()
  answers.NewLogin = reply
  const replaceEntry = vi.fn()
  const restore = useDevice({ page: { ...device.page, address: 'https://game.example/?tk=abc', replaceEntry } })
  stage.root.add(new LobbyView())
  // `signInByItself` changes the address before it reports the error. Once the message is there,
  // the count below is final.
  await expect.poll(() => told.length).toBe(1)
  expect(replaceEntry).toHaveBeenCalledTimes(times)
  restore()
})

it('reads the account again until an answer comes, so that the balance does not stay old', async () => {
  standInForPortal()
  const lobby = new LobbyView()
  stage.root.add(lobby)
  receiveSignIn({ AccountInfo: account(1, 100), NextVIP: null, Token: 'first' })
  LoginController.setLoginState(true)
  answers.GetAccountInfo = async () => Promise.reject(new Error('offline'))
  await lobby.refreshAccountInfo()
  // The failed read has left a timer behind. The read that it starts gets this reply, so 100
  // becomes 400 without another call from the test.
  answers.GetAccountInfo = async () => ({ ResponseCode: 1, AccountInfo: account(1, 400), NextVIP: null })
  const balance = () => {
    loop.step(0.25)
    return BalanceController.getBalance()
  }
  await expect.poll(balance, { interval: 10 }).toBe(400)
  ServerConnector.setToken(null)
})

it('a balance that is too small is read before it refuses the player, once for all who ask', async () => {
  standInForPortal()
  stage.root.add(new LobbyView())
  receiveSignIn({ AccountInfo: account(1, 0), NextVIP: null, Token: 'first' })
  LoginController.setLoginState(true)
  BalanceController.setBalance(100)
  let arrive!: (reply: object) => void
  answers.GetAccountInfo = () => new Promise(resolve => (arrive = resolve))
  // The answer is the balance known at this moment, 100, even when 500 is asked for. Nobody waits
  // here.
  expect([balanceFor(100), balanceFor(500), balanceFor(500)]).toEqual([100, 100, 100])
  const reading = readIfShort(500)
  await expect.poll(() => arrive).toBeTruthy()
  // Two short checks and `readIfShort` together have sent a single request.
  expect(sent.filter(({ path }) => path === 'GetAccountInfo')).toHaveLength(1)
  arrive({ ResponseCode: 1, AccountInfo: account(1, 900), NextVIP: null })
  await reading
  // With 900 the 500 is covered, so `readIfShort` returns null in place of a promise.
  expect([balanceFor(500), readIfShort(500)]).toEqual([900, null])
  ServerConnector.setToken(null)
})

it('shows the newest balance when the account is read twice at the same time', async () => {
  standInForPortal()
  const lobby = new LobbyView()
  stage.root.add(lobby)
  receiveSignIn({ AccountInfo: account(1, 100), NextVIP: null, Token: 'first' })
  // One entry for each request, in the order of sending. Calling it answers that request.
  const replies: ((balance: number) => void)[] = []
  answers.GetAccountInfo = () =>
    new Promise(resolve =>
      replies.push(balance => resolve({ ResponseCode: 1, AccountInfo: account(1, balance), NextVIP: null })),
    )
  // Starts a read and waits until its request is out, so that `replies[at]` surely belongs to it.
  // The result is a function that answers the request. Returning `reading` itself would make
  // `await read()` wait for an answer that nobody has sent yet.
  const read = async () => {
    const [at, reading] = [replies.length, lobby.refreshAccountInfo()]
    await expect.poll(() => replies.length).toBe(at + 1)
    return (balance: number) => {
      replies[at]!(balance)
      return reading
    }
  }
  const [first, second, third] = [await read(), await read(), await read()]
  // The first answer sets 200 and the third sets 400. The second belongs to an older read than the
  // third, so its 300 is dropped.
  await first(200)
  await third(400)
  await second(300)
  expect(BalanceController.getBalance()).toBe(400)

  const late = await read()
  // This balance arrives after the read was sent, so `BalanceController.version` has changed when
  // the 400 comes. `readAccount` then keeps 150 and takes only the rest of the account.
  BalanceController.setBalance(150)
  // Who cannot see the balance hears it with the name of this button.
  expect(lobby.ui.topBar.ui.profile.node.view.accessibleTitle).toContain(' 150 ZOL')
  await late(400)
  expect(BalanceController.getBalance()).toBe(150)
  ServerConnector.setToken(null)
})
