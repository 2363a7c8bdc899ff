/*
 * Draws the card table and animates the difference between two states of it. Each call of show
 * stores the new table, compares it with the stored one, notes the latest action, then refreshes
 * texts and money, then the cards, and last the flying chips. Seats, bet piles, dealer marks and
 * the table's own seat list share one index, so a place means the same in all of them. At the end
 * of a hand the winnings can be held back by a timer while the cards are already open. Without an
 * earlier table no chips fly and no cards are dealt.
 */
import { MethodHubOnName as On } from '#core/net/methods'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import type { Timer } from '#engine/timers'
import { now } from '#engine/wallclock'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { ChipLayer } from '#games/kit/ChipLayer'
import { CardField } from '#games/kit/cards/CardField'
import { ChipPile, chipOf } from '../../kit/ChipPile'
import { Notice } from '../../kit/Notice'
import { RoomSeat } from '../../kit/RoomSeat'
import { seatSpots, wonAt } from '../../kit/sevenSeats'
import { handName, isPKAction, type PKAction, PKPhrase } from '../codes'
import { isOver, type Seat, type Table } from '../table'
import { seatLook } from './looks'
import { commonSpots, type Moment, potSpot, spotsOf } from './places'

/** This many seconds after the cards are shown, the winnings are shown. */
const suspense = 1.5
/** A player who joins with fewer seconds left sees the winnings at once. */
const latest = 3
/**
 * Seconds for which thrown cards stay on the field before they are removed.
 */
const folding = 0.25

/**
 * The table with seats, cards, bets and pot. It compares the new state with the last one and moves what has changed.
 */
export class PKInfoView extends Component {
  readonly seats = seatSpots.map(
    spot => new RoomSeat({ x: spot.x, y: spot.y, wonAt: wonAt(spot, -72), short: Tool.formatNumberKTX }),
  )
  private readonly bets = seatSpots.map(({ bet }) => new ChipPile(bet))
  private readonly pot = new ChipPile({ ...potSpot, size: 54 })
  private readonly field = new CardField()
  private readonly chips = new ChipLayer(40)
  private readonly marks = seatSpots.map(({ x, y }) =>
    picture('mark-dealer', { x: x + (x > 0 ? 88 : -88), y: y - 46, active: false }),
  )
  private readonly banner = text('', 'title', { y: 59, size: 40 })
  private readonly places = commonSpots.map(spot => picture('card-place', { ...spot, width: 104, height: 145 }))
  private readonly notice = new Notice({ y: 40 })
  /** It stands low on the table, because there are faces above. */
  private readonly lbSID = text('', 'caption', { y: -125, colour: '#a9e6cf', opacity: 170 })
  /**
   * Keyed by account id. It holds actions of the current phase only, and seatLook turns them into
   * tags.
   */
  private words = new Map<number, PKAction>()
  private table: Table | null = null
  /** The table before the result. It is null once the result is shown. */
  private covered: Table | null = null
  /**
   * The timer that ends the covering. A new hand cancels it through uncover, so an old result is
   * not paid into it.
   */
  private later: Timer | null = null

  constructor() {
    super()
    stack({ pin: everywhere }, [
      picture('felt-jade', { y: 71 }),
      ...this.places,
      this.lbSID,
      this.banner,
      ...this.seats,
      ...this.bets,
      this.pot,
      this.field,
      ...this.marks,
      this.chips,
      this.notice,
    ]).attach(this)
  }

  /** `cause` is the push that has changed the table. It is null when the player has just joined or come back. */
  show(table: Table, cause: On | null, args: readonly unknown[] = []) {
    // A null cause drops the stored table, so a player who comes back sees the present state and
    // not a replay of what he missed.
    const before = cause === null ? null : this.table
    this.table = table
    const isNewPhase = before?.phase !== table.phase
    // Clearing comes before the new action is stored, and both come before showTable, which reads
    // the words.
    if (isNewPhase) this.words.clear()
    if (cause === On.NOTIFY_FINISH_ACTIONS) {
      const [id, { Action }] = args as [number, { Action: number }]
      const code = Number(Action)
      // The id becomes a number because seatLook looks it up by the numeric seat id. An unknown
      // code leaves the earlier word in place.
      if (isPKAction(code)) this.words.set(Number(id), code)
    }
    this.showTable(table, before)
    this.showCards(table, before)
    if (before) this.moveChips(table, before)
  }

  private showTable(table: Table, before: Table | null) {
    const { community, handId, isEnough, phase } = table
    this.lbSID.text = handId > 0 ? `Phiên: #${handId}` : ''
    const isWaiting = phase === PKPhrase.WAITING
    this.banner.text = !isWaiting ? '' : isEnough ? 'Đợi ván mới...' : 'Đợi người chơi...'
    // Empty places are drawn only where no common card lies yet: with 3 cards open, places 3 and 4
    // remain.
    for (const [at, place] of this.places.entries()) place.node.active = !isWaiting && at >= community.length
    for (const [at, mark] of this.marks.entries()) mark.node.active = table.seats[at]?.isDealer ?? false

    // Covering starts only on the step into a finished phase. The later step from SHOW_DOWN to
    // AFTER_SHOW_DOWN must not start it again.
    if (!isOver(phase)) this.uncover()
    else if (!before || !isOver(before.phase)) this.cover(table, before)
    this.showMoney(table)
  }

  /** At the end the cards are shown first, and the winnings a moment later. */
  private cover(table: Table, before: Table | null) {
    const isCompared = table.seats.some(seat => (seat?.result?.hand ?? 0) > 0)
    const isLate = !before && table.resultEndsAt - now() < latest * 1000
    // With no compared hands there is nothing to build up to, so the winnings show at once. In
    // AFTER_SHOW_DOWN resultEndsAt is 0, which also counts as late for a player who joins then.
    if (!isCompared || isLate) return before ? this.pay(table) : undefined
    // Must be set before showTable goes on to showMoney, which takes the old balances from it. A
    // player who has just joined has no older table, so only the change and the result are hidden
    // for him.
    this.covered = before ?? table
    const own = table.seats[0]?.result?.hand
    if (own) this.notice.showAllNofity(handName(own), suspense)
    this.later = this.after(suspense, () => {
      // Uncovering comes first, or showMoney would hide the winnings again. The stored table is
      // read here, because pushes may have replaced it during the wait.
      this.uncover()
      if (!this.table) return
      this.showMoney(this.table)
      if (before) this.pay(this.table)
    })
  }

  private uncover() {
    this.later?.cancel()
    this.covered = null
  }

  private showMoney(table: Table) {
    const { covered, words } = this
    // While covered, a seat that went from 500 to 900 still shows 500, with no change and no
    // result. Afterwards the real seat is shown.
    const known = (seat: Seat | null, at: number) =>
      seat && covered ? { ...seat, change: 0, result: null, balance: covered.seats[at]?.balance ?? seat.balance } : seat
    const seats = table.seats.map(known)
    for (const [at, view] of this.seats.entries()) view.show(seatLook(seats[at] ?? null, table, words))
    for (const [at, pile] of this.bets.entries()) {
      const seat = seats[at]
      // A folded player's pile disappears at once, but his bet stays in the seat, so moveChips can
      // still send it to the pot when the phase changes.
      pile.amount = seat && !seat.isFolded ? seat.bet : 0
    }
    // The pot empties as soon as a change is visible. While covered every change is 0, so the pot
    // stays full until the winnings appear.
    this.pot.amount = seats.some(seat => seat?.change) ? 0 : table.pot
  }

  private pay({ seats }: Table) {
    // Each winner gets his own stream of chips, so a shared pot pours to several seats, while the
    // sound plays once.
    for (const [at, seat] of seats.entries())
      if (seat && seat.change > 0) this.chips.pour(chipOf(seat.change), 6, potSpot, seatSpots[at]!)
    AudioController.playSound(AudioTypes.HAND_WIN)
  }

  private showCards(table: Table, before: Table | null) {
    const isDealt = before?.phase === PKPhrase.WAITING && table.phase === PKPhrase.PRE_FLOP
    // Going from 3 to 4 common cards gives 1. A new hand goes from 5 to 0, and the lower limit
    // keeps that from becoming negative.
    const opened = before ? Math.max(0, table.community.length - before.community.length) : 0
    const at = before ? table.seats.findIndex((seat, i) => seat?.isFolded && !before.seats[i]?.isFolded) : -1
    // The cards come from the earlier table, because a fold empties them in the new one.
    const thrown = at < 0 ? null : { at, cards: before?.seats[at]?.cards ?? [] }
    const moment: Moment = { isDealt, opened, thrown }
    this.field.show(spotsOf(table, moment), before === null)
    // The second drawing leaves out the thrown cards, which removes them. It uses the newest
    // table, as another push may have come within the delay.
    if (thrown) this.after(folding, () => this.table && this.field.show(spotsOf(this.table)))
    if (isDealt || opened) AudioController.playSound(AudioTypes.DRAW_CARD)
  }

  /** Chips fly to the table when a player bets, and to the pot when the round ends. */
  private moveChips(table: Table, before: Table) {
    const isSameRound = before.phase === table.phase
    seatSpots.forEach((spot, at) => {
      const [seat, was] = [table.seats[at], before.seats[at]]
      if (!was) return
      const more = (seat?.bet ?? 0) - was.bet
      // The id check keeps a newcomer's bet from being compared with that of the player who had
      // the place before. A bet that grows from 200 to 500 throws chips for 300.
      const isBet = isSameRound && seat?.id === was.id && more > 0
      if (isBet) this.chips.pour(chipOf(more), 2, spot, spot.bet)
      // A new phase has already reset or replaced the bets, so the amounts come from the earlier
      // table.
      if (!isSameRound && was.bet > 0) this.chips.pour(chipOf(was.bet), 3, spot.bet, potSpot)
    })
  }
}
