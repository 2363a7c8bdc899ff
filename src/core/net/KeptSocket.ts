import type { Socket, SocketHandlers, SocketMessage } from '#engine/device/socket'
import { afterMs, type Cancel, everyMs } from '#engine/wallclock'

/** Milliseconds in which a socket must open. */
const openingTime = 15_000

/** After this many pings without an answer the connection is lost. */
const patience = 3

interface KeptSocketOptions<Message extends SocketMessage> extends SocketHandlers<Message> {
  /** Send the first ping here. */
  onOpen(): void
  /** Sends one more ping. When it is answered, call `answered`. */
  ping(): void
  /** Milliseconds between two pings. */
  pingTime: number
}

/**
 * A socket that notices when it is dead. After a phone has changed its network, the old socket still looks open, so it
 * is checked with pings. If it does not open or does not answer, `onError` and `onClose` are called. It never opens
 * again by itself.
 */
export class KeptSocket<Message extends SocketMessage> {
  private socket: Socket<Message> | null = null
  private unanswered = 0
  /** Limits the time for opening. Later it sends the pings. */
  private timer: Cancel = () => {}

  constructor(private readonly options: KeptSocketOptions<Message>) {}

  /** Closes the old socket and opens a new one, for example with `handlers => open(address, handlers)`. */
  open(connect: (handlers: SocketHandlers<Message>) => Socket<Message>) {
    this.close()
    this.socket = connect({ ...this.options, onOpen: () => this.onOpen(), onClose: () => this.onClose() })
    this.timer = afterMs(openingTime, () => this.drop())
  }

  /** After that no handler is called. */
  close() {
    this.timer()
    this.socket?.close()
    this.socket = null
  }

  get isOpen() {
    return this.socket?.isOpen ?? false
  }

  /** Returns false when there is no connection: the message is not sent later. */
  send(message: Message) {
    return this.socket?.send(message) ?? false
  }

  /** Any answer shows that the connection works, also a late one. */
  answered() {
    this.unanswered = 0
  }

  private onOpen() {
    this.timer()
    this.unanswered = 1
    this.timer = everyMs(this.options.pingTime, () => this.check())
    this.options.onOpen()
  }

  private check() {
    if (this.unanswered >= patience) return this.drop()
    this.unanswered++
    this.options.ping()
  }

  private drop() {
    this.close()
    this.options.onError()
    this.options.onClose()
  }

  private onClose() {
    this.timer()
    this.options.onClose()
  }
}
