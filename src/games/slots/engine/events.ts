import type { JoinGame, SpinResult, X2Result } from './results'

export interface SlotEvents {
  /** `state` is another one. */
  change: []
  /** The server let the player into a room; all shows anew. */
  join: [record: JoinGame]
  /** The server owes an answer from now on. */
  asked: []
  /** A spin was asked for: what the last one shows must end. */
  spin: []
  result: [result: SpinResult]
  /** All reels stand: nothing of the result is a secret any more. */
  stopped: []
  /** The picks of the bonus game are over, and the balance is the new one. */
  bonusOver: [balance: number]
  bonusClosed: [prize: number]
  x2Result: [result: X2Result]
  /** The player has seen what the last turn has brought. */
  x2Seen: [prize: number]
  /** The server does not give the player's room back after a lost connection. */
  lostRoom: []
  /** Funds of the rooms, first room first. */
  jackpots: [funds: readonly number[]]
  jackpot: [fund: number]
}
