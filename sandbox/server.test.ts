/*
 * Runs the sandbox on a real port and talks to it as a client does, over HTTP and sockets.
 * TestClient acts for the player, and `sandbox.control` for the operator, who reads captchas and
 * codes, cuts connections and causes faults. The small game below gives the hub tests a service
 * with known answers. Before each test only the client is replaced and the recorded calls are
 * cleared, so tests about money compare with a balance that they have read themselves.
 */
import { mkdir, mkdtemp, writeFile } from 'node:fs/promises'
import { type IncomingMessage, request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import WebSocket from 'ws'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { whole } from './fields'
import { refuse } from './refusal'
import { password } from './seeds'
import { startSandbox } from './server'
import { service } from './service'
import { TestClient, useSandbox } from './testing'

/** A game in which every stake is lost. It remembers for each window how often it has played. */
const game = service('egypt.', ({ hub, ledger }) => {
  const room = hub<{ rounds: number }>(HubName.EgyptHub)
  // The stake is taken before the round is counted, so a stake that the ledger refuses leaves the
  // seat as it was and pushes nothing.
  room.on(MethodHubName.SPIN, [whole], (from, stake) => {
    ledger.take(from.player, stake, 'Spin')
    from.seat = { rounds: (from.seat?.rounds ?? 0) + 1 }
    from.push(MethodHubOnName.RESULT_SPIN, from.seat.rounds)
    return 1
  })
  room.on(MethodHubName.BET, [], () => refuse(-14))
})

const sandbox = useSandbox({ services: [game] })
let client: TestClient

beforeEach(() => {
  // Calls would otherwise pile up from test to test, and the count of exactly two spins further
  // down would be wrong.
  sandbox.control.clearCalls()
  client = new TestClient(sandbox.address)
})

const credentials = (userName: string, more: object = {}) => ({
  LoginType: 1,
  UserName: userName,
  Password: password,
  DeviceId: 'test',
  DeviceType: 1,
  ...more,
})
const login = (userName: string, more: object = {}) =>
  client.post('velq./api/Account/Login', credentials(userName, more))

describe('signing in', () => {
  it('checks the captcha of a request, and accepts it only once', async () => {
    const [id, picture] = await client.get('velq./api/Account/Captcha')
    expect(Buffer.from(picture, 'base64').toString('latin1', 1, 4)).toBe('PNG')
    const captcha = { PrivateKey: id, Captcha: sandbox.control.captcha({ id }) }
    expect(await login('demo01', captcha)).toMatchObject({ ResponseCode: 1, AccountInfo: { AccountName: 'DaiGia01' } })
    expect(await login('demo01', captcha)).toMatchObject({ ResponseCode: -4 })
  })

  it('ends the session at logout', async () => {
    await client.signIn()
    // The path is in lower case here and in mixed case after the logout. Both reach the same
    // route, so -1001 comes from the ended session and not from the spelling.
    expect(await client.get('velq./api/account/getaccountinfo')).toMatchObject({ ResponseCode: 1 })
    await client.post('velq./api/Account/Logout')
    expect(await client.get('velq./api/Account/GetAccountInfo')).toMatchObject({ ResponseCode: -1001 })
  })

  it.each([
    ['otp01', -3],
    ['otp02', 1],
    ['otp03', -3],
  ])('gives %s a token only together with a code', async (userName, firstAnswer) => {
    const first = await login(userName)
    expect(first.ResponseCode).toBe(firstAnswer)
    // otp02 is answered with 1, which elsewhere means success, so the code alone does not tell
    // whether someone is signed in. The token does.
    expect(first.Token).toBeUndefined()
    await client.post('velq./api/Otp/GetLoginOtp', credentials(userName, { Type: '1' }))
    const Otp = sandbox.control.codes({ account: userName })[0]!.text
    const second = () => client.post('velq./api/Account/LoginV2', credentials(userName, { Otp, OtpType: '1' }))
    expect(await second()).toMatchObject({ ResponseCode: 1, Token: expect.any(String) })
    expect(await second()).toMatchObject({ ResponseCode: -1 })
  })

  it('accepts a token from another page only once', async () => {
    const TK = sandbox.control.handover({ account: 'demo01' })
    const takeOver = () => client.post('velq./api/Account/NewLogin', { TK, LoginType: 1, DeviceId: 'd', DeviceType: 1 })
    expect(await takeOver()).toMatchObject({ Token: expect.any(String) })
    expect(await takeOver()).toMatchObject({ ResponseCode: -1 })
  })
})

describe('a hub', () => {
  it('answers a call with its id as text, and sends the pushes after the result', async () => {
    const window = await (await client.signIn()).open('egypt.', HubName.EgyptHub)
    // The game has no handler for this method or for the ping, so the hub answers both itself. Ids
    // count from 0 in each window.
    expect(await window.call(MethodHubName.ENTER_LOBBY)).toEqual({ I: '0', R: { AccountID: 100_001 } })
    expect(await window.call(MethodHubName.PING_PONG)).toEqual({ I: '1' })
    expect(await window.call(MethodHubName.SPIN, 100)).toEqual({ I: '2', R: 1 })
    expect(await window.push(MethodHubOnName.RESULT_SPIN)).toEqual([1])
    // Reduces each message to the id of an answer, 'group' if it has G, or the names of its
    // pushes. A message with none of these vanishes, because flatMap drops empty lists.
    const order = window.messages.flatMap(({ I, G, M }) => I ?? (G && 'group') ?? M?.map(push => push.M) ?? [])
    // The game pushes before it returns, and still 'resultSpin' follows '2': the client knows the
    // result of its call before the push arrives.
    expect(order).toEqual(['0', 'group', '1', '2', 'resultSpin'])
  })

  // The refusals arise at different points: the handler of BET refuses by itself, 'a' is not the
  // whole number that SPIN asks for, and CheatGame has no handler. Each one arrives as an ordinary
  // answer with its code in R.
  it.each([
    [MethodHubName.BET, [], -14],
    [MethodHubName.SPIN, [10 ** 12], -504],
    [MethodHubName.SPIN, ['a'], -10],
    ['CheatGame', [1, 2], -99],
  ])('refuses %s %j with %i', async (method, args, code) => {
    const window = await (await client.signIn()).open('egypt.', HubName.EgyptHub)
    expect(await window.call(method, ...args)).toMatchObject({ R: code })
  })

  it('refuses calls that need a player when a guest makes them', async () => {
    const window = await client.open('egypt.', HubName.EgyptHub)
    expect(await window.call(MethodHubName.SPIN, 100)).toMatchObject({ R: -1001 })
  })

  it('gives a window its seat back after a lost connection, until its token is invalid', async () => {
    const window = await (await client.signIn('demo02')).open('egypt.', HubName.EgyptHub)
    await window.call(MethodHubName.SPIN, 100)
    sandbox.control.drop({ account: 'demo02' })
    await window.closed()
    // The token of the first window leads back to its seat. The 2 below proves it, since a new
    // seat would start again with 1.
    const again = await client.open('egypt.', HubName.EgyptHub, window.connectionToken)
    await again.call(MethodHubName.SPIN, 100)
    expect(await again.push(MethodHubOnName.RESULT_SPIN)).toEqual([2])
    sandbox.control.drop({ account: 'demo02', forget: true })
    await again.closed()
    await expect(client.open('egypt.', HubName.EgyptHub, window.connectionToken)).rejects.toThrow('400')
  })

  it('tells the older device when the player enters the same game on another one', async () => {
    // Opening a window and entering the game are separate steps, so all three windows are open
    // before anyone enters, and only the order of entering matters.
    const enter = async (device: string) => {
      const player = await new TestClient(sandbox.address, device).signIn('vip01')
      const window = await player.open('egypt.', HubName.EgyptHub)
      return { window, play: () => window.call(MethodHubName.ENTER_LOBBY) }
    }
    const [older, sameDevice, newer] = [await enter('phone'), await enter('phone'), await enter('desk')]
    const isTold = ({ window }: typeof older) =>
      window.messages.some(({ M }) => M?.[0]?.M === MethodHubOnName.OTHER_DEVICE)
    await older.play()
    await sameDevice.play()
    expect([older, sameDevice, newer].some(isTold)).toBe(false)
    await newer.play()
    expect(await older.window.push(MethodHubOnName.OTHER_DEVICE)).toEqual([
      '',
      expect.stringContaining('thiết bị khác'),
    ])
    expect(await sameDevice.window.push(MethodHubOnName.OTHER_DEVICE)).toHaveLength(2)
    expect(isTold(newer)).toBe(false)
  })
})

describe('the operator', () => {
  const balance = async () => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance

  it('makes only the next call of a path fail', async () => {
    const { fault } = sandbox.control
    // The target may be just a part of the path, in any case: 'Account/Login' and
    // 'api/account/login' both match the login. 'refuse' gives a normal answer with a code, 'fail'
    // an HTTP error.
    fault({ target: 'Account/Login', kind: 'refuse', code: -7, message: 'Bận' })
    expect(await login('demo01')).toMatchObject({ ResponseCode: -7, Message: 'Bận' })
    fault({ target: 'api/account/login', kind: 'fail' })
    await expect(login('demo01')).rejects.toThrow('500')
    // Opening a window takes two requests, negotiate and connect, and each is made to fail once.
    // The second attempt gets past negotiate because that fault is used up.
    fault({ target: 'signalr/negotiate', kind: 'fail' })
    await expect(client.open('velq.', HubName.PortalHub)).rejects.toThrow('500')
    fault({ target: 'velq./signalr/connect', kind: 'fail' })
    await expect(client.open('velq.', HubName.PortalHub)).rejects.toThrow('500')
    expect(await login('demo01')).toMatchObject({ ResponseCode: 1 })
  })

  it('can lose an answer before or after the call is handled', async () => {
    const window = await (await client.signIn('loan01')).open('egypt.', HubName.EgyptHub)
    const before = await balance()
    // Both faults have the same target, and each is used up by one spin. 'ignore' drops a call
    // before the game sees it, while 'mute' lets it play and holds back the answer.
    sandbox.control.fault({ target: 'egyptHub/Spin', kind: 'ignore' })
    sandbox.control.fault({ target: 'egyptHub/Spin', kind: 'mute' })
    void window.call(MethodHubName.SPIN, 1_000)
    void window.call(MethodHubName.SPIN, 1_000)
    // The spins cannot be awaited, because their answers do not come. The ping is sent after them,
    // so its answer shows that they have had their turn.
    await window.call(MethodHubName.PING_PONG)
    expect(window.messages.some(({ I }) => I === '0' || I === '1')).toBe(false)
    // Just one stake is gone: with both spins played it would be 2,000, with both ignored nothing.
    // The record below still holds both calls.
    expect(await balance()).toBe(before - 1_000)
    expect(sandbox.control.calls({ target: 'Spin' })).toHaveLength(2)
  })

  it('adds a deposit to the balance and tells the player', async () => {
    const window = await (await client.signIn()).open('velq.', HubName.PortalHub)
    const before = await balance()
    expect(sandbox.control.topup({ account: 'demo01', amount: 5_000 })).toBe(1)
    expect(await window.push(MethodHubOnName.TOPUP_CARD)).toEqual([0, expect.stringContaining('5.000'), 5_000, 1])
    expect(await balance()).toBe(before + 5_000)
  })

  it('sends several pushes in one message', async () => {
    const window = await (await client.signIn('fb01')).open('velq.', HubName.PortalHub)
    sandbox.control.push({
      account: 'fb01',
      pushes: [
        ['message', 1],
        ['message', 2],
      ],
    })
    expect([await window.push('message'), await window.push('message')]).toEqual([[1], [2]])
    expect(window.messages.at(-1)?.M).toHaveLength(2)
  })

  it('returns the recorded calls without secrets', async () => {
    await login('demo01')
    const text = JSON.stringify(sandbox.control.calls())
    // Without this check, the next one would also pass if nothing had been recorded.
    expect(text).toContain('velq./api/Account/Login')
    expect(text).not.toContain(password)
  })

  it('works over HTTP, too', async () => {
    const reply = await fetch(`${sandbox.address}/sandbox/topup`, {
      method: 'POST',
      body: JSON.stringify({ account: 'nobody', amount: 1 }),
    })
    expect([reply.status, await reply.json()]).toEqual([400, { error: 'No account "nobody"' }])
    expect(await (await fetch(`${sandbox.address}/sandbox/`)).text()).toContain('operator')
  })
})

it('separates two sandboxes in one process', async () => {
  const other = await startSandbox({ port: 0 })
  other.control.topup({ account: 'poor01', amount: 77 })
  // The balances are read before the other sandbox closes but compared afterwards, so a failed
  // comparison does not leave its server running.
  const balances = [sandbox, other].map(({ control }) => control.accounts().find(a => a.userName === 'poor01')?.Balance)
  await other.close()
  expect(balances).toEqual([0, 77])
})

/** The status of the answer to a request with these headers, and who may read it. */
const ask = (path: string, headers: Record<string, string>) =>
  new Promise<[status?: number, reader?: string]>((resolve, reject) => {
    const done = (reply: IncomingMessage) => {
      reply.destroy()
      resolve([reply.statusCode, reply.headers['access-control-allow-origin']])
    }
    request(`${sandbox.address}${path}`, { headers }, done).once('upgrade', done).once('error', reject).end()
  })

const captcha = '/velq./api/Account/Captcha'
const socket = { connection: 'upgrade', upgrade: 'websocket', 'sec-websocket-version': '13' }
const upgrade = { ...socket, 'sec-websocket-key': 'c2FuZGJveCBzYW5kYm94IA==' }

it.each([
  ['a dev server on another port', captcha, { origin: 'http://127.0.0.1:5173' }, 200, 'http://127.0.0.1:5173'],
  ['the fonts of a help page in the client', '/sandbox/font/be-latin', { origin: 'null' }, 200, '*'],
  ['the sockets of the client', '/fish./', { ...upgrade, origin: 'http://localhost:5173' }, 101, undefined],
  ['no other site', captcha, { origin: 'https://127.0.0.1.example.com' }, 403, undefined],
  ['no other site in a frame', '/sandbox/drop', { origin: 'null' }, 403, undefined],
  ['no other site whose name leads here', '/sandbox/accounts', { host: 'example.com:80' }, 403, undefined],
  ['no socket of another site', '/fish./', { ...upgrade, origin: 'https://example.com' }, 403, undefined],
])('answers %s', async (_, path, headers, status, reader) => {
  expect(await ask(path, headers)).toEqual([status, reader])
})

it('goes on when a client has sent something broken, and ends only its connection', async () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {})
  const other = await client.open('egypt.', HubName.EgyptHub)
  // '//' is not a valid URL, even with a base. The connection ends without an answer, so `ask` has
  // no status to give and rejects.
  await expect(ask('//', upgrade)).rejects.toThrow()
  const fishing = new WebSocket(`${sandbox.address.replace('http', 'ws')}/fish./`)
  fishing.once('open', () => fishing.send(Buffer.from([0xc1])))
  await new Promise(closed => fishing.once('close', closed))
  const window = await client.open('egypt.', HubName.EgyptHub)
  // In place of the method name goes an object whose `toString` is a number, so turning it into
  // text throws. Its answer does not come, only the end of the connection.
  void window.call({ toString: 1 } as never)
  await window.closed()
  expect(complaints).toHaveBeenCalledTimes(3)
  expect(await other.call(MethodHubName.PING_PONG)).toEqual({ I: '0' })
  complaints.mockRestore()
})

describe('the page', () => {
  let site: Awaited<ReturnType<typeof startSandbox>>
  beforeAll(async () => {
    const dist = await mkdtemp(join(tmpdir(), 'dist-'))
    await mkdir(join(dist, 'assets'))
    await writeFile(
      join(dist, 'index.html'),
      '<script type="application/json" id="settings">{"host":"portal.example","download":"x"}</script>',
    )
    await writeFile(join(dist, 'assets/app-1a2b.js'), 'let a = 1;'.repeat(1000))
    site = await startSandbox({ port: 0, dist })
  })
  afterAll(() => site.close())

  it('contains the address of the sandbox and keeps its other settings', async () => {
    const page = await (await fetch(site.address)).text()
    // With the tags removed, only the JSON of the settings remains. `host` must have been replaced
    // and `address` added, with its braces left as they are.
    const settings = JSON.parse(page.replace(/<.*?>/g, ''))
    expect(settings).toMatchObject({ host: new URL(site.address).host, address: '{origin}/{label}', download: 'x' })
  })

  it('sends compressed files that browsers can keep, and nothing outside the folder', async () => {
    const script = await fetch(`${site.address}/assets/app-1a2b.js`)
    expect(Object.fromEntries(script.headers)).toMatchObject({
      'content-type': expect.stringContaining('javascript'),
      'content-encoding': 'gzip',
      'cache-control': expect.stringContaining('immutable'),
    })
    expect(await script.text()).toHaveLength(10_000)
    const unchanged = await fetch(script.url, { headers: { 'if-none-match': script.headers.get('etag')! } })
    expect(unchanged.status).toBe(304)
    // The slashes are encoded because fetch would otherwise resolve the `..` itself, and the
    // server would not see a path that leads out of the folder.
    expect((await fetch(`${site.address}/..%2f..%2fetc/passwd`)).status).toBe(404)
  })

  it('tells which command is missing when there is no build', async () => {
    expect(await (await fetch(sandbox.address)).text()).toContain('npm run build')
  })
})
