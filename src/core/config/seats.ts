/** A player's link to a table. */
export const ConnectionStatus = {
  DISCONNECTED: 0,
  CONNECTED: 1,
  /** Leaves when the round ends. */
  REGISTER_LEAVE_GAME: 2,
} as const
export type ConnectionStatus = (typeof ConnectionStatus)[keyof typeof ConnectionStatus]

/** A player's part in the round. Servers send it as a number, too: compare it as text. */
export const PlayerStatus = {
  NOT_INGAME: '-1',
  VIEWER: '0',
  INGAME: '1',
  WAITING: '2',
} as const
export type PlayerStatus = (typeof PlayerStatus)[keyof typeof PlayerStatus]

/** Whether a status, as a server sent it, means that the player plays the running round. */
export const isInGame = (status: number | string) => String(status) === PlayerStatus.INGAME
