/*
 * Sends real requests through the commands to a small HTTP server on this machine and checks both
 * directions: what was sent, and what the reader makes of the answer. The server writes each
 * request into `heard` and answers with `reply`, so a test sets `reply`, awaits a command and then
 * looks at `heard` or the result. Both are shared by all tests, which therefore have to run one
 * after the other. Before each test the token, the answer and the spy's calls are set back.
 */
import { createServer, type IncomingHttpHeaders } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { configure } from '#core/config/settings'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { moneyOrderText, noAnswerText } from './answer'
import { portalGet, portalList, portalPost, portalRead, restGet, restPost } from './command'
import { ServerConnector } from './ServerConnector'
import { SubdomainName } from './subdomains'

interface Heard {
  way: string
  headers: IncomingHttpHeaders
  body: string
}

let heard: Heard
/**
 * Null stands for a connection that breaks before any answer.
 */
let reply: { status?: number; body: string } | null
const server = createServer(async (request, response) => {
  // The body is read to its end before the answer goes out, so `heard` is complete when a command
  // returns.
  heard = { way: `${request.method} ${request.url}`, headers: request.headers, body: await text(request) }
  if (!reply) return request.socket.destroy()
  response.writeHead(reply.status ?? 200).end(reply.body)
})

const loginRequired = vi.spyOn(PopupController, 'showPopupRequireLogin')

beforeAll(async () => {
  // Port 0 lets the system choose a free port. It is known only once the server listens, so
  // `configure` has to wait for that.
  await new Promise<void>(listening => server.listen(0, '127.0.0.1', listening))
  // The label becomes the first part of the path instead of a host name. One server can so hear
  // the requests for all services, and `way` shows which one was meant.
  configure({ address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/{label}` })
})
beforeEach(() => {
  // In an address +, / and = have to be escaped, but not in a header. This token shows the
  // difference.
  ServerConnector.setToken('a+b/c=')
  reply = { body: '{}' }
  loginRequired.mockClear()
})
afterAll(() => server.close())

/**
 * The path already has a query, so the input and the token must be joined with & and not with a
 * second question mark.
 */
const TopCommand = portalGet<object, { name: string }>('api/Jackpot/GetTopJackPot?roomId=-1')
const MissionCommand = portalPost<{ RankID: number }>('api/Mission', { label: SubdomainName.EVENT })
const HistoryCommand = restGet<unknown, { page: number; from: string | null }>('/api/v1/games/histories')
const TransferCommand = restPost<unknown, { desc: string }>('/api/v1/payments/transfer-money', { money: true })

it("sends the token in the portal's address, but in a header to the REST service", async () => {
  await TopCommand.execute({ name: 'Ánh & Bình' })
  const name = '%C3%81nh%20%26%20B%C3%ACnh'
  expect(heard.way).toBe(`GET /velq./api/Jackpot/GetTopJackPot?roomId=-1&name=${name}&access_token=a%2Bb%2Fc%3D`)
  expect(heard.headers['content-type']).toBe('application/json; charset=UTF-8')

  await MissionCommand.execute({ RankID: 3 })
  expect(heard).toMatchObject({ way: 'POST /event./api/Mission?access_token=a%2Bb%2Fc%3D', body: '{"RankID":3}' })

  // A field that is null is left out of the query, instead of being sent as the text "null".
  await HistoryCommand.execute({ page: 2, from: null })
  expect(heard.way).toBe('GET /api./api/v1/games/histories?page=2')
  expect(heard.headers.authorization).toBe('Bearer a+b/c=')

  await TransferCommand.execute({ desc: 'trả nợ & lãi' })
  expect(heard).toMatchObject({ way: 'POST /pm./api/v1/payments/transfer-money', body: '{"desc":"trả nợ & lãi"}' })
})

it('sends no token after the player has signed out, not even after the next start', async () => {
  expect(Tool.getItem('@atn')).toBe('a+b/c=')
  // Signing out must clear both the token in memory and the stored one.
  ServerConnector.setToken(null)
  expect(Tool.getItem('@atn')).toBeNull()
  await MissionCommand.execute({ RankID: 3 })
  expect(heard.way).toBe('POST /event./api/Mission')
  await HistoryCommand.execute({ page: 1, from: 'x' })
  expect(heard.headers.authorization).toBeUndefined()
})

/**
 * Without `AccountInfo` even result 1 counts as a refusal.
 */
const SignInCommand = portalPost('api/Account/Login', { needs: 'AccountInfo' })

/**
 * These are functions because a request may only start after its test has set `reply`.
 */
const portal = () => MissionCommand.execute({ RankID: 1 })
const list = () => portalRead<number[]>('api/Account/Captcha').execute()
const rows = () => portalList<number>('api/Game/GetHistory').execute()
const rest = () => HistoryCommand.execute({ page: 1, from: null })
const account = () => SignInCommand.execute()
const money = () => TransferCommand.execute({ desc: '' })
const silent = { ok: false, code: 0, message: noAnswerText, data: {} }

// Each row has a name, a request, the server's text and the expected part of the answer. The
// portal's code must be the number 1, so "1" is a refusal, while REST accepts 1, "1" and true. A
// refusal without a code gets NaN, which the matcher regards as equal to NaN.
it.each([
  ['missing account', account, '{"ResponseCode":1}', { ok: false, code: Number.NaN, message: '', data: {} }],
  ['success', portal, '{"ResponseCode":1,"VP":5}', { ok: true, data: { ResponseCode: 1, VP: 5 }, message: '' }],
  ['a refusal', portal, '{"ResponseCode":-7,"Message":"Hết"}', { ok: false, code: -7, message: 'Hết' }],
  ['a code that is no number', portal, '{"ResponseCode":"1"}', { ok: false }],
  ['bare data', list, '["id","picture"]', { ok: true, data: ['id', 'picture'] }],
  ['a refusal where bare data was asked for', list, '{"ResponseCode":-1001}', { ok: false, code: -1001 }],
  ['REST success', rest, '{"success":1,"data":[1]}', { ok: true, data: [1] }],
  ['REST success as a text', rest, '{"success":"1","message":"Đã gửi"}', { ok: true, message: 'Đã gửi' }],
  ['REST success as a mark', rest, '{"success":true}', { ok: true }],
  ['a REST refusal', rest, '{"success":0,"message":"Sai","data":null}', { ok: false, message: 'Sai', data: {} }],
  ['no JSON', portal, '<html>', silent],
  ['nothing', list, 'null', silent],
  ['nothing where a list was asked for', rows, 'null', { ok: true, data: [] }],
  ['a list with a gap', rows, '[1,null,2]', { ok: true, data: [1, 2] }],
  ['a money order refused', money, '{"success":"0","message":"Không đủ"}', { ok: false, message: 'Không đủ' }],
  ['a money order without a readable answer', money, '', { ...silent, message: moneyOrderText }],
])('reads %s', async (_, send, body, answer) => {
  reply = { body }
  expect(await send()).toMatchObject(answer)
})

// The body of the error page would be a success for every reader here, so the status alone must
// make it fail.
it.each([
  ['an error page', { status: 500, body: '{"ResponseCode":1,"success":1}' }],
  ['a lost connection', null],
])('ends every request, even with %s', async (_, given) => {
  reply = given
  expect(await portal()).toEqual(silent)
  expect(await list()).toEqual(silent)
  // A failed request must not reach the list reader as null, because null means an empty list
  // there and would be a success.
  expect(await rows()).toEqual(silent)
  expect(await rest()).toEqual(silent)
  // The order may have been carried out although no answer came, so its text differs from that of
  // the other requests.
  expect(await money()).toEqual({ ...silent, message: moneyOrderText })
})

it('tells the player that his session has ended when something was sent, but not when something was read', async () => {
  reply = { body: '{"ResponseCode":-1001,"Message":"Hết phiên"}' }
  expect(await TopCommand.execute({ name: '' })).toMatchObject({ ok: false, code: -1001 })
  expect(loginRequired).not.toHaveBeenCalled()
  expect(await portal()).toMatchObject({ ok: false, code: -1001, message: 'Hết phiên' })
  // The popup shows the client's own text for -1001, while the caller still gets the server's "Hết
  // phiên".
  expect(loginRequired).toHaveBeenCalledExactlyOnceWith('Phiên đăng nhập kết thúc, vui lòng đăng nhập lại!')
})
