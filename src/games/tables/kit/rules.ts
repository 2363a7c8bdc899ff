import type { GameId } from '#core/config/games'
import type { HubName } from '#core/net/hubs'

/**
 * The phases of a round, with the same names at all tables. pause: between two rounds. shake: the dealer prepares the
 * round. bet: players can bet. closed: no more bets. open: the dealer shows the result. result: the winners are paid.
 */
export type Phase = 'pause' | 'shake' | 'bet' | 'closed' | 'open' | 'result'

/** When the chips move. All times are seconds after the result is shown. */
export interface PayoutTimes {
  /** The losing chips go to the dealer. */
  readonly lose: number
  /** The dealer puts a chip of the same value beside each winning chip. */
  readonly dealerPays: number
  /** The winning chips and the dealer's chips go to their owners. */
  readonly pay: number
}

/** The message for players who want to repeat their last bets but have none. Each table uses one of the two. */
export const nothingToRepeat = {
  usual: 'Không có dữ liệu đặt của phiên trước.',
  short: 'Chưa có dữ liệu của phiên trước.',
} as const

/** The rules of a table. `Result` is the record that its server sends at the end of a round. */
export interface TableRules<Result = unknown> {
  readonly gameId: GameId
  readonly hub: HubName
  /** The phases by the numbers that the server uses. */
  readonly phases: Readonly<Record<number, Phase>>
  readonly chips: readonly number[]
  /** The chip that is chosen when the table opens. */
  readonly firstChip: number
  /** The gates by the numbers that the server uses. */
  readonly gates: readonly number[]
  /** True if the server wants the number of a gate as text. */
  readonly sendsGateAsText?: boolean
  /** When only this many seconds of betting are left, the server refuses bets. */
  readonly lateFrom: number
  /** The same limit for repeating the last round, if it is another one. */
  readonly lateToRepeatFrom?: number
  readonly nothingToRepeat: string
  /** When wins are shown: this many seconds after the server has reported them, or after the result. */
  readonly wins: { readonly after: 'news' | 'result'; seconds(result: Result): number }
  /** `left` is the number of seconds left in the phase. Players who come late see a shorter payment. */
  payout(result: Result, left: number): PayoutTimes
  winners(result: Result): readonly number[]
  /** The gates that neither win nor lose: their bets go back to the players. */
  refunds?(result: Result): readonly number[]
}
