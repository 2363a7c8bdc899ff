/*
 * Draws the whole table from a `Table` and turns the push that caused it into movement. `show` is
 * the entry: it settles whether the player's cards are covered, places cards and seats, and last
 * compares the old table with the new one to send chips flying. The last table is kept for that
 * comparison and for presses that come between pushes. Dealing starts a timer that opens the peek
 * view; opening the cards there uncovers them on the table and reports the flip through
 * `InfoActions`.
 */
import { MethodHubOnName as On } from '#core/net/methods'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { loop } from '#engine/loop'
import { everywhere } from '#engine/node'
import type { Timer } from '#engine/timers'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { ChipLayer } from '#games/kit/ChipLayer'
import { CardField } from '#games/kit/cards/CardField'
import { ChipPile, chipOf } from '../../kit/ChipPile'
import { Notice } from '../../kit/Notice'
import { RoomSeat } from '../../kit/RoomSeat'
import { inward, wonAt } from '../../kit/sevenSeats'
import { Tag } from '../../kit/Tag'
import { sideButtonsOf, type Wishes } from '../actions'
import { type BCBetSide, BCOwnerState, BCState, stateText } from '../codes'
import type { Seat, Table } from '../table'
import { pointsOf, seatLook } from './looks'
import { PeekView } from './PeekView'
import { betSpot, dealTime, pointsSpot, potSpot, seatSpots, spotsOf } from './places'
import { SideBets } from './SideBets'

/** In seconds. */
const winCall = 3

export interface InfoActions {
  flip(): void
  /** Asks this player for a side bet, or accepts his. */
  betSide(seat: Seat, size: BCBetSide): void
}

/**
 * The table with seats, cards, side bets and pot. It compares the new state with the last one and moves what has
 * changed.
 */
export class BCInfoView extends Component {
  readonly BCPlayers = seatSpots.map(spot => new RoomSeat({ x: spot.x, y: spot.y, wonAt: wonAt(spot, -104) }))
  private readonly bets = seatSpots.map(() => new ChipPile({ size: 34, write: Tool.formatNumber }))
  /**
   * Has no entry for the player's own seat, so the seat at index 3 has its buttons at index 2.
   */
  private readonly sides: readonly SideBets[]
  private readonly field = new CardField()
  private readonly points = seatSpots.map((_, at) => new Tag(pointsSpot(at)))
  private readonly roosters = seatSpots.map(spot =>
    picture('icon-rooster', { x: spot.x - inward(spot) * 62, y: spot.y - 26, width: 54, height: 54, active: false }),
  )
  private readonly places = [0, 1, 2].map(at =>
    picture('card-place', { x: -413 + at * 118, y: -297, width: 108, height: 150 }),
  )
  private readonly lbTotalFeedChicken = numberLabel({ size: 40, x: 32 })
  private readonly lbInfo = text('', 'title', { size: 40, y: -49 })
  private readonly lbSID = text('', 'caption', { y: -125, colour: '#a9e6cf', opacity: 170 })
  private readonly chips = new ChipLayer(40)
  private readonly notice = new Notice({ y: 40 })
  readonly layoutNan: PeekView
  private table: Table | null = null
  /** True while the player's own cards are face down. */
  private isCovered = false
  /**
   * The wait between the deal and the opening of the peek view. It has to be cancelled when the
   * phase ends early, or the view would open too late.
   */
  private peeking: Timer | null = null

  constructor(private readonly actions: InfoActions) {
    super()
    this.layoutNan = new PeekView(() => this.onOpenCard())
    // `slice` starts the count at 0 again, so 1 is added to get back to the index in
    // `table.seats`.
    this.sides = seatSpots
      .slice(1)
      .map(({ x, y }, at) => new SideBets(size => this.onBetSide(at + 1, size), { x, y: y - 140 }))
    stack({ pin: everywhere }, [
      picture('felt-jade', { y: 71 }),
      ...this.places,
      stack({ ...potSpot, width: 236, height: 64 }, [
        picture('pill-64', { pin: everywhere }),
        picture('icon-rooster', { width: 92, height: 92, pin: { left: -16 } }),
        this.lbTotalFeedChicken,
      ]),
      this.lbInfo,
      this.lbSID,
      ...this.BCPlayers,
      ...this.roosters,
      ...this.bets,
      this.field,
      ...this.points,
      ...this.sides,
      this.chips,
      this.notice,
    ]).attach(this)
  }

  /** `cause` is the push that has changed the table. It is null when the player has just joined or come back. */
  show(table: Table, cause: On | null, args: readonly unknown[], wishes: Wishes) {
    // Without a push there is nothing to compare with: after a reconnection the old table may be
    // long out of date, and its differences would set chips flying.
    const before = cause === null ? null : this.table
    this.table = table
    const { phase, pot, roundId } = table
    this.lbInfo.text = stateText(phase)
    this.lbSID.text = roundId < 0 ? '' : `#${roundId}`
    this.lbTotalFeedChicken.text = Tool.formatNumber(pot)
    const isDealt = cause === On.START_ANIMATION_TIME
    // This must precede `field.show`, because it decides whether the own cards are covered. The
    // seconds come from the push, since `follow` sets the table's timer to null here. Other pushes
    // during the deal, such as another player's flip, leave the peek view alone; a different phase
    // or a fresh join ends it.
    if (isDealt) this.startAnimationTime(table, (args[1] as { Time: number }).Time)
    else if (phase !== BCState.DEALER || cause === null) this.endPeeking()
    // Covers a flip that the server reports without the player having opened the cards here. The
    // id may be a text.
    if (cause === On.FLIP_CARDS && Number(args[0]) === table.ownId) this.isCovered = false
    for (const place of this.places) place.node.active = (table.seats[0]?.cards.length ?? 0) === 0
    this.field.show(spotsOf(table, isDealt, this.isCovered), cause === null)
    for (const at of seatSpots.keys()) this.showSeat(at, table, wishes)
    if (before) this.moveChips(table, before)
    if (cause === On.SHOW_PRIZE && table.seats[0]?.prize?.owner === BCOwnerState.WIN_ALL)
      this.notice.showAllNofity('THẮNG CẢ BÀN', winCall)
  }

  private showSeat(at: number, table: Table, wishes: Wishes) {
    const seat = table.seats[at] ?? null
    this.BCPlayers[at]!.show(seatLook(seat, table))
    this.points[at]!.show(seat && pointsOf(seat))
    // `withPrize` clears `hasFed` on all seats when the pot is taken, so `takesPot` keeps the
    // rooster at the winner's seat.
    this.roosters[at]!.node.active = seat !== null && (seat.hasFed || (seat.prize?.takesPot ?? false))
    const bet = this.bets[at]!
    // Once the result is there, the pile is emptied, although `seat.bet` still holds the stake.
    bet.amount = seat && !seat.prize ? seat.bet : 0
    Object.assign(bet.node, betSpot(at, table))
    if (at === 0) return
    this.sides[at - 1]!.show(
      seat ? sideButtonsOf(table, seat, wishes) : ['hidden', 'hidden'],
      table.stake,
      seat?.nickName ?? '',
    )
  }

  /** When the page is hidden, the cards are dealt at once, and the player's own ones lie open. */
  private startAnimationTime(table: Table, seconds: number) {
    const own = table.seats[0]
    // Set before the early return below, so that it is right for a hidden page too.
    this.isCovered = !loop.paused
    this.peeking?.cancel()
    AudioController.playSound(AudioTypes.MOVE_CARD)
    // Those who only watch have no cards to peek at.
    if (!own?.isPlaying || loop.paused) return
    // The peek view waits until the cards have been dealt. It gets one second less than the push
    // allows: 9 for a `Time` of 10.
    this.peeking = this.after(dealTime(table), () => this.layoutNan.show(own.cards, seconds - 1))
  }

  /**
   * Runs on nearly every push outside the deal, so also when no peek view is open or awaited.
   */
  private endPeeking() {
    this.peeking?.cancel()
    this.isCovered = false
    this.layoutNan.hide()
  }

  /**
   * The cards are uncovered at once, without waiting for the server's FLIP_CARDS, which later sets
   * the same state again.
   */
  private onOpenCard() {
    this.isCovered = false
    if (this.table) this.field.show(spotsOf(this.table, false, false))
    this.actions.flip()
  }

  private onBetSide(at: number, size: BCBetSide) {
    // The seat is looked up at the time of the press, as the player there may have changed. While
    // an own offer to him waits for its answer, a press does nothing.
    const seat = this.table?.seats[at]
    if (seat && seat.sideBet?.state !== 'asking') this.actions.betSide(seat, size)
  }

  /** Chips fly when players bet or pay into the pot, and when the pot is paid out. */
  private moveChips(table: Table, before: Table) {
    // The pot also falls to 0 when a new round begins. The phase is WAITING then, which is below
    // DEALER, so no chips fly.
    const isPaid = before.pot > 0 && table.pot === 0 && table.phase >= BCState.DEALER
    for (const [at, spot] of seatSpots.entries()) {
      const [seat, was] = [table.seats[at], before.seats[at]]
      // Someone else sits here now, or nobody sat here before. A difference between two players is
      // no payment.
      if (!seat || seat.id !== was?.id) continue
      const view = this.BCPlayers[at]!
      if (seat.hasFed && !was.hasFed) {
        this.chips.pour(chipOf(table.stake), 6, spot, potSpot)
        view.showPaid(-table.stake)
      }
      if (seat.bet > was.bet) {
        this.chips.pour(chipOf(seat.bet), 2, spot, betSpot(at, table))
        view.showPaid(-seat.bet)
      }
      // One player alone in the pot gets his money back at the deal: `feedsOf` turns his single
      // entry into 0, so a pot of 10,000 drops to 0 while no prize is set. When the pot is won,
      // the seats in the result have a prize, and only the one with `takesPot` gets the chips.
      const isRefunded = isPaid && !seat.prize && was.hasFed
      if (isRefunded) view.showPaid(table.stake)
      if (isRefunded || (isPaid && seat.prize?.takesPot)) this.chips.pour(chipOf(before.pot), 10, potSpot, spot)
    }
  }
}
