import { afterMs } from '../wallclock'

export interface HttpRequest {
  method: 'GET' | 'POST' | 'HEAD'
  address: string
  headers?: Record<string, string>
  body?: string
  /** True sends the cookies that belong to the address. */
  credentials?: boolean
  /** Milliseconds in which the whole reply must arrive. */
  timeout?: number
}

export interface HttpReply {
  status: number
  text: string
}

/** Thrown when no reply came. The message does not name the address, because addresses may contain a token. */
export class HttpError extends Error {
  override readonly name = 'HttpError'

  constructor(readonly reason: 'timeout' | 'network') {
    super(reason === 'timeout' ? 'The server did not answer in time' : 'The server could not be reached')
  }
}

const patience = 60_000

declare global {
  /**
   * Requests that the page sent before the scripts arrived, by address. Each reply is used once. Null means that the
   * request failed.
   */
  var earlyReplies: Record<string, Promise<HttpReply | null>> | undefined
}

async function earlyReply({ method, address }: HttpRequest) {
  const reply = method === 'GET' && globalThis.earlyReplies?.[address]
  if (!reply) return null
  delete globalThis.earlyReplies![address]
  return reply
}

/** Always ends: it returns any reply of the server, also an error page, or throws an `HttpError`. */
export async function request(wanted: HttpRequest): Promise<HttpReply> {
  const early = await earlyReply(wanted)
  if (early) return early
  const { method, address, headers, body, credentials = false, timeout = patience } = wanted
  const abort = new AbortController()
  const cancel = afterMs(timeout, () => abort.abort())
  try {
    const reply = await fetch(address, {
      method,
      headers,
      body,
      credentials: credentials ? 'include' : 'omit',
      // With its cache, the browser would hold a request back until an equal one has been answered.
      cache: 'no-store',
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
 * Throws while the page's server cannot be reached. Call it before an import: when an import fails once, the browser
 * repeats the failure until the page is reloaded.
 */
export const reachPage = () =>
  request({ method: 'HEAD', address: new URL('.', document.baseURI).href, timeout: 15_000 })

/** Milliseconds in which the page's server must begin to send a picture. */
const firstBytes = 8000

async function fetchBitmap(address: string, cache?: RequestCache): Promise<ImageBitmap> {
  const abort = new AbortController()
  let cancel = afterMs(firstBytes, () => abort.abort())
  try {
    const reply = await fetch(address, { cache, signal: abort.signal })
    cancel()
    if (!reply.ok) throw new HttpError('network')
    cancel = afterMs(patience, () => abort.abort())
    return await createImageBitmap(await reply.blob())
  } finally {
    cancel()
  }
}

/** Loads a picture that belongs to the page. If it does not come, it is asked for a second time. */
export const bitmapOf = (address: string): Promise<ImageBitmap> =>
  fetchBitmap(address).catch(() => fetchBitmap(address, 'reload'))
