import type { FrameName } from '#assets/frames'
import { GameId } from '#core/config/games'

/** Games that run in a window over the lobby, in the order of the menu. */
export const miniGames: readonly { id: GameId; tile: FrameName }[] = [
  { id: GameId.TAI_XIU, tile: 'tile-taixiu' },
  { id: GameId.TAI_XIU_MD5, tile: 'tile-md5' },
  { id: GameId.MINI_POKER, tile: 'tile-minipoker' },
  { id: GameId.DADER77, tile: 'tile-kimcuong' },
]
