import { now } from '#engine/wallclock'
import { sampleSitter } from '../kit/sampleSitter'
import { BCBetSide, BCState } from './codes'
import type { Seat, Table } from './table'

const seat = (id: number, nickName: string, balance: number, more: Partial<Seat> = {}): Seat => ({
  ...sampleSitter(id, nickName, balance),
  bet: 12_000,
  hasFed: false,
  cards: [],
  sideBet: null,
  prize: null,
  ...more,
})

interface Wanted {
  own?: Partial<Seat>
  ownerId?: number
  phase?: BCState
  /** How many of the five others sit there. */
  others?: number
  /** True when all but the player and the banker wait for the next round. */
  onlyWatched?: boolean
}

/** A table in the midst of the bets, for tests and the stage page: the second player is the banker. */
export function sampleTable({
  onlyWatched = false,
  others = 5,
  own,
  ownerId = 5,
  phase = BCState.BETTING,
}: Wanted = {}): Table {
  const bet = (size: BCBetSide) => ({ size, amount: size * 10_000 })
  const seats = [
    seat(5, 'thanhtung', 3_605_000, { bet: 0, hasFed: true }),
    seat(3, 'lananh.hn', 1_824_000),
    seat(10, 'quoc_bao', 1_120_000, { sideBet: { ...bet(BCBetSide.MAX_BET), state: 'asked' } }),
    seat(4, 'ducminh_77', 9_611_000, { sideBet: { ...bet(BCBetSide.MIN_BET), state: 'asking' }, hasFed: true }),
    seat(6, 'minhquan_68', 2_700_000, { sideBet: { ...bet(BCBetSide.MIN_BET), state: 'accepted' } }),
  ]
  const shown = seats
    .slice(0, others)
    .map(each => (onlyWatched && each.id !== ownerId ? { ...each, isPlaying: false } : each))
  return {
    ownId: 1,
    tableId: 218,
    stake: 10_000,
    roundId: 218_004,
    phase,
    ownerId,
    seats: [seat(1, 'hoangyen_88', 5_000_000, { bet: 15_000, ...own }), ...shown],
    pot: 30_000,
    timer: { endsAt: now() + 9000, total: 15 },
  }
}
