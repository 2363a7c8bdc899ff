import { GameId } from '#core/config/games'
import type { FrameName } from '#engine/frames'

export interface MiniGame {
  id: GameId
  tile: FrameName
}

/** The games that open in a window over the lobby, in the order of the menu. */
export const miniGames: readonly MiniGame[] = [
  { id: GameId.TAI_XIU, tile: 'tile-taixiu' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker' },
  { id: GameId.DADER77, tile: 'tile-kimcuong' },
  { id: GameId.CAO_THAP, tile: 'mini-caothap' },
  { id: GameId.BLOCK_BUSTER, tile: 'mini-tq' },
  { id: GameId.VQMM, tile: 'mini-vqmm' },
]
