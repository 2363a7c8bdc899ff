import { serviceAddress, settings } from '#core/config/settings'
import { type Answer, entriesOf, moneyOrderText, noAnswerText, unanswered } from './answer'
import { notAuthenticated } from './hubErrors'
import { type Query, ServerConnector } from './ServerConnector'
import { SubdomainName } from './subdomains'

/** One endpoint of a server. Declare each in one line and name it after what it does, such as `LoginCommand`. */
export interface Command<Input, Result> {
  execute: (...input: [Input] extends [undefined] ? [] : [input: Input]) => Promise<Result>
}

interface PortalReply {
  ResponseCode?: number
  Message?: string | null
}

interface RestReply {
  success?: unknown
  message?: string | null
  data?: unknown
}

interface Options {
  label?: SubdomainName
  /**
   * For orders of money. If no answer comes, the player is told to look into his history, and never that the order
   * failed.
   */
  money?: boolean
  /** For REST answers with more than `data`: the result is the whole answer. */
  whole?: boolean
  /** A field without which the answer is of no use. If it is missing, the answer counts as a refusal. */
  needs?: string
  /** True sends no token, even if one is stored. */
  asGuest?: boolean
  /** For the sign-out: that there is no session any more is a success. */
  endsSession?: boolean
  /** For bare data: the answer "null" means that there is nothing, and is not an error. */
  orNone?: boolean
}

const silence = (options: Options) => unanswered(options.money ? moneyOrderText : noAnswerText)

/** REST refusals have a text but no code. */
const noCode = Number.NaN

function portalAnswer(reply: unknown, options: Options): Answer<unknown> {
  if (typeof reply !== 'object' || reply === null) return silence(options)
  const { ResponseCode: code = 0, Message } = reply as PortalReply
  const message = Message ?? ''
  const { needs, endsSession } = options
  if (endsSession && code === notAuthenticated) return { ok: true, data: reply, message }
  if (code === 1 && needs && !(reply as Record<string, unknown>)[needs])
    return { ok: false, code: noCode, message: '', data: {} }
  return code === 1 ? { ok: true, data: reply, message } : { ok: false, code, message, data: reply }
}

/** Some servers write 1, others "1" or true. */
const isSuccess = (success: unknown) => success === true || Number(success) === 1

function restAnswer(reply: unknown, options: Options): Answer<unknown> {
  if (typeof reply !== 'object' || reply === null) return silence(options)
  const { success, data, message: text } = reply as RestReply
  const message = text ?? ''
  if (isSuccess(success)) return { ok: true, data: options.whole ? reply : data, message }
  return { ok: false, code: noCode, message, data: (data as object) ?? {} }
}

/** An answer has a code only when it is a refusal. */
function bareAnswer(reply: unknown, options: Options): Answer<unknown> {
  const isData = typeof reply === 'object' && reply !== null && !(Number((reply as PortalReply).ResponseCode) < 0)
  const isNone = reply === null && options.orNone
  return isData || isNone ? { ok: true, data: reply, message: '' } : portalAnswer(reply, options)
}

const listAnswer: Read = (reply, options) =>
  bareAnswer(reply === null || Array.isArray(reply) ? entriesOf(reply) : reply, options)

type Send = (path: string, input: Query | undefined, options: Options) => Promise<unknown>
type Read = (reply: unknown, options: Options) => Answer<unknown>

const endpoint =
  (send: Send, read: Read) =>
  (path: string, options: Options = {}) =>
    ({ execute: async (input?: Query) => read(await send(path, input, options), options) }) as never

const get: Send = (path, query, { label = SubdomainName.PORTAL, asGuest }) =>
  ServerConnector.sendRequest(label, path, query, asGuest)
const post: Send = (path, body = {}, { label = SubdomainName.PORTAL, endsSession }) =>
  ServerConnector.sendRequestPOST(label, path, body, endsSession)

const restAddress = (path: string) =>
  serviceAddress(path.startsWith('/api/v1/payments/') ? settings().paymentLabel : settings().apiLabel, path)

type Get = <Data = object, Input extends Query | undefined = undefined>(
  path: string,
  options?: Options,
) => Command<Input, Answer<Data>>

type Post = <Input extends object | undefined = undefined, Data = object>(
  path: string,
  options?: Options,
) => Command<Input, Answer<Data>>

type GetList = <Item, Input extends Query | undefined = undefined>(
  path: string,
  options?: Options,
) => Command<Input, Answer<Item[]>>

/** Requests to the portal. Their answers have a result code. */
export const portalGet: Get = endpoint(get, portalAnswer)
export const portalPost: Post = endpoint(post, portalAnswer)

/** Requests to the portal that return a bare list. It may be empty. */
export const portalList: GetList = endpoint(get, listAnswer)

/** Requests to the portal that return other bare data, such as captchas. */
export const portalRead: Get = endpoint(get, bareAnswer)
export const portalSend: Post = endpoint(post, bareAnswer)

/** A REST request that only reads. */
export const restGet: Get = endpoint((path, query) => ServerConnector.sendGetNew(restAddress(path), query), restAnswer)

/** A REST request that orders or claims something, or contains a secret. */
export const restPost: Get = endpoint(
  (path, body) => ServerConnector.sendGetNew(restAddress(path), body, 'POST'),
  restAnswer,
)
