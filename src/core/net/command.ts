import { serviceAddress, settings } from '#core/config/settings'
import { type Answer, moneyOrderText, noAnswerText, unanswered } from './answer'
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
  /** For bare data: the answer "null" means that there is nothing, and is not an error. */
  orNone?: boolean
}

// biome-ignore lint/suspicious/noExplicitAny: the input's type is given where a command is declared
const command = (execute: (input: any) => Promise<any>) => ({ execute }) as never

const silence = (options: Options) => unanswered(options.money ? moneyOrderText : noAnswerText)

function portalAnswer(reply: unknown, options: Options): Answer<unknown> {
  if (typeof reply !== 'object' || reply === null) return silence(options)
  const { ResponseCode: code = 0, Message } = reply as PortalReply
  const message = Message ?? ''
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

/** REST refusals have a text but no code. */
const noCode = Number.NaN

/** A GET request to the portal. Its answer has a result code. */
export const portalGet = <Data = object, Input extends Query | undefined = undefined>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (query?: Query) =>
    portalAnswer(await ServerConnector.sendRequest(options.label ?? SubdomainName.PORTAL, path, query), options),
  )

/** An answer has a code only when it is a refusal. */
function bareAnswer(reply: unknown, options: Options): Answer<unknown> {
  const isData = typeof reply === 'object' && reply !== null && !(Number((reply as PortalReply).ResponseCode) < 0)
  const isNone = reply === null && options.orNone
  return isData || isNone ? { ok: true, data: reply, message: '' } : portalAnswer(reply, options)
}

/** A POST request to the portal. Its answer has a result code. */
export const portalPost = <Input extends object | undefined = undefined, Data = object>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (body: object = {}) =>
    portalAnswer(await ServerConnector.sendRequestPOST(options.label ?? SubdomainName.PORTAL, path, body), options),
  )

/** A GET request to the portal that returns bare data, such as lists and captchas. */
export const portalRead = <Data, Input extends Query | undefined = undefined>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (query?: Query) =>
    bareAnswer(await ServerConnector.sendRequest(options.label ?? SubdomainName.PORTAL, path, query), options),
  )

/** A POST request to the portal that returns bare data. */
export const portalSend = <Input extends object | undefined = undefined, Data = object>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (body: object = {}) =>
    bareAnswer(await ServerConnector.sendRequestPOST(options.label ?? SubdomainName.PORTAL, path, body), options),
  )

const restAddress = (path: string) =>
  serviceAddress(path.startsWith('/api/v1/payments/') ? settings().paymentLabel : settings().apiLabel, path)

/** A REST request that only reads. */
export const restGet = <Data = unknown, Input extends Query | undefined = undefined>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (query?: Query) =>
    restAnswer(await ServerConnector.sendGetNew(restAddress(path), query ?? null), options),
  )

/** A REST request that orders or claims something, or contains a secret. */
export const restPost = <Data = unknown, Input extends Query | undefined = undefined>(
  path: string,
  options: Options = {},
): Command<Input, Answer<Data>> =>
  command(async (body?: Query) =>
    restAnswer(await ServerConnector.sendGetNew(restAddress(path), body ?? {}, 'POST'), options),
  )
