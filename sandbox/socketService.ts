import type { WebSocket } from 'ws'
import type { Account } from './accounts'

/** A service whose sockets use their own protocol instead of a hub. */
export interface SocketService {
  open(socket: WebSocket): void
  /** Cuts the connections of a player, or all, like a lost network. Returns how many there were. */
  drop(account?: Account): number
}
