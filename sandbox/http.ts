import type { IncomingMessage, ServerResponse } from 'node:http'
import { Refusal, refuse } from './refusal'
import { isRest, refused } from './replies'
import type { Sandbox } from './sandbox'

const largestBody = 1_000_000

export async function bodyOf(request: IncomingMessage): Promise<Record<string, unknown>> {
  let text = ''
  for await (const part of request.setEncoding('utf8')) {
    text += part
    if (text.length > largestBody) refuse(-10, 'The body is too large')
  }
  if (text === '') return {}
  try {
    const body: unknown = JSON.parse(text)
    if (typeof body === 'object' && body !== null) return body as Record<string, unknown>
  } catch {}
  return refuse(-10, 'The body is no JSON object')
}

export function sendJson(response: ServerResponse, body: unknown, status = 200) {
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' })
  response.end(JSON.stringify(body))
}

const local = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/

/**
 * True for a page of another site. Such a site can also have a name that leads to this machine, so the name by which the
 * sandbox was found counts, too.
 */
export function isForeign({ headers: { host, origin }, url }: IncomingMessage): boolean {
  // The client shows the help pages without an origin of their own. They load only fonts.
  const isHelp = origin === 'null' && url?.startsWith('/sandbox/font/')
  return !local.test(`http://${host}`) || !(origin === undefined || local.test(origin) || isHelp)
}

/** Allows requests from other ports of this machine. Returns true when the browser has only asked for permission. */
export function allowOrigin(request: IncomingMessage, response: ServerResponse): boolean {
  const { origin } = request.headers
  if (origin && local.test(origin)) {
    response.setHeader('Access-Control-Allow-Origin', origin)
    response.setHeader('Access-Control-Allow-Credentials', 'true')
    response.setHeader('Vary', 'Origin')
  }
  if (request.method !== 'OPTIONS') return false
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST')
  response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '')
  response.setHeader('Access-Control-Max-Age', '600')
  response.writeHead(204).end()
  return true
}

interface Answer {
  status?: number
  body: unknown
}

const broken: Answer = { status: 500, body: { Message: 'An error has occurred.' } }
const sessionEnded = 'Phiên đăng nhập kết thúc, vui lòng đăng nhập lại!'

/** Answers a request to a service, such as "velq./api/Account/Login". */
export async function answerService(sandbox: Sandbox, url: URL, request: IncomingMessage, response: ServerResponse) {
  const path = decodeURIComponent(url.pathname.slice(1))
  const within = path.slice(path.indexOf('/') + 1)
  try {
    const answer = await handle(sandbox, path, url, request, isRest(within))
    if (answer) sendJson(response, answer.body, answer.status)
  } catch (error) {
    if (error instanceof Refusal) return sendJson(response, refused(within, error.code, error.message, error.beside))
    console.error(error)
    sendJson(response, broken.body, broken.status)
  }
}

/** Undefined when the operator wants that no answer is sent. */
async function handle(
  { accounts, calls, faults, routes, timers }: Sandbox,
  path: string,
  url: URL,
  request: IncomingMessage,
  rest: boolean,
): Promise<Answer | null> {
  const verb = request.method === 'POST' ? 'POST' : 'GET'
  const { access_token: inAddress = null, ...query } = Object.fromEntries(url.searchParams)
  const token = rest ? (request.headers.authorization?.replace(/^Bearer /, '') ?? null) : inAddress
  const account = accounts.session(token)?.account
  const input = verb === 'POST' ? await bodyOf(request) : query
  calls.add({ method: verb, path, input, account: account?.userName ?? null })

  const fault = faults.meet(path)
  if (fault?.kind === 'ignore') return null
  if (fault?.kind === 'fail') return broken
  if (fault?.kind === 'refuse') return refuse(fault.code, fault.message)
  if (fault?.kind === 'delay') await new Promise<void>(done => timers.after(fault.seconds, done))

  const handler = routes.find(verb, path)
  if (!handler) return { status: 404, body: { Message: `Nobody answers ${verb} ${path}` } }
  const body = handler({
    input,
    token,
    account,
    get player() {
      return account ?? refuse(-1001, sessionEnded)
    },
  })
  return fault?.kind === 'mute' ? null : { body }
}
