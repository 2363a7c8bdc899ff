/** A player's connection to a table. */
export const ConnectionStatus = {
  DISCONNECTED: 0,
  CONNECTED: 1,
  /** He leaves when the round ends. */
  REGISTER_LEAVE_GAME: 2,
} as const
export type ConnectionStatus = (typeof ConnectionStatus)[keyof typeof ConnectionStatus]

/** What a player does in the present round. Some servers send a number, so compare the values as text. */
export const PlayerStatus = {
  NOT_INGAME: '-1',
  VIEWER: '0',
  INGAME: '1',
  WAITING: '2',
} as const
export type PlayerStatus = (typeof PlayerStatus)[keyof typeof PlayerStatus]

/** True when the player takes part in the present round. */
export const isInGame = (status: number | string) => String(status) === PlayerStatus.INGAME
