/*
 * Runs `HubSession` against a sandbox server in the same process, over real websockets but with a
 * clock that the tests move. Events are written as lines into `told`: openings, closings, ends of
 * calls, pushes and messages to the player. A test causes trouble through `portal.control`, moves
 * the clock with `pass`, waits for real messages with `until` or `settle`, and then compares the
 * lines. Session, lines and busy state are shared variables, so the tests must run one after
 * another.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { configure } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController, type SystemPopups } from '#core/popups/PopupController'
import { faultsDuring } from '#engine/testing'
import { startSandbox } from '#sandbox/server'
import { service } from '#sandbox/service'
import { TestClient } from '#sandbox/testing'
import { moneyOrderText, noAnswerText } from './answer'
import type { Hub } from './Hub'
import { HubSession, type HubSessionOptions, type Pushes } from './HubSession'
import { HubName } from './hubs'
import { MethodHubName, MethodHubOnName } from './methods'
import { ServerConnector } from './ServerConnector'

/**
 * Gives one call with a result and one without, so that the tests can tell `taken 3 7` from `taken
 * 4 undefined`.
 */
const game = service('egypt.', ({ hub }) => {
  const table = hub(HubName.EgyptHub)
  table.on(MethodHubName.PLAY_NOW, [], () => 7)
  table.on(MethodHubName.PLAY_TRY, [], () => undefined)
})

let portal: Awaited<ReturnType<typeof startSandbox>>
let token: string
let session: HubSession
let told: string[]
let busy: boolean

// The test controls the clock, but the messages travel for real.
const frozen = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] as const

beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket)
  // `setImmediate` and `performance` stay real. `until` and `settle` need them to let messages
  // through and to measure time.
  vi.useFakeTimers({ toFake: [...frozen] })
  // Port 0 lets the system choose a free port, so the address is known only after the start.
  portal = await startSandbox({ port: 0, services: [game], dist: '/nowhere' })
  configure({ address: `${portal.address}/{label}` })
  token = (await new TestClient(portal.address).signIn()).token
})
beforeEach(() => {
  told = []
  // `steps` counts from the first request in this list, so requests of an earlier test must be
  // gone.
  portal.control.clearCalls()
  ServerConnector.setToken(token)
  LoginController.setLoginState(true)
  PopupController.setPopupView({
    alive: true,
    setBusy: on => void (busy = on),
    showMessageError: text => void told.push(`toast ${text}`),
    showPopupRequireLogin: text => void told.push(`login ${text}`),
  } as Partial<SystemPopups> as SystemPopups)
})
afterEach(async () => {
  // The session is closed first, so it does not try again once the faults are gone. The wait for
  // the server's last window keeps a late closing out of the next test.
  session.close()
  portal.control.clearFaults()
  await until(() => portal.control.state().windows.length === 0)
})
afterAll(async () => {
  await portal.close()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** Waits for real messages while the clock stands still. */
async function until(done: () => boolean) {
  // Real time, because `Date` stands still. It ends a test whose condition never comes true.
  const end = performance.now() + 30_000
  while (!done()) {
    if (performance.now() > end) throw new Error(`Never came true: ${done}\n${told.join('\n')}`)
    // Gives the sockets a turn. A loop without this pause would block the messages that it waits
    // for.
    await new Promise(setImmediate)
  }
}

/**
 * Waits until every message that was sent has arrived. The time alone is not enough: on a busy machine it can pass
 * while this program stands still.
 */
async function settle() {
  const end = performance.now() + 60
  let turns = 0
  // Needs both: more than 200 turns of the event loop and 60 real milliseconds.
  await until(() => ++turns > 200 && performance.now() > end)
}

/**
 * Runs the timers that are due and lets promises continue between them. It does not wait for
 * messages on a socket: that takes `until` or `settle`.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

/** Reads all pushes, whatever their names are. */
const everyPush = (read: (name: string, args: unknown[]) => void): Pushes =>
  new Proxy(
    {},
    {
      // Answers every property name with a handler, so a push with an unknown name is recorded
      // too.
      get:
        (_, name: string) =>
        (...args: unknown[]) =>
          read(name, args),
    },
  )

/** Makes a call and records how it ends. */
function ask(send: (hub: Hub) => boolean) {
  // The line has the end, the id and the result, or the whole end if it has no result: `taken 3
  // 7`, `cut 2 {"is":"cut"}`. The id is null when nothing was sent.
  const id = session.call(
    send,
    end => void told.push(`${end.is} ${id} ${JSON.stringify('result' in end ? end.result : end)}`),
  )
  return id
}

/**
 * The given options come last and replace the defaults. A test with its own `onOpen` therefore
 * makes no lobby call.
 */
function enter(options: Partial<HubSessionOptions> = {}) {
  session = new HubSession({
    hub: HubName.EgyptHub,
    busy: true,
    onOpen(hub, again) {
      told.push(again ? 'back' : 'open')
      ask(() => hub.enterLobby())
    },
    pushes: everyPush((name, args) => void told.push(`push ${name} ${args}`)),
    onClose: () => void told.push('closed'),
    ...options,
  })
  void session.open()
}

/**
 * First openings and returns count together, so `opened(2)` means one opening after the first.
 */
const opened = (times = 1) => until(() => told.filter(line => line === 'open' || line === 'back').length === times)

/** The requests that the portal has received while the client was connecting, each with its second. */
function steps() {
  // The server runs on the same clock that the test moves, so the seconds are exact: `10
  // reconnect` means 10 seconds after the first request.
  const calls = portal.control.calls().filter(({ path }) => path.includes('signalr/'))
  const start = Date.parse(calls[0]!.at)
  return calls.map(({ at, path }) => `${Math.round((Date.parse(at) - start) / 1000)} ${path.split('/').at(-1)}`)
}

it('connects, enters the lobby before the first ping, and continues to send pings', async () => {
  enter()
  expect(busy).toBe(true)
  await until(() => told.length === 2)
  expect(told[0]).toBe('open')
  expect(told[1]).toMatch(/^taken 0 {"AccountID":\d+}$/)
  expect(busy).toBe(false)
  await until(() => session.hub.isAnswered)
  // The lobby call had id 0 and the first ping id 1, so 2 is next. Five seconds later one more
  // ping has gone out.
  expect(session.hub.getRecentID()).toBe(2)
  await pass(5)
  expect(session.hub.getRecentID()).toBe(3)

  const [, connect] = portal.control.calls().filter(({ path }) => path.includes('signalr/'))
  expect(connect).toMatchObject({
    path: 'egypt./signalr/connect',
    account: 'demo01',
    input: { transport: 'webSockets', connectionData: '[{"name":"egyptHub"}]', tid: expect.stringMatching(/^\d+$/) },
  })
})

it("a guest's connection has no name, also when it is continued after he has signed in", async () => {
  // The token belongs to the player before him.
  LoginController.setLoginState(false)
  enter({ onOpen: () => void told.push('open') })
  await opened()
  LoginController.setLoginState(true)
  await pass(10)
  // The server still knows this connection, so it is continued as the guest's, although the player
  // has signed in by now.
  portal.control.drop()
  await opened(2)
  await pass(10)
  // Now the server has forgotten it. The reconnect is in vain, and only the new negotiation
  // carries the player's account.
  portal.control.drop({ forget: true })
  await opened(3)
  const sent = portal.control.calls().filter(({ path }) => path.includes('signalr/'))
  expect(sent.map(({ path, account }) => [path.split('/').at(-1), account])).toEqual([
    ['negotiate', null],
    ['connect', null],
    ['reconnect', null],
    ['reconnect', null],
    ['negotiate', 'demo01'],
    ['connect', 'demo01'],
  ])
})

it('does not connect again while the player is told that he has signed in on another device', async () => {
  enter()
  await opened()
  await pass(10)
  // Kept in a variable, because the test changes `isOtherDevice` later.
  const popups = { alive: true, setBusy() {}, isOtherDevice: true }
  PopupController.setPopupView(popups as Partial<SystemPopups> as SystemPopups)
  portal.control.drop()
  await until(() => told.includes('closed'))
  await pass(20)
  // Even a direct request to open must do nothing while the message is shown.
  void session.open()
  await pass(20)
  await settle()
  expect(steps()).toEqual(['0 negotiate', '0 connect'])
  // The sign-out on this device has failed.
  popups.isOtherDevice = false
  // Nobody calls `open` again: the session itself finds out within 5 seconds that it may connect.
  await pass(5)
  await opened(2)
})

// Lost after 2 seconds, the connection is continued at second 7, after a pause of 5. Lost after 6
// seconds, it is continued at second 6, without a pause.
it.each([
  ['soon after the last attempt after a pause', 2, 5],
  ['later at once', 6, 0],
])('continues a lost connection %s', async (_, age, pause) => {
  enter()
  await opened()
  await pass(age)
  told = []
  portal.control.drop()
  await until(() => told.includes('closed'))
  expect(busy).toBe(false)
  expect(session.hub.playNow(1)).toBe(false)
  if (pause) {
    // Stops just before the pause ends, to show that nothing happens too early.
    await pass(pause - 0.1)
    await settle()
    expect(told).toEqual(['closed'])
    await pass(0.1)
  }
  await opened()
  expect(steps()).toEqual(['0 negotiate', '0 connect', `${age + pause} reconnect`])
  // Calls that were made without a connection must never be sent.
  await until(() => told.length === 3)
  // The lobby call has id 0 again, because the numbers restart with each connection.
  expect(told.slice(1)).toEqual(['back', expect.stringMatching(/^taken 0 {"AccountID"/)])
  expect(portal.control.calls({ target: 'PlayNow' })).toEqual([])
})

it('requests a new connection when the server no longer knows the old one', async () => {
  enter()
  await opened()
  await pass(10)
  portal.control.drop({ forget: true })
  // Closed twice: once when the connection is lost, once when the reconnect is refused.
  await until(() => told.filter(line => line === 'closed').length === 2)
  expect(busy).toBe(false)
  await opened(2)
  expect(told).toContain('back')
  // All three attempts fall into second 10, so a refused reconnect leads to a new negotiation
  // without a pause.
  expect(steps()).toEqual(['0 negotiate', '0 connect', '10 reconnect', '10 negotiate', '10 connect'])
})

// The last number is how many seconds the client itself waits before it gives up: none when the
// server fails at once, 60 for a negotiation, 15 for a socket.
it.each([
  ['a negotiation that fails', 'egypt./signalr/negotiate', 'fail', 0],
  ['a negotiation without an answer', 'egypt./signalr/negotiate', 'ignore', 60],
  ['a refused socket', 'egypt./signalr/connect', 'fail', 0],
  ['a socket that never opens', 'egypt./signalr/connect', 'ignore', 15],
] as const)(
  'tries again after %s, shows one message, and does not block the screen',
  async (_, target, kind, patience) => {
    // The first two attempts fail and the third succeeds. Two failures are needed to show that the
    // message is not repeated.
    portal.control.fault({ target, kind, times: 2 })
    enter()
    await until(() => portal.control.calls({ target }).length === 1)
    expect(busy).toBe(true)
    await pass(patience)
    // The screen is free as soon as the first attempt has failed, not only when a later one
    // succeeds.
    await until(() => !busy)
    expect(told.filter(line => line === 'open')).toEqual([])
    await pass(5)
    await until(() => portal.control.calls({ target }).length === 2)
    await pass(patience)
    await settle()
    await pass(5)
    await opened()
    expect(busy).toBe(false)
    expect(told.filter(line => line.startsWith('toast'))).toEqual([`toast ${noAnswerText}`])
  },
)

it('shows one message when a lost connection does not come back', async () => {
  enter()
  await opened()
  await pass(10)
  portal.control.fault({ target: 'egypt./signalr/negotiate', kind: 'fail', times: 99 })
  portal.control.drop({ forget: true })
  const toasts = () => told.filter(line => line.startsWith('toast'))
  await until(() => toasts().length === 1)
  // Two more pauses go by while the fault remains, and neither may add a message.
  await pass(5)
  await settle()
  await pass(5)
  await settle()
  expect(toasts()).toEqual([`toast ${noAnswerText}`])
  portal.control.clearFaults()
  await pass(5)
  await opened(2)
})

it('lets the player read what the loss means for his money before it tells that the connection is lost', async () => {
  // Stands for a window that explains the loss itself, so two messages compete for the player's
  // attention.
  enter({ onClose: () => PopupController.showMessageError(moneyOrderText) })
  await opened()
  await pass(10)
  portal.control.fault({ target: 'egypt./signalr/negotiate', kind: 'fail', times: 99 })
  portal.control.drop({ forget: true })
  // A set, because `onClose` can run twice here, for the loss and for the refused reconnect, with
  // the same text.
  const toasts = () => new Set(told.filter(line => line.startsWith('toast')))
  // The first negotiation belongs to the opening. The second is the one that fails, and its
  // message must not appear yet.
  await until(() => portal.control.calls({ target: 'egypt./signalr/negotiate' }).length === 2)
  await settle()
  expect([...toasts()]).toEqual([`toast ${moneyOrderText}`])
  await pass(5)
  await until(() => toasts().size === 2)
})

it('gives up a connection that looks open but is dead', async () => {
  enter()
  await opened()
  await settle()
  // The socket stays open, but no ping gets an answer any more. Only the missing answers can show
  // that it is dead.
  portal.control.fault({ target: 'PingPong', kind: 'ignore', times: 99 })
  await pass(20)
  await until(() => told.includes('closed'))
  // Without this, the pings of the next connection would get no answer either.
  portal.control.clearFaults()
  await opened(2)
})

it('keeps a connection whose answers are slower than the pings', async () => {
  enter()
  await opened()
  await settle()
  // Pings go out every 5 seconds, so each answer comes after the next ping has been sent. An
  // answer to an older ping must count as a sign of life too.
  portal.control.fault({ target: 'PingPong', kind: 'delay', seconds: 7, times: 99 })
  // Small steps, because the real messages need time between them. One jump of 40 seconds would
  // look like silence.
  for (let i = 0; i < 8; i++) {
    await pass(5)
    await settle()
  }
  expect(told).not.toContain('closed')
})

it('handles all pushes of a message in order, and ignores broken messages', async () => {
  enter({
    pushes: everyPush((name, args) => {
      told.push(`${name} ${args}`)
      if (args[0] === 'bad') throw 'fault'
    }),
  })
  await opened()
  await settle()
  told = []
  const faults: unknown[] = []
  const { onHubMessage } = session
  // Wraps the session's own handler to collect the errors that the handlers of pushes throw.
  session.onHubMessage = frame => void faults.push(...faultsDuring(() => onHubMessage.call(session, frame)))
  // Only `naked` can be handled: it has a name but no arguments, which gives the line `naked `
  // with nothing after it.
  for (const text of ['{"M":', 'null', '7', '{"M":[null]}', '{"M":"x"}', '{"M":[{"M":"naked"}]}', '{}'])
    portal.control.message({ text })
  portal.control.push({
    pushes: [
      ['bad' as MethodHubOnName, 'bad'],
      ['good' as MethodHubOnName, 1, 2],
    ],
  })
  await until(() => told.length === 3)
  expect(told).toEqual(['naked ', 'bad bad', 'good 1,2'])
  // The error of the first push is reported, yet the second push was handled and the connection
  // stays open.
  expect(faults).toEqual(['fault'])
  expect(session.isOpen).toBe(true)
})

it('handles no more pushes after one of them has closed the window', async () => {
  enter({
    pushes: everyPush(name => {
      told.push(name)
      session.close()
    }),
  })
  await opened()
  await settle()
  told = []
  // Both pushes travel in one message, so the second is already there when the first closes the
  // session.
  portal.control.push({ pushes: [['otherDevice'], ['resultSpin']] })
  await settle()
  expect(told).toEqual(['otherDevice'])
})

it.each([
  ['negotiates', 'egypt./signalr/negotiate'],
  ['connects', 'egypt./signalr/connect'],
])('stays closed when it is closed while it %s', async (_, target) => {
  // The delay keeps the request under way, so that `close` comes before its answer.
  portal.control.fault({ target, kind: 'delay', seconds: 1 })
  enter()
  await until(() => portal.control.calls({ target }).length === 1)
  session.close()
  expect(busy).toBe(false)
  // Now the late answer arrives. It must not open anything, and the following minute shows that no
  // new attempt is planned.
  await pass(1)
  await settle()
  await pass(60)
  await settle()
  expect(told).toEqual([])
  expect(portal.control.state().windows).toEqual([])
})

it('stays closed when it is closed while it waits to reconnect', async () => {
  enter()
  await opened()
  // Dropped right after the opening, so the session has to pause first. `close` must cancel that
  // pause.
  portal.control.drop()
  await until(() => told.includes('closed'))
  session.close()
  await pass(60)
  await settle()
  expect(steps()).toEqual(['0 negotiate', '0 connect'])
})

it("replaces the old connection with a new one that has the player's present token", async () => {
  // Without a token the first connection has no account, which tells it apart from the second.
  ServerConnector.setToken(null)
  enter({ onOpen: () => void told.push('open') })
  await opened()
  ServerConnector.setToken(token)
  void session.open()
  await opened(2)
  await until(() => portal.control.state().windows.length === 1)
  expect(portal.control.state().windows).toEqual([{ hub: 'egyptHub', account: 'demo01' }])
  await pass(20)
  await settle()
  // No `closed` between the two: the owner is not told when his own request replaces a connection.
  expect(told).toEqual(['open', 'open'])
})

it('keeps the new connection when the owner opens it in `onOpen`', async () => {
  enter({
    onOpen() {
      told.push('open')
      // Only at the first opening. Otherwise each new connection would open the next one without
      // end.
      if (told.length === 1) void session.open()
    },
  })
  await opened(2)
  // 40 seconds are long enough for something left over from the first connection to disturb the
  // second.
  for (let i = 0; i < 8; i++) {
    await pass(5)
    await settle()
  }
  expect(told).toEqual(['open', 'open'])
  expect(session.isOpen).toBe(true)
})

it('keeps the new connection when the owner opens it in `onClose`', async () => {
  enter({
    onOpen: () => void told.push('open'),
    onClose() {
      told.push('closed')
      void session.open()
    },
  })
  await opened()
  portal.control.drop()
  await opened(2)
  // Longer than the pause of 5 seconds, so an automatic attempt would show up as one more line.
  for (let i = 0; i < 3; i++) {
    await pass(5)
    await settle()
  }
  expect(told).toEqual(['open', 'closed', 'open'])
  expect(session.isOpen).toBe(true)
})

// The code, whether the player is signed in, and the messages that he sees. Code -14 shows none,
// and a guest sees none for any code.
it.each([
  [-1003, true, ['toast Bạn đặt quá nhanh (-1003)']],
  [-1001, true, ['login Phiên đăng nhập kết thúc, vui lòng đăng nhập lại!']],
  [-14, true, []],
  [-1003, false, []],
])(
  'shows the message for result %i to a signed-in player (%s) after the window has handled it',
  async (code, known, lines) => {
    enter()
    await opened()
    await settle()
    LoginController.setLoginState(known)
    told = []
    // The hub is the key under which the screen is blocked. The connection releases the same key
    // when a refusal arrives.
    PopupController.showBusy(session.hub)
    portal.control.fault({ target: 'PlayNow', kind: 'refuse', code, message: '' })
    ask(hub => hub.playNow(1))
    await until(() => told.length > 0)
    // The id is 2 after the lobby call and the first ping. The refusal comes before the message,
    // so the window can react first.
    expect(told).toEqual([`refused 2 {"is":"refused","code":${code}}`, ...lines])
    // For a guest the refusal leaves the screen blocked.
    expect(busy).toBe(!known)
  },
)

it('tells each call how it has ended: result, receipt, refusal, error or lost connection', async () => {
  enter()
  await opened()
  await settle()
  told = []
  portal.control.fault({ target: 'Spin', kind: 'refuse', code: -504, message: '' })
  portal.control.fault({ target: 'PlayX2Game', kind: 'fail' })
  // This call gets no answer, so it is still open when the connection is dropped and ends as
  // `cut`.
  portal.control.fault({ target: 'FreeSpin', kind: 'ignore' })
  ask(hub => hub.freeSpin())
  ask(hub => hub.playNow(1))
  ask(hub => hub.playTry())
  ask(hub => hub.spin('1'))
  ask(hub => hub.playX2Game())
  await until(() => told.length >= 4)
  portal.control.drop()
  await until(() => told.includes('closed'))
  // Without a connection there is no id, and the call adds no line of its own.
  expect(ask(hub => hub.playNow(1))).toBe(null)
  // The ids follow the order of the calls, from 2 for `freeSpin` to 6 for `playX2Game`. An error
  // inside the server has code 0. The open call ends before the owner hears `closed`.
  expect(told.filter(line => !line.startsWith('toast'))).toEqual([
    'taken 3 7',
    'taken 4 undefined',
    'refused 5 {"is":"refused","code":-504}',
    'refused 6 {"is":"refused","code":0}',
    'cut 2 {"is":"cut"}',
    'closed',
  ])
})

it('handles the pushes in `last` after all others of the message', async () => {
  enter({ last: [MethodHubOnName.PLAYER_LEAVE] })
  await opened()
  await settle()
  told = []
  // The leave is sent first on purpose: only `last` can move it behind the bet.
  portal.control.push({
    pushes: [
      [MethodHubOnName.PLAYER_LEAVE, 7],
      [MethodHubOnName.PLAYER_BET, 7],
    ],
  })
  await until(() => told.length === 2)
  expect(told).toEqual(['push playerBet 7', 'push playerLeave 7'])
})
