import { GameId, getGameName } from '#core/config/games'

/** Some games have another name on the servers. */
const names: Partial<Record<string, string>> = {
  [GameId.RE_VOD]: 'Thủy Cung',
  [GameId.RUVADIRU]: 'Tam Quốc',
  [GameId.RUZA_DOR]: 'Cao Bồi',
  [GameId.ZEV_ORO]: 'Ai Cập',
  [GameId.DADER77]: 'Candy',
  [GameId.RUVO_RAZO]: 'Songoku',
}

export const serverNameOf = (game: GameId) => names[game] ?? getGameName(game)
