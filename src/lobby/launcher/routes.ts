import { GameId } from '#core/config/games'
import { Tool } from '#core/tool'

/**
 * full: hides the lobby. room: hides the lobby, but the top bar stays above the game. over: lies over the lobby,
 * together with other games.
 */
export type OpenMode = 'full' | 'room' | 'over'

export interface GameRoute {
  /** Name of the game's code: the file is `<bundle>.game.ts`. */
  bundle: string
  mode: OpenMode
  /** The smallest balance with which a player can enter. */
  minimum?: number
}

const full = (bundle: string): GameRoute => ({ bundle, mode: 'full' })
const over = (bundle: string): GameRoute => ({ bundle, mode: 'over' })
const room = (bundle: string, minimum = 10_000): GameRoute => ({ bundle, mode: 'room', minimum })

/**
 * How each game of the portal is opened. The windows of "bumbum", "monkey", "vietlot" and "luckyWild" are not part of
 * this client, and no button leads to them.
 */
export const gameRoutes: Readonly<Partial<Record<string, GameRoute>>> = {
  [GameId.SHOOT_FISH]: full('shootFish'),
  [GameId.ZEV_ORO]: full('haitac'),
  [GameId.RUVADIRU]: full('ruvadiru'),
  [GameId.RE_VOD]: full('vovuv'),
  [GameId.RUVO_RAZO]: full('vevuduve'),
  [GameId.RUZA_DOR]: full('thantai'),
  [GameId.BUM_BUM]: full('bumbum'),
  [GameId.MONKEY]: full('monkey'),
  [GameId.DRAGON_TIGER]: full('dragontiger'),
  [GameId.XOC_XOC]: full('xocxoc'),
  [GameId.PHI_XE]: full('phixe'),
  [GameId.SIC_BO]: full('sicbo'),
  [GameId.BACCARAT]: full('bacarat'),
  [GameId.BAUCUA]: full('baucua'),
  [GameId.LODE]: full('lode'),
  [GameId.VIETLOT]: full('vietlot'),
  [GameId.POKER_TEXAS]: room('poker'),
  [GameId.BA_CAY]: room('3cay'),
  [GameId.TIEN_LEN_MN]: room('tienlenMN'),
  [GameId.TIEN_LEN_MN_SOLO]: room('tienlenMNSoLo'),
  [GameId.MAU_BINH]: room('maubinh', 30_000),
  [GameId.TAI_XIU]: over('taixiu'),
  [GameId.TAI_XIU_MD5]: over('taixiumd5'),
  [GameId.MINI_POKER]: over('minipoker'),
  [GameId.CAO_THAP]: over('caothap'),
  [GameId.DADER77]: over('777'),
  [GameId.BLOCK_BUSTER]: over('tq'),
  [GameId.LUCKY_WILD]: over('luckyWild'),
  [GameId.ESPORTS]: over('eports'),
}

/** The message for a player who may not enter. Null when he may. */
export function refusalOf(gameId: string | null, balance: number): string | null {
  if (!gameId) return 'Đang Bảo Trì!'
  if (gameId === '100' || gameId === '101') return 'Đang Bảo Trì'
  const minimum = gameRoutes[gameId]?.minimum ?? 0
  if (balance >= minimum) return null
  return `Bạn không đủ tiền để vào phòng. Tối thiểu cần ${Tool.formatNumber(minimum)}`
}
