import type { GameId } from '#core/config/games'
import type { HubName } from '#core/net/hubs'

/**
 * Where a round stands, alike at all tables. pause: between two rounds. shake: the dealer prepares. bet: the gates are
 * open. closed: no more bets. open: the dealer shows. result: winners are paid.
 */
export type Phase = 'pause' | 'shake' | 'bet' | 'closed' | 'open' | 'result'

/** Seconds after the result shows. */
export interface PayoutTimes {
  /** Losing chips go to the dealer. */
  readonly lose: number
  /** The dealer lays as much beside each winning chip. */
  readonly dealerPays: number
  /** All of it goes home to its owners. */
  readonly pay: number
}

/** Told to who repeats his last bets and has none. The tables say it in one of two ways. */
export const nothingToRepeat = {
  usual: 'Không có dữ liệu đặt của phiên trước.',
  short: 'Chưa có dữ liệu của phiên trước.',
} as const

/** What a table is, as data. `Result` is what its server tells of a round's end. */
export interface TableRules<Result = unknown> {
  readonly gameId: GameId
  readonly title: string
  readonly hub: HubName
  /** The server's codes. */
  readonly phases: Readonly<Record<number, Phase>>
  readonly chips: readonly number[]
  /** Chosen when the table opens. */
  readonly firstChip: number
  /** By the numbers that go over the wire. */
  readonly gates: readonly number[]
  /** Seconds before the end of betting from which on the server takes no more bets. */
  readonly lateFrom: number
  /** The same for repeating the last round, where that ends earlier. */
  readonly lateToRepeatFrom?: number
  readonly nothingToRepeat: string
  /** When wins show: so many seconds after their news, or after the result. */
  readonly wins: { readonly after: 'news' | 'result'; seconds(result: Result): number }
  /** `left`: seconds of the phase that remain, for who comes late. */
  payout(result: Result, left: number): PayoutTimes
  winners(result: Result): readonly number[]
  /** Gates whose bets go back to their owners, neither won nor lost. */
  refunds?(result: Result): readonly number[]
}
