import { readdir } from 'node:fs/promises'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import { join, resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { WebSocketServer } from 'ws'
import { answerControl, controlOf } from './control'
import { allowOrigin, answerService, isForeign } from './http'
import { createSandbox } from './sandbox'
import { type Service, toolsOf } from './service'
import { Site } from './site'
import { connect, OwnSocket } from './sockets'

export interface Options {
  /** 0 uses any free port. */
  port: number
  /** The folder with the built client. */
  dist?: string
  /** True when other players win, chat and add to the jackpots. */
  lively?: boolean
  /** Added to the services in `services/`. If the label is the same, they replace them. */
  services?: Service[]
}

/**
 * Starts a portal with play money on this machine. The client, all services and the operator's page use the same port.
 */
export async function startSandbox({ port, dist = 'dist', lively = false, services: more = [] }: Options) {
  const sandbox = createSandbox(lively)
  const usual = (await services()).filter(({ label }) => !more.some(own => own.label === label))
  for (const { label, open } of [...usual, ...more]) open(toolsOf(label, sandbox))
  const control = controlOf(sandbox)
  const site = new Site(resolve(dist), control.settings)

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    if (isForeign(request)) return response.writeHead(403).end()
    const url = new URL(request.url ?? '/', sandbox.address.origin)
    if (allowOrigin(request, response)) return
    const place = url.pathname.split('/')[1] ?? ''
    if (place === 'sandbox') return answerControl(control, url, request, response)
    if (place.endsWith('.')) return answerService(sandbox, url, request, response)
    return site.answer(url.pathname, request, response)
  }
  /** An error in one connection ends only that connection. */
  const endAfterError = (connection: { destroy(): unknown }) => (error: unknown) => {
    console.error(error)
    connection.destroy()
  }
  const server = createServer((request, response) => {
    answer(request, response).catch(endAfterError(response))
  })
  /** All open sockets. They are closed when the server stops, because it would wait for them for ever. */
  const connections = new Set<Socket>()
  server.on('connection', socket => {
    connections.add(socket)
    socket.once('close', () => connections.delete(socket))
  })
  const sockets = new WebSocketServer({ noServer: true, WebSocket: OwnSocket })
  server.on('upgrade', (request, socket, head) => {
    connect(sandbox, sockets, request, socket, head).catch(endAfterError(socket))
  })

  await new Promise<void>((listening, failed) => {
    server.once('error', failed)
    server.listen(port, '127.0.0.1', listening)
  })
  sandbox.address.origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`

  return {
    address: sandbox.address.origin,
    control,
    async close() {
      sandbox.timers.end()
      await new Promise(closed => {
        server.close(closed)
        for (const socket of connections) socket.destroy()
      })
    },
  }
}

/** Loads every file in `services/`. Folders in there are not loaded: they contain what several services share. */
async function services(): Promise<Service[]> {
  const folder = join(import.meta.dirname, 'services')
  const files = (await readdir(folder)).filter(name => name.endsWith('.ts') && !name.endsWith('.test.ts')).sort()
  const modules = await Promise.all(
    files.map(
      name =>
        import(/* @vite-ignore */ pathToFileURL(join(folder, name)).href) as Promise<{ default: Service | Service[] }>,
    ),
  )
  return modules.flatMap(module => module.default)
}
