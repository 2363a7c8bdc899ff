import { GameId, getGameName } from '#core/config/games'
import { type FrameName, hasFrame } from '#engine/frames'

/** Groups that the lobby's tabs show. */
export type GameGroup = 'card' | 'slots' | 'mini' | 'live'

export interface TileTag {
  text: string
  kind: 'red' | 'jade' | 'violet'
}

export interface LobbyGame {
  id: GameId
  /** Where the portal has none for it. */
  name?: string
  tile: FrameName
  group: GameGroup
  tag?: TileTag
}

const live = { text: 'LIVE', kind: 'jade' } as const

/** The lobby's games in the order of their tiles, from left to right and line by line. */
export const lobbyGames: readonly LobbyGame[] = [
  { id: GameId.ZEV_ORO, tile: 'tile-haitac', group: 'slots' },
  { id: GameId.DRAGON_TIGER, tile: 'tile-rongho', group: 'live', tag: live },
  { id: GameId.RUVO_RAZO, tile: 'tile-thuycung', group: 'slots' },
  { id: GameId.BAUCUA, tile: 'tile-baucua', group: 'live' },
  { id: GameId.RE_VOD, tile: 'tile-natra', group: 'slots' },
  { id: GameId.TIEN_LEN_MN, tile: 'tile-tlmn', group: 'card' },
  { id: GameId.RUZA_DOR, tile: 'tile-thantai', group: 'slots' },
  { id: GameId.XOC_XOC, tile: 'tile-xocdia', group: 'live' },
  { id: GameId.DADER77, tile: 'tile-kimcuong', group: 'mini' },
  { id: GameId.SHOOT_FISH, tile: 'tile-banca', group: 'mini' },
  { id: GameId.RUVADIRU, tile: 'tile-ruvadiru', group: 'slots' },
  { id: GameId.POKER_TEXAS, tile: 'tile-poker', group: 'card' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5', group: 'mini' },
  { id: GameId.MAU_BINH, tile: 'tile-maubinh', group: 'card' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker', group: 'mini' },
  { id: GameId.BA_CAY, tile: 'tile-bacay', group: 'card' },
  { id: GameId.SIC_BO, tile: 'tile-sicbo', group: 'live', tag: live },
  { id: GameId.BACCARAT, tile: 'tile-baccarat', group: 'live', tag: live },
  { id: GameId.LODE, tile: 'tile-lode', group: 'mini' },
]

/** They follow at the end, when their pictures have come. */
export const laterGames: readonly LobbyGame[] = [
  { id: GameId.CAO_THAP, name: 'Cao Thấp', tile: 'mini-caothap', group: 'mini' },
  { id: GameId.TIEN_LEN_MN_SOLO, tile: 'mini-solo', group: 'card' },
  { id: GameId.BLOCK_BUSTER, tile: 'mini-tq', group: 'mini' },
  { id: GameId.PHI_XE, tile: 'mini-phixe', group: 'live' },
  { id: GameId.LUCKY_WILD, tile: 'mini-luckywild', group: 'mini' },
]

const games = [...lobbyGames, ...laterGames]

/** The game's small picture, in the sheet "mini"; a coin where there is none. */
export function gameIcon(gameId: string): FrameName {
  const icon = games.find(({ id }) => id === gameId)?.tile.replace(/^\w+/, 'game')
  return icon && hasFrame(icon) ? icon : 'coin'
}

/** A tile that came with the first pictures, by the name that players know. */
export const tileNamed = (name: string) => lobbyGames.find(({ id }) => getGameName(id) === name)?.tile
