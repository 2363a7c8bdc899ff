import type { Seated, Sitter, Turn } from './seats'

// Rooms in which one of the players starts each game: Tiến Lên and Mậu Binh.

/** The code of the action with which a player starts the game. */
export const startGame = 1000

/** The servers send these fields when a player joins a table, and when a game starts. */
export interface GameHead {
  /** The stake. */
  MinBet: number
  /** The number of the table. */
  SessionID: number
  /** The number of the game. It is -1 before the first game. */
  CurrentGameLoopID: number
}

export interface HostedTable<S extends Sitter> extends Seated<S> {
  ownId: number
  tableId: number
  gameId: number
  stake: number
  turn: Turn | null
}

export const headOf = ({ CurrentGameLoopID, MinBet, SessionID }: GameHead, ownId: number) => ({
  ownId,
  tableId: SessionID,
  gameId: CurrentGameLoopID,
  stake: MinBet,
})
