import { GameId, gameTitle } from '#core/config/games'
import type { FrameName } from '#engine/frames'

/** The groups that have tabs in the lobby. */
export type GameGroup = 'card' | 'slots' | 'mini' | 'live'

export interface TileTag {
  text: string
  kind: 'red' | 'jade' | 'violet'
}

type LargePicture<Name = FrameName> = Name extends `thing-${infer Game}` ? Game : never

export interface LobbyGame {
  id: GameId
  tile: FrameName
  /** The small picture in the sheet "mini". A game without one gets a coin. */
  icon?: FrameName
  /** The name of the pictures in the sheet "largetiles", for groups with few games. */
  large?: LargePicture
  group: GameGroup
  tag?: TileTag
}

const live = { text: 'LIVE', kind: 'jade' } as const

/** The games of the lobby in the order of their tiles. */
export const lobbyGames: readonly LobbyGame[] = [
  { id: GameId.ZEV_ORO, tile: 'tile-haitac', large: 'haitac', icon: 'game-haitac', group: 'slots' },
  { id: GameId.DRAGON_TIGER, tile: 'tile-rongho', large: 'rongho', group: 'live', tag: live },
  { id: GameId.RUVO_RAZO, tile: 'tile-thuycung', large: 'thuycung', icon: 'game-thuycung', group: 'slots' },
  { id: GameId.BAUCUA, tile: 'tile-baucua', large: 'baucua', icon: 'game-baucua', group: 'live' },
  { id: GameId.RE_VOD, tile: 'tile-natra', large: 'natra', icon: 'game-natra', group: 'slots' },
  { id: GameId.TIEN_LEN_MN, tile: 'tile-tlmn', large: 'tlmn', group: 'card' },
  { id: GameId.RUZA_DOR, tile: 'tile-thantai', large: 'thantai', icon: 'game-thantai', group: 'slots' },
  { id: GameId.XOC_XOC, tile: 'tile-xocdia', large: 'xocdia', icon: 'game-xocdia', group: 'live' },
  { id: GameId.DADER77, tile: 'tile-kimcuong', icon: 'game-kimcuong', group: 'mini' },
  { id: GameId.SHOOT_FISH, tile: 'tile-banca', group: 'mini' },
  { id: GameId.RUVADIRU, tile: 'tile-ruvadiru', large: 'ruvadiru', icon: 'game-ruvadiru', group: 'slots' },
  { id: GameId.POKER_TEXAS, tile: 'tile-poker', large: 'poker', group: 'card' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5', group: 'mini' },
  { id: GameId.MAU_BINH, tile: 'tile-maubinh', large: 'maubinh', group: 'card' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker', icon: 'game-minipoker', group: 'mini' },
  { id: GameId.BA_CAY, tile: 'tile-bacay', large: 'bacay', group: 'card' },
  { id: GameId.SIC_BO, tile: 'tile-sicbo', large: 'sicbo', group: 'live', tag: live },
  { id: GameId.BACCARAT, tile: 'tile-baccarat', large: 'baccarat', group: 'live', tag: live },
  { id: GameId.LODE, tile: 'tile-lode', group: 'mini' },
]

/** These games are added at the end, when their pictures are loaded. */
export const laterGames: readonly LobbyGame[] = [
  { id: GameId.CAO_THAP, tile: 'mini-caothap', icon: 'game-caothap', group: 'mini' },
  { id: GameId.TIEN_LEN_MN_SOLO, tile: 'mini-solo', large: 'solo', group: 'card' },
  { id: GameId.BLOCK_BUSTER, tile: 'mini-tq', group: 'mini' },
  { id: GameId.PHI_XE, tile: 'mini-phixe', large: 'phixe', group: 'live' },
]

const games = [...lobbyGames, ...laterGames]

const gameWith = (gameId: string) => games.find(({ id }) => id === gameId)

export const gameIcon = (gameId: string): FrameName => gameWith(gameId)?.icon ?? 'coin'

/** Finds the tile of a game by its name. Only for tiles that are loaded with the lobby. */
export const tileNamed = (name: string) => lobbyGames.find(({ id }) => gameTitle(id) === name)?.tile
