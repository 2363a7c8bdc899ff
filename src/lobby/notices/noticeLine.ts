import { Config } from '#core/config'
import type { Notice } from '#core/controllers/NotifyController'
import { entriesOf } from '#core/net/answer'
import { Tool } from '#core/tool'

/** A line of the ticker. A win has an amount in the middle, a notice of the portal has only text. */
export interface NoticeLine {
  text: string
  amount: string
  game: string
}

const winLine = ({ AccountName, IsJackpot, PrizeValue, GameID }: Notice): NoticeLine => ({
  text: `${AccountName?.toLowerCase() ?? ''} ${IsJackpot ? 'nổ hũ' : 'thắng lớn'}`.trim(),
  amount: Tool.formatNumber(PrizeValue),
  game: Config.getGameName(GameID),
})

/** The lines for the ticker. Only the first entry of the list can be a notice of the portal. */
export function noticeLines(list: readonly (Notice | null)[], most: number): NoticeLine[] {
  const [first, ...others] = list
  const notice = first?.GameID === 0 && first.AccountName ? [{ text: first.AccountName, amount: '', game: '' }] : []
  const wins = entriesOf(others)
    .filter(({ GameID }) => GameID > 0)
    .slice(0, most)
  return [...notice, ...wins.map(winLine)]
}
