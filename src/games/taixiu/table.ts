import { GameId, GameName } from '#core/config/games'
import { NoteDepth } from '#core/config/layers'
import { HubName } from '#core/net/hubs'
import { SubdomainName } from '#core/net/subdomains'

/** What the two dice tables differ in. Everything else is one game. */
export interface DiceTable {
  readonly id: typeof GameId.TAI_XIU | typeof GameId.TAI_XIU_MD5
  readonly title: string
  readonly hub: HubName
  readonly label: SubdomainName
  /** Before the name of every request: `api/luckydice/GetHistory`. */
  readonly api: string
  readonly chat: string
  /** Where the last session is kept, so that the window has figures before the table has answered. */
  readonly storageKey: string
  /** z of the table's popups. */
  readonly layer: number
  /** Publishes the hash of each result while bets are open, and the text behind it afterwards. */
  readonly hash: boolean
  /** Gives back what one side was staked more than the other. */
  readonly balancesSides: boolean
  /** A fund that grows and is won at the table, with its history of wins. */
  readonly jackpot: boolean
  /** Has music of its own, with a switch. */
  readonly music: boolean
  /** Its messages show also while its window is closed. */
  readonly speaksWhileClosed: boolean
  readonly config: DiceTimes
}

/** Seconds. */
interface DiceTimes {
  /** From a win's arrival to its showing. */
  readonly TIME_WAIT_DICE_ANIMATION: number
  /** The same while the player uncovers the dice by hand. */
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
