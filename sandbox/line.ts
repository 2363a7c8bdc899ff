import type { WebSocket } from 'ws'
import type { Account } from './accounts'

/** A service whose sockets speak a protocol of their own. */
export interface Line {
  open(socket: WebSocket): void
  /** Drops the sockets of a player, or all, as a lost network would. Gives how many there were. */
  drop(account?: Account): number
}
