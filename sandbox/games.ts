import { GameId, GameName, getGameName } from '#core/config/games'

type Names = Partial<Record<string, string>>

/** Games for which the client has no name, or only a short one. */
const ownNames: Names = {
  [GameId.CAO_THAP]: 'Cao Thấp',
  [GameId.BUM_BUM]: GameName.BUM_BUM,
  [GameId.VQMM]: 'Vòng quay may mắn',
  [GameId.EVENT_TREASURE]: 'Săn kho báu',
}

/** Some games have another name on the servers. The client replaces it by the one that players know. */
const serverNames: Names = {
  [GameId.RE_VOD]: 'Thủy Cung',
  [GameId.RUVADIRU]: 'Tam Quốc',
  [GameId.RUZA_DOR]: 'Cao Bồi',
  [GameId.ZEV_ORO]: 'Ai Cập',
  [GameId.DADER77]: 'Candy',
  [GameId.RUVO_RAZO]: 'Songoku',
}

/** In the history of a player's games these games have a third name, and the client replaces it, too. */
const historyNames: Names = {
  [GameId.RE_VOD]: 'Chiêm Tinh',
  [GameId.RUVADIRU]: 'Đua Xe',
  [GameId.ZEV_ORO]: 'Bikini',
  [GameId.DADER77]: 'JEWL',
  [GameId.RUVO_RAZO]: 'Chim Điên',
  [GameId.XOC_XOC]: 'Xóc Đĩa',
  [GameId.CAO_THAP]: 'HiLo',
  [GameId.PHI_XE]: '76',
}

export const nameOf = (game: GameId) => ownNames[game] ?? getGameName(game)
export const serverNameOf = (game: GameId) => serverNames[game] ?? nameOf(game)
export const historyNameOf = (game: GameId) => historyNames[game] ?? nameOf(game)
