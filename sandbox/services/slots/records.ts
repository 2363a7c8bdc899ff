/*
 * Keeps the spins of each account and two shared lists of winners in memory. The constructor fills
 * the shared lists with invented wins, numbered from the starting spin number downwards, while new
 * spins count upwards from it. A recorded spin goes into its player's history and, if it is big
 * enough or hits the jackpot, into one shared list as well.
 */
import { getMultiplierByRoomId } from '#core/config/operations'
import { BigWinnerType } from '#core/config/winners'
import type { SpinRecord } from '#games/slots/engine/records/commands'
import type { Account } from '../../accounts'
import { writtenNow } from '../../mails'
import { names } from '../../names'

interface Winner {
  SpinID: number
  UserName: string
  RoomValue: number
  PrizeValue: number
  CreatedDate: string
}

/** The history of a game that spins, and its lists of winners. The newest spin comes first. */
export class SpinRecords {
  private lastSpin = 88_210_000
  private readonly spins = new Map<Account, SpinRecord[]>()
  private readonly bigWins: Winner[]
  private readonly jackpots: Winner[]

  /** Adds some wins of other players, with these line bets. */
  constructor(bets: readonly number[]) {
    this.bigWins = this.invent(60, bets, bet => bet * 130)
    this.jackpots = this.invent(14, bets, bet => bet * 7_300)
  }

  nextSpin() {
    return ++this.lastSpin
  }

  add(player: Account, spin: SpinRecord, isJackpot: boolean) {
    // The history holds the spin object itself, so a later change to its `TotalPrizeValue` shows
    // here. The entry that `honour` makes copies the amount and does not follow.
    this.spins.set(player, [spin, ...this.of(player)])
    const isBig = spin.TotalPrizeValue >= spin.BetValue * getMultiplierByRoomId(spin.RoomID)
    if (isBig || isJackpot) this.honour(player, spin, isJackpot)
  }

  /** Adds a win to the lists that everybody can read. */
  honour(player: Account, spin: SpinRecord, isJackpot: boolean) {
    const { SpinID, BetValue, TotalPrizeValue, CreatedDate } = spin
    const UserName = player.info.AccountName ?? player.userName
    const winner = { SpinID, UserName, RoomValue: BetValue, PrizeValue: TotalPrizeValue, CreatedDate }
    ;(isJackpot ? this.jackpots : this.bigWins).unshift(winner)
  }

  of(player: Account): readonly SpinRecord[] {
    return this.spins.get(player) ?? []
  }

  winners(type: number): readonly Winner[] {
    if (type === BigWinnerType.BIG_WIN) return this.bigWins
    if (type === BigWinnerType.JACKPOT) return this.jackpots
    // Sorts a merged copy, so both lists keep their own order.
    return [...this.jackpots, ...this.bigWins].sort((a, b) => b.SpinID - a.SpinID)
  }

  /**
   * Needs at least one bet. Numbers and dates both fall as `at` grows, so the list starts out
   * newest first, as `honour` continues it.
   */
  private invent(count: number, bets: readonly number[], prizeOf: (bet: number) => number): Winner[] {
    return Array.from({ length: count }, (_, at) => {
      const bet = bets[(at * 5) % bets.length]!
      // Runs from 1.00 to 1.99. For `at` = 3 it is 1.11, so a big win at bet 1000 becomes 144300.
      const spread = 1 + ((at * 37) % 100) / 100
      return {
        SpinID: this.lastSpin - at * 61,
        UserName: names[(at * 3) % names.length]!,
        RoomValue: bet,
        PrizeValue: Math.round(prizeOf(bet) * spread),
        CreatedDate: writtenNow(new Date(Date.now() - (at + 1) * 4_100_000)),
      }
    })
  }
}
