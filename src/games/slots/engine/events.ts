import type { JoinGame, SpinResult, X2Result } from './results'

export interface SlotEvents {
  /** `state` has changed. */
  change: []
  /** The server has let the player into a room. Nothing of an earlier round may stay visible. */
  join: [record: JoinGame]
  /** From now on the game waits for something that the server has to send. */
  asked: []
  /** A spin has been sent. What is still shown of the last one must end. */
  spin: []
  result: [result: SpinResult]
  /** All reels have stopped, so everything in the result may be shown. */
  stopped: []
  /** The server has paid the prize of the bonus game. */
  bonusOver: [balance: number]
  bonusClosed: [prize: number]
  x2Result: [result: X2Result]
  /** The player has seen the result of a turn in the double-up. */
  x2Seen: [prize: number]
  /** The server does not give the player's room back after a lost connection. */
  lostRoom: []
  /** The jackpots of all rooms, beginning with the first room. */
  jackpots: [values: readonly number[]]
  /** The jackpot of the player's room. */
  jackpot: [value: number]
}
