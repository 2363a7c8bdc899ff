import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { bigByTotal, type SpinRules } from '../kit/SpinRules'
import type { Pays } from '../reels/lines'
import type { ReelLook, ReelResult } from '../reels/ReelView'

export const look: ReelLook = { symbols: 'fruit', grid: [1, 2, 3, 4, 5], kernel: [6, 7, 8, 9], lines: 27 }

/** By symbol: three equal ones on a line pay the stake of the spin times this number. */
export const pays: Pays = { 1: 4, 2: 1.5, 3: 0.5, 4: 0.2, 5: 0.1 }

/** By symbol: two equal ones beside the grid multiply the win by this number. */
export const multipliers: Pays = { 6: 2, 7: 3, 8: 5, 9: 10 }

/** The jackpot needs three of `symbol` on a line, and two of `kernel` beside the grid. */
export const jackpot = { symbol: 1, kernel: 9 } as const

export interface TQResult extends ReelResult {
  TotalPrize: number
  KernelData: readonly number[]
  /** Free spins that the game itself gives. `EventFreeSpin` are those of an event. */
  FreeSpin?: number
}

export const tq: SpinRules<null, TQResult> = {
  gameId: GameId.BLOCK_BUSTER,
  hub: HubName.BlockBusterHub,
  stakes: [100, 1000, 10_000],
  firstChoice: null,
  stakesIn: () => 1,
  sent: () => '',
  prizeOf: result => result.PaylinePrize,
  lists: ['SlotsData', 'KernelData', 'PrizeLines'],
  bigWinFrom: bigByTotal,
  freeSpinsOf: result => result.EventFreeSpin || result.FreeSpin || 0,
  times: {
    column: [0.4, 0.25],
    stop: [1, 0.4],
    afterBigWin: [3, 2],
    afterWin: [2, 1],
    afterLoss: [0.8, 0.5],
    fastCount: 0.5,
  },
}
