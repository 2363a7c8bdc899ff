export interface SocketHandlers {
  onOpen(): void
  onMessage(text: string): void
  onClose(): void
  /** Followed by `onClose`. */
  onError(): void
}

export interface Socket {
  /** Sends now or never: false when the connection does not stand. */
  send(text: string): boolean
  /** Ends the connection. No handler is called from then on. */
  close(): void
  readonly isOpen: boolean
}

/** Opens a websocket of text frames. One that cannot be opened fails and closes like one that was refused. */
export function open(address: string, handlers: SocketHandlers): Socket {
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
        if (typeof data === 'string') handlers.onMessage(data)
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
    send(text) {
      if (!isOpen()) return false
      socket?.send(text)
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
    return new WebSocket(address)
  } catch {
    return null
  }
}
