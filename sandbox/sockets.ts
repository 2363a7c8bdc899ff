/*
 * Takes a request to upgrade to a WebSocket and either refuses it with a plain HTTP status or
 * hands the opened socket to a service or hub. Foreign requests are turned away first, then the
 * call is recorded, then a planned fault may apply, and only then is the path resolved.
 */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocket, type WebSocketServer } from 'ws'
import { isForeign } from './http'
import type { Sandbox } from './sandbox'

/** When a service cannot handle what a client has sent, only this client's connection ends. */
export class OwnSocket extends WebSocket {
  /**
   * Listeners run inside `emit`, so what they throw arrives here. The rejection of an async
   * listener does not.
   */
  override emit(event: string | symbol, ...values: unknown[]): boolean {
    try {
      return super.emit(event, ...values)
    } catch (error) {
      console.error(error)
      this.terminate()
      return true
    }
  }
}

/**
 * No response object exists during an upgrade, so the answer is written by hand. The empty line
 * ends its headers.
 */
const end = (socket: Duplex, status: string) => socket.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`)

/** Opens a connection at "/egypt./signalr/connect?...", or continues an old one at "/egypt./signalr/reconnect?...". */
export async function connect(
  { accounts, address, calls, faults, hubs, socketServices, timers }: Sandbox,
  sockets: WebSocketServer,
  request: IncomingMessage,
  socket: Duplex,
  head: Buffer,
) {
  // The client may give up while its socket is waiting. That is no error of the server.
  socket.on('error', () => socket.destroy())
  if (isForeign(request)) return end(socket, '403 Forbidden')
  const { pathname, searchParams } = new URL(request.url ?? '/', address.origin)
  const path = pathname.slice(1).toLowerCase()
  const accessToken = searchParams.get('access_token')
  const account = accounts.session(accessToken)?.account.userName ?? null
  calls.add({ method: 'GET', path, input: Object.fromEntries(searchParams), account })

  const fault = faults.meet(path)
  // The socket stays open without an answer, so the client keeps waiting.
  if (fault?.kind === 'ignore' || fault?.kind === 'mute') return
  // After the delay the connection goes on as usual, while the remaining kinds of fault end it.
  if (fault?.kind === 'delay') await new Promise<void>(done => timers.after(fault.seconds, done))
  else if (fault) return end(socket, '500 Internal Server Error')

  const [label = '', folder, way] = path.split('/')
  const service = socketServices.get(label)
  if (service) return sockets.handleUpgrade(request, socket, head, opened => service.open(opened))
  const hub = hubs.get(label)
  const window = hub?.window(searchParams.get('connectionToken') ?? '')
  const known = folder === 'signalr' && (way === 'connect' || way === 'reconnect')
  // The text must match exactly, so extra spaces or a second hub lead to a 400.
  const named = searchParams.get('connectionData') === JSON.stringify([{ name: hub?.name }])
  if (!hub || !window || !known || !named) return end(socket, '400 Bad Request')
  sockets.handleUpgrade(request, socket, head, opened => hub.open(window, opened, accessToken, way === 'reconnect'))
}
