import { GameId, GameName } from '#core/config/games'
import { NoteDepth } from '#core/config/layers'
import { HubName } from '#core/net/hubs'
import { SubdomainName } from '#core/net/subdomains'
import type { StorageKey } from '#core/tool/storageKeys'

/** The differences between the two dice tables. Everything else is the same. */
export interface DiceTable {
  readonly id: typeof GameId.TAI_XIU | typeof GameId.TAI_XIU_MD5
  readonly title: string
  readonly hub: HubName
  readonly label: SubdomainName
  /** The beginning of all its request paths, such as `api/luckydice/`. */
  readonly api: string
  readonly chat: string
  /**
   * The key under which the last session is stored. So the window can show its values before the table has answered.
   */
  readonly storageKey: StorageKey
  /** z of the table's popups. */
  readonly layer: number
  /**
   * True when the table publishes the hash of each result while bets are possible, and the text behind it afterwards.
   */
  readonly hash: boolean
  /** True when the table pays back what one side has more than the other. */
  readonly balancesSides: boolean
  /** True when the window shows the jackpot. Both tables have one. */
  readonly jackpot: boolean
  /** True when the table has its own music with a switch. */
  readonly music: boolean
  /** True when its messages are also shown while its window is closed. */
  readonly speaksWhileClosed: boolean
  readonly config: DiceTimes
}

/** In seconds. */
interface DiceTimes {
  /** Time from the arrival of a win until it is shown. */
  readonly TIME_WAIT_DICE_ANIMATION: number
  /** The same when the player uncovers the dice himself. */
  readonly TIME_WAIT_SHOW_WIN_RESULT_NAN: number
}

export const TaiXiuConfig: DiceTimes = { TIME_WAIT_DICE_ANIMATION: 2, TIME_WAIT_SHOW_WIN_RESULT_NAN: 6 }
export const TaiXiuMd5Config: DiceTimes = { TIME_WAIT_DICE_ANIMATION: 0, TIME_WAIT_SHOW_WIN_RESULT_NAN: 6 }

export const taiXiu: DiceTable = {
  id: GameId.TAI_XIU,
  title: GameName.TAI_XIU,
  hub: HubName.LuckyDiceHub,
  label: SubdomainName.TAI_XIU,
  api: 'api/luckydice/',
  chat: 'taixiu',
  storageKey: '@InfoBetTaiXiu',
  layer: NoteDepth.POPUP_TAIXIU,
  hash: false,
  balancesSides: true,
  jackpot: true,
  music: true,
  speaksWhileClosed: false,
  config: TaiXiuConfig,
}

export const taiXiuMd5: DiceTable = {
  id: GameId.TAI_XIU_MD5,
  title: GameName.TAI_XIU_MD5,
  hub: HubName.Md5LuckyDiceHub,
  label: SubdomainName.TAI_XIU_MD5,
  api: 'api/md5luckydice/',
  chat: 'txmd5',
  storageKey: '@InfoBetTaiXiuMD5',
  layer: NoteDepth.POPUP_TAIXIU_MD5,
  hash: true,
  balancesSides: false,
  jackpot: false,
  music: false,
  speaksWhileClosed: true,
  config: TaiXiuMd5Config,
}
