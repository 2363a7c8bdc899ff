/*
 * Draws one table: seats, cards, piles of hidden cards, the phase line and short notices. show
 * takes a complete state and the push behind it; that cause decides whether the selection is
 * dropped, a deal is animated, or something is called out or sounded. New states, taps and
 * deselecting all end in showCards, which redraws the cards from the table and the selection and
 * then reports the matching controls.
 */
import { MethodHubOnName as On } from '#core/net/methods'
import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { loop } from '#engine/loop'
import { everywhere } from '#engine/node'
import type { Timer } from '#engine/timers'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { CardField } from '#games/kit/cards/CardField'
import { HeldCards } from '#games/kit/cards/HeldCards'
import type { Card } from '../../kit/deck'
import { Notice } from '../../kit/Notice'
import { RoomSeat } from '../../kit/RoomSeat'
import { type Controls, controlsOf, type Selection, tapped } from '../hand/selection'
import { ownSeat, type Table } from '../table'
import { callOf, dealtName, seatLook } from './looks'
import { dealTime, placesOf, spotsOf } from './places'

/** How long the name of a strong play, and of a hand that wins at once, is shown. */
const [playCall, dealtCall] = [3, 5]

/** The table with seats and cards. It compares the new state with the last one and moves what has changed. */
export class TLMN_InfoView extends Component {
  onControls: (controls: Controls) => void = () => {}
  private readonly field = new CardField()
  private readonly notice = new Notice({ y: 40 })
  private readonly phase = text('', 'heading', { size: 30, y: -92, colour: '#a9e6cf' })
  readonly seats
  private readonly held
  private table: Table | null = null
  private selection: Selection = []
  private dealing: Timer | null = null

  constructor(seats = 4) {
    super()
    const places = placesOf(seats)
    this.seats = places.map(({ seat: [x, y], wonAt }) => new RoomSeat({ x, y, wonAt }))
    this.held = places.map(({ held: { x, y } }) => new HeldCards({ x, y }))
    stack({ pin: everywhere }, [
      picture('felt-jade', { y: 71 }),
      this.phase,
      ...this.held,
      ...this.seats,
      this.field,
      this.notice,
    ]).attach(this)
  }

  get selected(): Selection {
    return this.selection
  }

  /** `cause` is the push that has changed the table. It is null when the player has just joined or come back. */
  show(table: Table, cause: On | null) {
    const before = this.table
    this.table = table
    const isNew = cause === null
    // The cast only satisfies the type of includes; a null cause is simply not found.
    const rearranged = [On.START_GAME, On.SORT_HAND_CARDS, On.SHOW_RESULT].includes(cause as 'startGame')
    // Only a play of the player's own cards shortens the hand. When somebody else plays, the cards
    // already chosen stay chosen.
    const hasPlayed = cause === On.DANH_BAI && table.hand.length !== before?.hand.length
    if (isNew || rearranged || hasPlayed) this.selection = []
    // Cards offered out of turn are chosen in advance, ready to be played.
    if (cause === On.ALLOW_CHAN_NGAY) this.selection = table.offer ?? []

    this.seats.forEach((seat, at) => void seat.show(seatLook(table.seats[at] ?? null, table)))
    this.phase.text = phaseText(table)
    // Ending or starting a deal has to come before showCards, which reads `dealing` to decide
    // whether cards fly from the deck. Somebody who has just joined sees them lying in place.
    if (isNew) this.endDeal()
    if (cause === On.START_GAME && !loop.paused) this.deal()
    this.showCards(isNew)
    this.callOut(table, cause)
    const { ownId, turn } = table
    // Bound to the timer push, so that other redraws during the same turn don't repeat the sound.
    if (cause === On.START_ACTION_TIMER && turn?.id === ownId) playCue('yourTurn')
    if (cause === On.SHOW_RESULT && (ownSeat(table)?.change ?? 0) > 0) playCue('win')
  }

  deselect() {
    this.selection = []
    this.showCards(false)
  }

  /** For a moment cards fly to everybody. */
  private deal() {
    // The timer of an earlier deal would otherwise end the new one too soon.
    this.endDeal()
    // dealTime is 13 * 0.045 + 0.3, about 0.89 seconds. After that the piles take over from the
    // flying cards of the other players.
    this.dealing = this.after(dealTime, () => {
      this.endDeal()
      this.showCards(false)
    })
  }

  private endDeal() {
    this.dealing?.cancel()
    this.dealing = null
  }

  private showCards(isAtOnce: boolean) {
    const { selection, table } = this
    if (!table) return
    const isDealt = this.dealing !== null
    const press = (card: Card) => this.tap(card)
    this.field.show(spotsOf(table, { isDealt, press, selection }), isAtOnce)
    this.held.forEach((cards, at) => {
      const seat = table.seats[at]
      // The own hand at 0 is drawn by the field. Another seat's pile is empty during the deal,
      // when its cards are still flying, and once its cards lie open at the end, or they would
      // show twice.
      cards.count = at > 0 && seat && seat.cards.length === 0 && !isDealt ? seat.count : 0
    })
    this.onControls(controlsOf(table, selection))
  }

  private tap(card: Card) {
    if (!this.table) return
    // What a tap selects depends on the table too, so the selection is replaced by the result of
    // tapped.
    this.selection = tapped(this.selection, card, this.table)
    this.showCards(false)
  }

  private callOut({ plays, seats }: Table, cause: On | null) {
    const newest = plays.at(-1)
    if (cause === On.DANH_BAI && newest) {
      const words = callOf(newest)
      if (words) this.notice.showAllNofity(words, playCall)
    }
    // A seat without a result counts as -1. Only codes from 0 upwards are hands that won at once,
    // so `dealt` stays undefined after an ordinary game.
    const dealt = seats.map(seat => seat?.result?.dealt ?? -1).find(type => type >= 0)
    if (cause === On.SHOW_RESULT && dealt !== undefined) this.notice.showAllNofity(dealtName(dealt), dealtCall)
  }
}

/** A player who joins during a game waits for the next one. */
function phaseText({ ownId, phase, seats }: Table): string {
  if (phase === 'result') return ''
  const isPlaying = seats.find(seat => seat?.id === ownId)?.isPlaying
  return phase === 'playing' && isPlaying ? '' : 'CHỜ VÁN MỚI'
}
