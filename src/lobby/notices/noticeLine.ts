import { Config } from '#core/config'
import type { Notice } from '#core/controllers/NotifyController'
import { Tool } from '#core/tool'

/** A line of the ticker: the portal's notice is all text, a win has an amount in its middle. */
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

/** The notice, which only the first entry can be, and the wins after it. */
export function noticeLines(list: readonly Notice[], most: number): NoticeLine[] {
  const [first, ...others] = list
  const notice = first?.GameID === 0 && first.AccountName ? [{ text: first.AccountName, amount: '', game: '' }] : []
  const wins = others.filter(({ GameID }) => GameID > 0).slice(0, most)
  return [...notice, ...wins.map(winLine)]
}
