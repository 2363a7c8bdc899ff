import { after } from '../wallclock'

export interface HttpRequest {
  method: 'GET' | 'POST' | 'HEAD'
  address: string
  headers?: Record<string, string>
  body?: string
  /** Sends the cookies of the address's own host along. */
  credentials?: boolean
  /** Milliseconds until the whole reply must have arrived. */
  timeout?: number
}

export interface HttpReply {
  status: number
  text: string
}

/** No reply came. The message names no address, since addresses may carry a token. */
export class HttpError extends Error {
  override readonly name = 'HttpError'

  constructor(readonly reason: 'timeout' | 'network') {
    super(reason === 'timeout' ? 'The server did not answer in time' : 'The server could not be reached')
  }
}

const patience = 60_000

declare global {
  /** What the page has asked before any script had come, by address. Each answer is taken once; none means that it failed. */
  var earlyReplies: Record<string, Promise<HttpReply | null>> | undefined
}

async function earlyReply({ method, address }: HttpRequest) {
  const reply = method === 'GET' && globalThis.earlyReplies?.[address]
  if (!reply) return null
  delete globalThis.earlyReplies![address]
  return reply
}

/** Ends always: with whatever the server answered, an error page too, or with an `HttpError`. */
export async function request(wanted: HttpRequest): Promise<HttpReply> {
  const early = await earlyReply(wanted)
  if (early) return early
  const { method, address, headers, body, credentials = false, timeout = patience } = wanted
  const abort = new AbortController()
  const cancel = after(timeout, () => abort.abort())
  try {
    const reply = await fetch(address, {
      method,
      headers,
      body,
      credentials: credentials ? 'include' : 'omit',
      signal: abort.signal,
    })
    return { status: reply.status, text: await reply.text() }
  } catch {
    throw new HttpError(abort.signal.aborted ? 'timeout' : 'network')
  } finally {
    cancel()
  }
}

/**
 * Fails while the server of the page cannot be reached. To ask before an import: a browser remembers one that failed
 * until the page is loaded anew.
 */
export const reachPage = () =>
  request({ method: 'HEAD', address: new URL('.', document.baseURI).href, timeout: 15_000 })

/** A picture of the page's own. */
export async function bitmapOf(address: string): Promise<ImageBitmap> {
  const reply = await fetch(address)
  if (!reply.ok) throw new HttpError('network')
  return createImageBitmap(await reply.blob())
}
