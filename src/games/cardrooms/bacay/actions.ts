import { BCBetSide, BCState } from './codes'
import type { Seat, Table } from './table'

/** What the player has chosen in this round and the server does not know. */
export interface Wishes {
  /** True when every side bet is accepted without asking the player. */
  receives: boolean
  /** True when the player has asked everybody for a side bet. */
  hasAskedAll: boolean
}

export interface Controls {
  /** True while the player can still bet against the banker. */
  stake: boolean
  feed: boolean
  askAll: boolean
  receiveAll: boolean
}

const none: Controls = { stake: false, feed: false, askAll: false, receiveAll: false }

const isSeated = (seat: Seat | null): seat is Seat => seat !== null

/** The players who can be asked for a side bet: not the banker, who has one already, or who only watches. */
export const targetsOf = ({ ownId, ownerId, seats }: Table) =>
  seats
    .filter(isSeated)
    .filter(
      ({ id, isPlaying, sideBet }) => isPlaying && id !== ownId && id !== ownerId && sideBet?.state !== 'accepted',
    )

export function controlsOf(table: Table, { hasAskedAll, receives }: Wishes): Controls {
  const [own] = table.seats
  if (table.phase !== BCState.BETTING || !own?.isPlaying) return none
  const feed = !own.hasFed
  if (table.ownId === table.ownerId) return { ...none, feed }
  if (own.bet === 0) return { ...none, stake: true }
  const askAll = !hasAskedAll && targetsOf(table).length > 0
  return { stake: false, feed, askAll, receiveAll: askAll && !receives }
}

/** One of the two side bets below another player's plate. */
export type SideButton = 'hidden' | 'open' | 'asked' | 'asking'

/** The states of the two buttons: a side bet of one stake, and of two. */
export function sideButtonsOf(table: Table, seat: Seat, { hasAskedAll }: Wishes): readonly [SideButton, SideButton] {
  const { ownId, ownerId, phase, seats } = table
  if (phase !== BCState.BETTING || seat.id === ownId || !seat.isPlaying) return ['hidden', 'hidden']
  const { sideBet } = seat
  if (sideBet?.state === 'accepted') return ['hidden', 'hidden']
  if (sideBet) return sideBet.size === BCBetSide.MIN_BET ? [sideBet.state, 'hidden'] : ['hidden', sideBet.state]
  const isOpen = (seats[0]?.bet ?? 0) > 0 && ownId !== ownerId && seat.id !== ownerId && !hasAskedAll
  return isOpen ? ['open', 'open'] : ['hidden', 'hidden']
}

/** The stake for a position of the slider. It goes from one to two room bets in ten steps. */
export const stakeAt = (progress: number, minimum: number) => Math.trunc(minimum * (1 + Math.round(progress * 10) / 10))

/** A side bet: thousands with a "K", smaller ones in full. */
export const shortBet = (amount: number) => (amount >= 1000 ? `${amount / 1000}K` : String(amount))
