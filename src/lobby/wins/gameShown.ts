import { GameId, getGameName } from '#core/config/games'

/** The server calls some games by names that players know for others. */
const games: Readonly<Partial<Record<string, GameId>>> = {
  'Thủy Cung': GameId.RE_VOD,
  'Cao Bồi': GameId.RUZA_DOR,
  'Ai Cập': GameId.ZEV_ORO,
  'Tam Quốc': GameId.RUVADIRU,
  Songoku: GameId.RUVO_RAZO,
  SonGoKu: GameId.RUVO_RAZO,
  Candy: GameId.DADER77,
}

/** What players read for the game of a jackpot win. */
export function gameShown(serverName: string): string {
  const game = games[serverName]
  return game ? getGameName(game) : serverName
}
