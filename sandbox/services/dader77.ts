/*
 * Sets up a reel game with nine symbols and its two record requests. `SpinHouse` receives `choice`
 * to read the pay lines and `deal` to settle a spin, and the `records` it hands back feed the
 * history and the list of big winners.
 */
import { SubdomainName } from '#core/net/subdomains'
import { allLines, dader77, jackpotSymbol, pays } from '#games/mini/dader77/rules'
import { winsOf } from '#games/mini/reels/lines'
import type { ReelResult } from '#games/mini/reels/ReelView'
import { text, whole } from '../fields'
import { refuse } from '../refusal'
import { service } from '../service'
import { drawByWeight, isGrid } from './mini/reels'
import { type Dealt, SpinHouse } from './mini/SpinHouse'

const weights = [2, 6, 9, 12, 16, 20]

function deal(stake: number, lines: readonly number[], fund: number, forced?: number[]): Dealt<ReelResult> {
  const SlotsData = forced ?? Array.from({ length: 9 }, () => drawByWeight(weights))
  const wins = winsOf(SlotsData, lines)
  const isJackpot = wins.some(({ symbol }) => symbol === jackpotSymbol)
  // A symbol that has no entry in `pays` adds 0. With a stake of 1,000, two winning lines with the
  // factors 3 and 5 give 8,000.
  const byLines = wins.reduce((sum, { symbol }) => sum + stake * (pays[symbol] ?? 0), 0)
  // The fund is added once, even when several lines show the jackpot symbol.
  const prize = byLines + (isJackpot ? fund : 0)
  const PrizeLines = wins.map(({ LineID, Items }) => ({ LineID, Items }))
  return { told: { SlotsData, PrizeLines, PaylinePrize: prize }, prize, isJackpot, slots: SlotsData.join(',') }
}

/** Reads the chosen pay lines from a text such as "1,2,3". */
function choice(told: unknown, name: string): readonly number[] {
  // "1,1" is refused because the set is smaller than the list, and "1,x" because `x` becomes NaN,
  // which is no pay line.
  const lines = text(told, name).split(',').map(Number)
  return lines.every(line => allLines.includes(line)) && new Set(lines).size === lines.length ? lines : refuse(-11)
}

/** `force({ game: '777', result })` needs nine symbols from 1 to 6, row by row. */
export default service(SubdomainName.DADER77, tools => {
  const { records } = new SpinHouse({ name: '777', rules: dader77, choice, isForced: isGrid, deal }, tools)

  // The number of lines is worked back from the stakes: 3,000 in total at 1,000 a line gives 3.
  tools.get('api/kingstar/GetHistory', { top: whole }, ({ input, player }) =>
    records
      .of(player)
      .slice(0, input.top)
      .map(spin => ({ ...spin, TotalLines: spin.TotalBetValue / spin.BetValue })),
  )
  tools.get('api/kingstar/GetBigWinner', { top: whole, type: whole }, ({ input }) =>
    records
      .winners(input.type)
      .slice(0, input.top)
      .map(({ UserName, ...winner }) => ({ ...winner, Username: UserName, ServiceID: 1 })),
  )
})
