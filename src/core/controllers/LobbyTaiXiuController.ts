import type { TaiXiuState } from '#core/config/taixiu'

/** The state of a dice table's session. */
export interface TaiXiuTotals {
  CurrentState: number
  TotalBetTai: number
  TotalBetXiu: number
  /** The jackpot. */
  AmountHuTaiXiu?: number
  isRefundTotal?: boolean
}

/** The players with the longest runs of wins and of losses. They have summoned the dragon. */
export interface EventWinners {
  IsSummonDragonWin: boolean
  IsSummonDragonLost: boolean
  NickNameWin: string
  PrizeValueWin: number
  NickNameLost: string
  PrizeValueLost: number
}

export interface TaiXiuBoard {
  updateTimer?(seconds: number, state: TaiXiuState): void
  updateTotals?(totals: TaiXiuTotals): void
  updateMd5Totals?(tai: number, xiu: number): void
}

/** Gives the state of the dice tables to all parts of the lobby that show it. */
class LobbyTaiXiu {
  private readonly boards = new Set<TaiXiuBoard>()
  /** The last winners that a table has sent. The window that celebrates them reads them here. */
  eventWinnerResult: EventWinners | null = null

  /** Returns a function that removes the board again. */
  add(board: TaiXiuBoard) {
    this.boards.add(board)
    return () => void this.boards.delete(board)
  }

  updateTimer(seconds: number, state: TaiXiuState) {
    for (const board of this.boards) board.updateTimer?.(seconds, state)
  }

  updateTotals(totals: TaiXiuTotals) {
    for (const board of this.boards) board.updateTotals?.(totals)
  }

  /** The sums of all stakes at the MD5 table. */
  updateMd5Totals(tai: number, xiu: number) {
    for (const board of this.boards) board.updateMd5Totals?.(tai, xiu)
  }
}

export const LobbyTaiXiuController = new LobbyTaiXiu()
