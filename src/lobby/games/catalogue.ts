import { GameId, gameTitle } from '#core/config/games'
import type { FrameName } from '#engine/frames'

/** The groups that have tabs in the lobby. */
export type GameGroup = 'card' | 'slots' | 'mini' | 'live'

export interface TileTag {
  text: string
  kind: 'red' | 'jade' | 'violet'
}

export interface LobbyGame {
  id: GameId
  tile: FrameName
  /** The small picture in the sheet "mini". A game without one gets a coin. */
  icon?: FrameName
  /** The wide tile in the sheet "wide", for groups with few games. */
  wide?: FrameName
  group: GameGroup
  tag?: TileTag
}

const live = { text: 'LIVE', kind: 'jade' } as const

/** The games of the lobby in the order of their tiles. */
export const lobbyGames: readonly LobbyGame[] = [
  { id: GameId.ZEV_ORO, tile: 'tile-haitac', wide: 'wide-haitac', icon: 'game-haitac', group: 'slots' },
  { id: GameId.DRAGON_TIGER, tile: 'tile-rongho', wide: 'wide-rongho', group: 'live', tag: live },
  { id: GameId.RUVO_RAZO, tile: 'tile-thuycung', wide: 'wide-thuycung', icon: 'game-thuycung', group: 'slots' },
  { id: GameId.BAUCUA, tile: 'tile-baucua', wide: 'wide-baucua', icon: 'game-baucua', group: 'live' },
  { id: GameId.RE_VOD, tile: 'tile-natra', wide: 'wide-natra', icon: 'game-natra', group: 'slots' },
  { id: GameId.TIEN_LEN_MN, tile: 'tile-tlmn', wide: 'wide-tlmn', group: 'card' },
  { id: GameId.RUZA_DOR, tile: 'tile-thantai', wide: 'wide-thantai', icon: 'game-thantai', group: 'slots' },
  { id: GameId.XOC_XOC, tile: 'tile-xocdia', wide: 'wide-xocdia', icon: 'game-xocdia', group: 'live' },
  { id: GameId.DADER77, tile: 'tile-kimcuong', icon: 'game-kimcuong', group: 'mini' },
  { id: GameId.SHOOT_FISH, tile: 'tile-banca', group: 'mini' },
  { id: GameId.RUVADIRU, tile: 'tile-ruvadiru', wide: 'wide-ruvadiru', icon: 'game-ruvadiru', group: 'slots' },
  { id: GameId.POKER_TEXAS, tile: 'tile-poker', wide: 'wide-poker', group: 'card' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5', group: 'mini' },
  { id: GameId.MAU_BINH, tile: 'tile-maubinh', wide: 'wide-maubinh', group: 'card' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker', icon: 'game-minipoker', group: 'mini' },
  { id: GameId.BA_CAY, tile: 'tile-bacay', wide: 'wide-bacay', group: 'card' },
  { id: GameId.SIC_BO, tile: 'tile-sicbo', wide: 'wide-sicbo', group: 'live', tag: live },
  { id: GameId.BACCARAT, tile: 'tile-baccarat', wide: 'wide-baccarat', group: 'live', tag: live },
  { id: GameId.LODE, tile: 'tile-lode', group: 'mini' },
]

/** These games are added at the end, when their pictures are loaded. */
export const laterGames: readonly LobbyGame[] = [
  { id: GameId.CAO_THAP, tile: 'mini-caothap', icon: 'game-caothap', group: 'mini' },
  { id: GameId.TIEN_LEN_MN_SOLO, tile: 'mini-solo', wide: 'wide-solo', group: 'card' },
  { id: GameId.BLOCK_BUSTER, tile: 'mini-tq', group: 'mini' },
  { id: GameId.PHI_XE, tile: 'mini-phixe', wide: 'wide-phixe', group: 'live' },
]

const games = [...lobbyGames, ...laterGames]

const gameWith = (gameId: string) => games.find(({ id }) => id === gameId)

export const gameIcon = (gameId: string): FrameName => gameWith(gameId)?.icon ?? 'coin'

/** Finds the tile of a game by its name. Only for tiles that are loaded with the lobby. */
export const tileNamed = (name: string) => lobbyGames.find(({ id }) => gameTitle(id) === name)?.tile
