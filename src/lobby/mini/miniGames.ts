import { GameId } from '#core/config/games'
import type { FrameName } from '#engine/frames'

export interface MiniGame {
  id: GameId
  tile: FrameName
  /** For screen readers. */
  name: string
}

/** The games that open in a window over the lobby, in the order of the menu. */
export const miniGames: readonly MiniGame[] = [
  { id: GameId.TAI_XIU, tile: 'tile-taixiu', name: 'Tài Xỉu' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5', name: 'Tài Xỉu MD5' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker', name: 'Mini Poker' },
  { id: GameId.DADER77, tile: 'tile-kimcuong', name: 'Kim Cương' },
  { id: GameId.CAO_THAP, tile: 'mini-caothap', name: 'Cao Thấp' },
  { id: GameId.BLOCK_BUSTER, tile: 'mini-tq', name: 'Divaza Rado' },
  { id: GameId.VQMM, tile: 'mini-vqmm', name: 'Vòng quay may mắn' },
]
