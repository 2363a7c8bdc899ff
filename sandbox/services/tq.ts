/*
 * Runs a reel game with a grid of nine symbols and two kernel symbols beside it. `deal` turns a
 * stake and the jackpot fund into a result, drawn by weight unless one is forced, and `SpinHouse`
 * receives it together with the check for forced results. The winning lines also go to the bomb
 * race through `tellFirst`. The two routes at the end reshape the records that `SpinHouse` keeps.
 */
import { MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { winsOf } from '#games/mini/reels/lines'
import { jackpot, multipliers, pays, type TQResult, tq } from '#games/mini/tq/rules'
import type { Account } from '../accounts'
import { whole } from '../fields'
import type { Push } from '../hub'
import { service } from '../service'
import { bombRace } from './mini/bombRace'
import { drawByWeight, isGrid } from './mini/reels'
import { type Dealt, SpinHouse } from './mini/SpinHouse'

/**
 * The weights of each list add up to 100, so they can be read as percentages.
 */
const weights = { grid: [10, 15, 20, 25, 30], kernel: [52, 30, 15, 3] }
const firstKernel = 6
/**
 * The player has no choice of lines, so all 27 are checked on every spin.
 */
const allLines = Array.from({ length: 27 }, (_, i) => i + 1)

interface Forced {
  grid: number[]
  kernel: number[]
}
const isForced = (order: unknown): order is Forced =>
  typeof order === 'object' &&
  order !== null &&
  isGrid((order as Forced).grid) &&
  Array.isArray((order as Forced).kernel)

function deal(stake: number, _choice: null, fund: number, forced?: Forced): Dealt<TQResult> {
  const SlotsData = forced?.grid ?? Array.from({ length: 9 }, () => drawByWeight(weights.grid))
  const KernelData = forced?.kernel ?? Array.from({ length: 2 }, () => drawByWeight(weights.kernel, firstKernel))
  const wins = winsOf(SlotsData, allLines)
  const isPair = KernelData[0] === KernelData[1]
  // Two different kernel symbols, or a pair without an entry in `multipliers`, leave the line
  // prizes as they are.
  const multiplier = (isPair && multipliers[KernelData[0]!]) || 1
  // Both halves are needed: the right pair beside the grid and a winning line of the jackpot
  // symbol.
  const isJackpot = isPair && KernelData[0] === jackpot.kernel && wins.some(({ symbol }) => symbol === jackpot.symbol)
  // The stake counts for each line in full. A symbol without an entry in `pays` adds nothing.
  const byLines = wins.reduce((sum, { symbol }) => sum + stake * (pays[symbol] ?? 0), 0)
  // The fund is added after the multiplication, so it is never multiplied. At stake 1,000, lines
  // paying 3 and 5 with multiplier 2 give 16,000, plus the fund if the jackpot falls.
  const prize = Math.round(byLines * multiplier) + (isJackpot ? fund : 0)
  const PrizeLines = wins.map(({ LineID, Items }) => ({ LineID, Items }))
  return {
    told: { SlotsData, KernelData, PrizeLines, PaylinePrize: prize, TotalPrize: prize },
    prize,
    isJackpot,
    slots: [SlotsData, KernelData].map(symbols => symbols.join(',')).join(';'),
  }
}

/** Each winning pay line is a bomb. Two bells or two diamonds beside the grid double all bombs of the player. */
const doubling = 8

/**
 * `force({ game: 'tq', result: { grid, kernel } })` needs nine symbols from 1 to 5 for the grid, and two from 6 to 9.
 */
export default service(SubdomainName.BLOCK_BUSTER, tools => {
  const race = bombRace(tools)
  const tellFirst = (player: Account, { PrizeLines, KernelData: [one, other] }: TQResult): Push[] => {
    // Only an equal pair doubles: 8 and 8 count twice, but 8 and 9 count once.
    const boom = race.win(player, PrizeLines.length, one === other && one! >= doubling ? 2 : 1)
    return boom ? [[MethodHubOnName.X_BOOM, 0, boom.multiplier, boom.total]] : []
  }
  const { records } = new SpinHouse({ name: 'tq', rules: tq, isForced, deal, tellFirst }, tools)

  tools.get('api/blockbuster/GetHistory', { top: whole }, ({ input, player }) =>
    records
      .of(player)
      .slice(0, input.top)
      .map(({ SpinID, SlotsData, ...spin }) => {
        // Undoes the joining in `deal`, which writes the grid, a semicolon and then the kernel.
        const [grid, kernel] = SlotsData.split(';')
        return { ...spin, SpinId: SpinID, SlotsData: grid, KernelData: kernel }
      }),
  )
  tools.get('api/blockbuster/GetBigWinner', { top: whole, type: whole }, ({ input }) =>
    records
      .winners(input.type)
      .slice(0, input.top)
      .map(winner => ({ ...winner, ServiceID: 1 })),
  )
})
