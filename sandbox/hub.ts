import { randomUUID } from 'node:crypto'
import type { WebSocket } from 'ws'
import type { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { Account, Accounts } from './accounts'
import type { CallLog } from './callLog'
import type { Faults } from './faults'
import type { Field } from './fields'
import { Refusal, refuse } from './refusal'
import type { Timers } from './timers'

export type Push = readonly [name: MethodHubOnName, ...args: unknown[]]

interface Message {
  H?: string
  M?: string
  A?: unknown[]
  I?: number | string
}

type Method<Seat> = (from: Connection<Seat>, args: unknown[]) => unknown
type Values<F extends readonly Field<unknown>[]> = { [At in keyof F]: F[At] extends Field<infer T> ? T : never }

export interface HubOptions {
  /** True when a player can be connected from several devices. */
  manyDevices?: boolean
}

function parse(text: string): Message | null {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

interface SharedState {
  accounts: Accounts
  calls: CallLog
  faults: Faults
  timers: Timers
}

/**
 * A connected window of a player. It is known by its connection token, so it stays the same when its connection is lost
 * and restored.
 */
export class Connection<Seat = unknown> {
  account: Account | undefined
  deviceId = ''
  /** True when the player has entered the game here, and not only connected to it. */
  hasEntered = false
  /** What the game remembers about this window, such as its room. */
  seat: Seat | undefined
  private socket: WebSocket | null = null
  private held: string[] | null = null

  constructor(readonly token: string) {}

  get isOpen() {
    return this.socket !== null
  }

  /** The signed-in player. For a guest the call is refused. */
  get player(): Account {
    return this.account ?? refuse(-1001)
  }

  /** During a call, pushes wait until the caller has received the result. */
  push(...push: Push) {
    this.pushTogether([push])
  }

  /** Sends several pushes in one message. */
  pushTogether(pushes: readonly Push[]) {
    this.send(JSON.stringify({ M: pushes.map(([M, ...A]) => ({ M, A })) }))
  }

  send(text: string) {
    if (this.held) this.held.push(text)
    else this.socket?.send(text)
  }

  /** Cuts the connection like a lost network. */
  drop() {
    this.socket?.terminate()
  }

  /** @internal */
  attach(socket: WebSocket) {
    this.socket?.terminate()
    this.socket = socket
  }

  /** @internal Returns false when the window has a newer socket by now. */
  detach(socket: WebSocket): boolean {
    if (this.socket !== socket) return false
    this.socket = null
    return true
  }

  /** @internal */
  answering(answer: () => object): void {
    this.held = []
    const result = answer()
    const waiting = this.held
    this.held = null
    this.send(JSON.stringify(result))
    for (const text of waiting) this.send(text)
  }
}

const keepAlive = 10
/** Seconds in which a window can come back with its old token. */
const remembered = 120

export class Hub<Seat = unknown> {
  private readonly methods = new Map<string, Method<Seat>>()
  private readonly windows = new Map<string, Connection<Seat>>()
  private readonly opened: ((from: Connection<Seat>, again: boolean) => void)[] = []
  private readonly closed: ((from: Connection<Seat>) => void)[] = []

  constructor(
    readonly label: string,
    readonly name: HubName,
    private readonly shared: SharedState,
    private readonly options: HubOptions = {},
  ) {
    this.on(MethodHubName.PING_PONG, [], () => undefined)
    this.on(MethodHubName.ENTER_LOBBY, [], from => {
      const { AccountID } = from.player.info
      from.send(JSON.stringify({ G: randomUUID() }))
      return { AccountID }
    })
    shared.timers.every(keepAlive, () => {
      for (const window of this.connections()) window.send('{}')
    })
  }

  /**
   * The value that `handle` returns is the result of the call. With undefined the call is only confirmed. To refuse it,
   * use `refuse(-504)`.
   */
  on<const F extends readonly Field<unknown>[]>(
    method: MethodHubName,
    args: F,
    handle: (from: Connection<Seat>, ...values: Values<F>) => unknown,
  ) {
    this.methods.set(method, (from, given) =>
      handle(from, ...(args.map((field, at) => field(given[at], `${method}[${at}]`)) as Values<F>)),
    )
  }

  /**
   * Called when a window connects. `again` is true when it comes back after a lost connection: then it still has its
   * `seat`.
   */
  onOpen(run: (from: Connection<Seat>, again: boolean) => void) {
    this.opened.push(run)
  }

  onClose(run: (from: Connection<Seat>) => void) {
    this.closed.push(run)
  }

  /** All open windows, or only those of one player. */
  connections(account?: Account): Connection<Seat>[] {
    return [...this.windows.values()].filter(window => window.isOpen && (!account || window.account === account))
  }

  pushTo(account: Account, ...push: Push) {
    for (const window of this.connections(account)) window.push(...push)
  }

  pushAll(...push: Push) {
    for (const window of this.connections()) window.push(...push)
  }

  /** @internal */
  negotiate(): string {
    const token = randomUUID()
    this.windows.set(token, new Connection(token))
    return token
  }

  /** @internal Undefined when the token is not known. Then the client asks for a new one. */
  window(token: string): Connection<Seat> | undefined {
    return this.windows.get(token)
  }

  /** Makes a window's connection token invalid, as if the server had been restarted. */
  forget(window: Connection<Seat>) {
    this.windows.delete(window.token)
    window.drop()
  }

  /** @internal */
  open(window: Connection<Seat>, socket: WebSocket, accessToken: string | null, again: boolean) {
    const session = this.shared.accounts.session(accessToken)
    window.account = session?.account
    window.deviceId = session?.deviceId ?? ''
    window.attach(socket)
    socket.on('message', data => this.receive(window, socket, String(data)))
    // After an error the socket is closed, and "close" handles that.
    socket.on('error', () => {})
    socket.on('close', () => {
      if (!window.detach(socket)) return
      for (const run of this.closed) run(window)
      this.shared.timers.after(remembered, () => window.isOpen || this.windows.delete(window.token))
    })
    window.send('{"C":"d-0","S":1,"M":[]}')
    for (const run of this.opened) run(window, again)
  }

  /** A player can be connected from several devices, but play only on the last one. */
  private entered(window: Connection<Seat>) {
    window.hasEntered = true
    if (this.options.manyDevices) return
    for (const other of this.connections(window.player))
      if (other.hasEntered && other.deviceId !== window.deviceId)
        other.push(MethodHubOnName.OTHER_DEVICE, '', 'Tài khoản đăng nhập trên thiết bị khác')
  }

  private receive(window: Connection<Seat>, socket: WebSocket, text: string) {
    const message = parse(text)
    if (!message) return socket.close(1003)
    const { M: method = '', A: args = [], I: id } = message
    const path = `${this.label}/${this.name}/${method}`
    const { account } = window
    if (method !== MethodHubName.PING_PONG)
      this.shared.calls.add({ method: 'HUB', path, input: args, account: account?.userName ?? null })
    const fault = this.shared.faults.meet(path)
    if (fault?.kind === 'ignore') return
    const I = String(id)
    const run = () => {
      if (socket.readyState !== socket.OPEN) return
      if (fault?.kind === 'refuse') return socket.send(JSON.stringify({ R: fault.code, I }))
      if (fault?.kind === 'fail') return socket.send(JSON.stringify({ E: 'There was an error invoking the hub.', I }))
      window.answering(() => {
        const answer = this.answer(window, method, args)
        if (fault?.kind === 'mute') return {}
        return 'E' in answer || answer.R !== undefined ? { ...answer, I } : { I }
      })
    }
    if (fault?.kind === 'delay') this.shared.timers.after(fault.seconds, run)
    else run()
  }

  private answer(window: Connection<Seat>, method: string, args: unknown[]): { R?: unknown } | { E: string } {
    // On an old server, players could choose their cards with this call.
    if (method === 'CheatGame') return { R: -99 }
    const handle = this.methods.get(method)
    if (!handle) return { E: `'${method}' method could not be resolved.` }
    try {
      const result = handle(window, args)
      if (method === MethodHubName.ENTER_LOBBY) this.entered(window)
      return { R: result }
    } catch (error) {
      if (error instanceof Refusal) return { R: error.code }
      console.error(error)
      return { E: 'There was an error invoking the hub.' }
    }
  }
}
