/*
 * Tests `open` against a real server, with the `WebSocket` of `ws` in place of the global one.
 * Before each test a new server starts on a free port, and `peer` will give its end of the first
 * connection. The shared handlers write each event into `heard`, and the tests compare the whole
 * list, so a wrong order or an extra event fails.
 */
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type WebSocket as Peer, WebSocket, WebSocketServer } from 'ws'
import { open } from './socket'

let server: WebSocketServer
let address: string
let peer: Promise<Peer>
let heard: string[]

const handlers = {
  onOpen: () => heard.push('open'),
  onMessage: (text: string) => heard.push(text),
  onClose: () => heard.push('close'),
  onError: () => heard.push('error'),
}
const hears = (...events: string[]) => expect.poll(() => heard).toEqual(events)

beforeEach(async () => {
  vi.stubGlobal('WebSocket', WebSocket)
  heard = []
  server = new WebSocketServer({ port: 0, host: '127.0.0.1' })
  peer = new Promise(arrived => server.once('connection', arrived))
  await new Promise(ready => server.once('listening', ready))
  address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`
})
afterEach(() => {
  // Closing a `ws` server does not end the connections it already has.
  for (const client of server.clients) client.terminate()
  server.close()
  vi.unstubAllGlobals()
})

it('tells its owner everything from the opening to the closing', async () => {
  const socket = open(address, handlers)
  // The socket is still connecting. This text is also not kept for later: the first message that
  // the server gets is `hello`.
  expect(socket.send('too early')).toBe(false)
  const other = await peer
  const answered = new Promise(done => other.once('message', data => done(String(data))))
  await hears('open')
  expect(socket.send('hello')).toBe(true)
  expect(await answered).toBe('hello')
  other.send('{"M":[]}')
  other.close()
  await hears('open', '{"M":[]}', 'close')
  expect(socket.isOpen).toBe(false)
  expect(socket.send('too late')).toBe(false)
})

it('calls no handler after it was closed', async () => {
  const socket = open(address, handlers)
  const other = await peer
  await hears('open')
  const gone = new Promise(done => other.once('close', done))
  other.send('on its way')
  socket.close()
  expect(socket.isOpen).toBe(false)
  await gone
  // This one is closed while it connects. `ws` still reports an error and a close for it, and the
  // wait below gives them time to show up if they were passed on.
  open(address, handlers).close()
  await new Promise(done => setTimeout(done, 20))
  expect(heard).toEqual(['open'])
})

it.each([
  ['is refused', () => address],
  ['cannot even be tried', () => 'no address'],
])('calls `onError` and `onClose`, but not before `open` has returned, when the connection %s', async (_, place) => {
  await new Promise(closed => server.close(closed))
  open(place(), handlers)
  // Checked without any `await`, so an event sent from inside `open` would already be in the list.
  expect(heard).toEqual([])
  await hears('error', 'close')
})
