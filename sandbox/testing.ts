import { afterAll, beforeAll } from 'vitest'
import WebSocket from 'ws'
import type { HubName } from '#core/net/hubs'
import type { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { password } from './seeds'
import { type Options, startSandbox } from './server'

/** Starts a sandbox for the tests of a file. */
export function useSandbox(options: Partial<Options> = {}) {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>
  beforeAll(async () => {
    sandbox = await startSandbox({ port: 0, dist: '/nowhere', ...options })
  })
  afterAll(() => sandbox.close())
  return {
    get address() {
      return sandbox.address
    },
    get control() {
      return sandbox.control
    },
  }
}

interface Message {
  M?: { M: string; A: unknown[] }[]
  R?: unknown
  I?: string
  G?: string
  E?: string
}

/** Tests read the fields of an answer without a type. */
// biome-ignore lint/suspicious/noExplicitAny: tests say themselves what they expect
export type Reply = any

/** One window of a game. The test calls its methods. */
export class TestWindow {
  readonly messages: Message[] = []
  private nextId = 0
  private readonly given = new Set<object>()
  private readonly waiting = new Set<() => void>()

  constructor(
    readonly connectionToken: string,
    private readonly hub: HubName,
    private readonly socket: WebSocket,
  ) {
    socket.on('message', data => {
      this.messages.push(JSON.parse(String(data)))
      for (const look of this.waiting) look()
    })
  }

  /** Returns the message that answers the call. It can contain `R` for a result or `E` for an error. */
  call(method: MethodHubName | string, ...args: unknown[]): Promise<Message> {
    const id = this.nextId++
    this.socket.send(JSON.stringify({ H: this.hub, M: method, ...(args.length > 0 && { A: args }), I: id }))
    return this.find(message => (message.I === String(id) ? message : undefined))
  }

  /** The arguments of the next push with this name. Each push is returned once. */
  push(name: MethodHubOnName): Promise<Reply[]> {
    return this.find(({ M = [] }) => {
      const next = M.find(push => push.M === name && !this.given.has(push))
      if (next) this.given.add(next)
      return next?.A
    })
  }

  closed(): Promise<void> {
    return new Promise(done => {
      if (this.socket.readyState === WebSocket.CLOSED) done()
      else this.socket.once('close', () => done())
    })
  }

  close() {
    this.socket.close()
    return this.closed()
  }

  private find<T>(read: (message: Message) => T | undefined): Promise<T> {
    return new Promise(done => {
      const look = () => {
        for (const message of this.messages) {
          const found = read(message)
          if (found === undefined) continue
          this.waiting.delete(look)
          return done(found)
        }
      }
      this.waiting.add(look)
      look()
    })
  }
}

/** A client that uses a sandbox with real requests and sockets. */
export class TestClient {
  token = ''

  constructor(
    readonly address: string,
    readonly deviceId = 'test',
  ) {}

  async signIn(userName = 'demo01'): Promise<this> {
    const reply = await this.post('velq./api/Account/Login', {
      LoginType: 1,
      UserName: userName,
      Password: password,
      DeviceId: this.deviceId,
      DeviceType: 1,
    })
    this.token = reply.Token
    return this
  }

  /** The path begins with the label of the service, such as "velq./api/Account/Captcha". */
  get(path: string, query: Record<string, string> = {}): Promise<Reply> {
    return this.send(path, query)
  }

  post(path: string, body: object = {}): Promise<Reply> {
    return this.send(path, {}, { method: 'POST', body: JSON.stringify(body) })
  }

  /** Connects like the window of a game. With an old connection token it continues that connection. */
  async open(label: string, hub: HubName, oldToken?: string): Promise<TestWindow> {
    const connectionToken = oldToken ?? (await this.get(`${label}/signalr/negotiate`)).ConnectionToken
    const query = new URLSearchParams({
      transport: 'webSockets',
      connectionToken,
      connectionData: JSON.stringify([{ name: hub }]),
      tid: '1',
      ...(this.token && { access_token: this.token }),
    })
    const way = oldToken ? 'reconnect' : 'connect'
    const socket = new WebSocket(`${this.address.replace('http', 'ws')}/${label}/signalr/${way}?${query}`)
    const window = new TestWindow(connectionToken, hub, socket)
    await new Promise((opened, failed) => {
      socket.once('open', opened)
      socket.once('error', failed)
    })
    return window
  }

  private async send(path: string, query: Record<string, string>, init: RequestInit = {}): Promise<Reply> {
    const rest = path.includes('/api/v1/')
    const asked = new URLSearchParams({ ...query, ...(this.token && !rest && { access_token: this.token }) })
    const headers = rest && this.token ? { Authorization: `Bearer ${this.token}` } : undefined
    const reply = await fetch(`${this.address}/${path}?${asked}`, { ...init, headers })
    if (!reply.ok) throw new Error(`${path}: status ${reply.status}`)
    return reply.json()
  }
}
