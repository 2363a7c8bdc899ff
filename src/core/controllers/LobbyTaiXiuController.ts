import type { TaiXiuState } from '#core/config/taixiu'

/** What the dice table tells about its session. */
export interface TaiXiuTotals {
  CurrentState: number
  TotalBetTai: number
  TotalBetXiu: number
  /** The jackpot. */
  AmountHuTaiXiu?: number
  isRefundTotal?: boolean
}

/** Who has summoned the dragon by the longest run of wins or losses. */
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

/** Hands the dice tables' running sessions to every place of the lobby that shows something of it. */
class LobbyTaiXiu {
  private readonly boards = new Set<TaiXiuBoard>()
  /** The last that a table has told, for the window that celebrates them. */
  eventWinnerResult: EventWinners | null = null

  /** Returns the way to take it off again. */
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

  /** All stakes at the MD5 table. */
  updateMd5Totals(tai: number, xiu: number) {
    for (const board of this.boards) board.updateMd5Totals?.(tai, xiu)
  }
}

export const LobbyTaiXiuController = new LobbyTaiXiu()
