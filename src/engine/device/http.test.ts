/*
 * Runs `request` against a real server on this machine. Each test gives `serve` its own answer
 * function and gets back an address with a token in its query. `stop` holds the shutdown of the
 * server that was started last, and runs after each test.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, expect, it } from 'vitest'
import { request } from './http'

let stop = () => {}
afterEach(() => stop())

async function serve(answer: (request: IncomingMessage, response: ServerResponse) => void) {
  const server = createServer(answer)
  await new Promise<void>(ready => server.listen(0, '127.0.0.1', ready))
  stop = () => {
    // Some tests leave a request without an answer, and its connection would otherwise stay open.
    server.closeAllConnections()
    server.close()
  }
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/?access_token=secret`
}

it('sends the body with its headers, and returns an error page like any other answer', async () => {
  const address = await serve(async (asked, response) => {
    let text = ''
    for await (const piece of asked) text += piece
    response.writeHead(500).end(`${asked.method} ${asked.headers['content-type']} ${text}`)
  })
  const headers = { 'Content-Type': 'application/json' }
  expect(await request({ method: 'POST', address, headers, body: '{"a":"ố"}' })).toEqual({
    status: 500,
    text: 'POST application/json {"a":"ố"}',
  })
})

// In the second case the status arrives, so `fetch` succeeds and the time runs out while the text
// is read. The limit must cover both phases.
it.each([
  ['never answers', () => {}],
  ['stops in the middle of its answer', (_: IncomingMessage, response: ServerResponse) => void response.write('{"a"')],
])('ends in time when the server %s', async (_, answer) => {
  const address = await serve(answer)
  await expect(request({ method: 'GET', address, timeout: 50 })).rejects.toMatchObject({ reason: 'timeout' })
})

it('does not put the address into the error, because it may contain a token', async () => {
  const address = await serve(() => {})
  // With the server gone the connection is refused at once, so the reason is `network` and not
  // `timeout`.
  stop()
  const error = await request({ method: 'GET', address }).catch(error => error)
  expect(error).toMatchObject({ name: 'HttpError', reason: 'network' })
  expect(`${error.stack} ${error.cause}`).not.toContain('secret')
})
