/** One message: text or bytes. */
export type SocketMessage = string | Uint8Array<ArrayBuffer>

export interface SocketHandlers<Message extends SocketMessage = string> {
  onOpen(): void
  onMessage(message: Message): void
  onClose(): void
  /** `onClose` is called after it. */
  onError(): void
}

export interface Socket<Message extends SocketMessage = string> {
  /** Returns false when there is no connection: the message is not sent later. */
  send(message: Message): boolean
  /** Closes the connection. After that no handler is called. */
  close(): void
  readonly isOpen: boolean
}

/**
 * Opens a websocket for text messages. If it cannot be opened, `onError` and `onClose` are called, as after a refusal.
 */
export const open = (address: string, handlers: SocketHandlers) =>
  openWith(address, handlers, data => (typeof data === 'string' ? data : null))

/** The same for messages of bytes. */
export const openBytes = (address: string, handlers: SocketHandlers<Uint8Array<ArrayBuffer>>) =>
  openWith(address, handlers, data => (data instanceof ArrayBuffer ? new Uint8Array(data) : null))

function openWith<Message extends SocketMessage>(
  address: string,
  handlers: SocketHandlers<Message>,
  read: (data: unknown) => Message | null,
): Socket<Message> {
  let listening = true
  const unlessClosed =
    <Event>(run: (event: Event) => void) =>
    (event: Event) => {
      if (listening) run(event)
    }

  const socket = connect(address)
  if (socket) {
    socket.addEventListener('open', unlessClosed(handlers.onOpen))
    socket.addEventListener('close', unlessClosed(handlers.onClose))
    socket.addEventListener('error', unlessClosed(handlers.onError))
    socket.addEventListener(
      'message',
      unlessClosed(({ data }: MessageEvent) => {
        const message = read(data)
        if (message !== null) handlers.onMessage(message)
      }),
    )
  } else {
    queueMicrotask(() => {
      if (listening) handlers.onError()
      if (listening) handlers.onClose()
    })
  }

  const isOpen = () => listening && socket?.readyState === WebSocket.OPEN
  return {
    send(message) {
      if (!isOpen()) return false
      socket?.send(message)
      return true
    },
    close() {
      listening = false
      socket?.close()
    },
    get isOpen() {
      return isOpen()
    },
  }
}

function connect(address: string): WebSocket | null {
  try {
    const socket = new WebSocket(address)
    socket.binaryType = 'arraybuffer'
    return socket
  } catch {
    return null
  }
}
