import { GameId, getGameName } from '#core/config/games'

/** For some games, the server uses another name than the players know. */
const games: Readonly<Partial<Record<string, GameId>>> = {
  'Thủy Cung': GameId.RE_VOD,
  'Cao Bồi': GameId.RUZA_DOR,
  'Ai Cập': GameId.ZEV_ORO,
  'Tam Quốc': GameId.RUVADIRU,
  Songoku: GameId.RUVO_RAZO,
  SonGoKu: GameId.RUVO_RAZO,
  Candy: GameId.DADER77,
}

/** The game's name for a jackpot win, as players know it. */
export function gameShown(serverName: string): string {
  const game = games[serverName]
  return game ? getGameName(game) : serverName
}
