import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { bigByLine, type SpinRules } from '../kit/SpinRules'
import { lineShapes, type Pays } from '../reels/lines'
import type { ReelLook, ReelResult } from '../reels/ReelView'

export const look: ReelLook = { symbols: 'kimcuong', grid: [1, 2, 3, 4, 5, 6], lines: 20 }

export const shapes = lineShapes(look.lines)
export const allLines = Array.from({ length: look.lines }, (_, i) => i + 1)

/** Three of this symbol on a line win the jackpot. */
export const jackpotSymbol = 1

/** By symbol: three equal ones on a line pay the stake of the line times this number. */
export const pays: Pays = { 2: 150, 3: 60, 4: 25, 5: 12, 6: 6 }

export const dader77: SpinRules<readonly number[], ReelResult> = {
  gameId: GameId.DADER77,
  hub: HubName.Dader77Hub,
  stakes: [100, 1000, 5000, 10_000],
  firstChoice: allLines,
  stakesIn: lines => lines.length,
  sent: lines => lines.join(','),
  prizeOf: result => result.PaylinePrize,
  lists: ['SlotsData', 'PrizeLines'],
  bigWinFrom: bigByLine,
  times: {
    column: [0.4, 0.25],
    stop: [1, 0.8],
    afterBigWin: [3, 2],
    afterWin: [2, 1],
    afterLoss: [0.8, 0.5],
    fastCount: 0.5,
  },
}
