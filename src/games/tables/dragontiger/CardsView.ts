/*
 * Moves the cards of a dragon tiger table between the shoe, the two sides and the burnt pile. The
 * table's events drive it: betting deals, a pause puts the cards away, other phases lay them
 * closed, and a result turns them over. Timed sequences run through one step player. Dealing and
 * opening first stop the steps and card tweens that still run, and when the loop is paused or time
 * is short, the cards go straight to their end state.
 */
import { StepPlayer } from '#core/kit/play/StepPlayer'
import { AudioController } from '#core/sound/AudioController'
import { playCue } from '#core/sound/cues'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut, cubicOut, quadIn, sineInOut } from '#engine/ease'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { CardView } from '#games/kit/CardView'
import type { Point } from '#games/kit/ChipLayer'
import { faceByNumber } from '#games/kit/cards/faces'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { DragonTigerBetSide, type DragonTigerResult, enoughToDeal, sideNames } from './rules'
import { DragonTigerAudioTypes } from './sounds'

const shoe = { x: 372, y: 176 }
const burnt = { x: -372, y: 176 }
const width = 96
/** Cards are smaller in the shoe and on the burnt pile. */
const small = 0.62
/** Seconds that a card needs from one place to another. */
const slide = 1
/** The cards go to the burnt pile only if this many seconds are left between two rounds. */
const enoughToPutAway = 3
/**
 * A pile never looks thicker than this, however many cards go to it.
 */
const thickest = 4

interface Step {
  /**
   * Left out for the last step of a sequence, after which nothing has to wait.
   */
  seconds?: number
  go(): void
}

/** A pile of cards, seen from above. */
const pile = (place: Point) =>
  new Node({
    ...place,
    children: Array.from({ length: thickest }, (_, i) =>
      picture('card-back', { x: -i * 2, y: i * 3, width: width * small, height: width * 0.86 }),
    ),
  })

const place = ({ node }: CardView, at: Point) => {
  // A tween that still runs would overwrite the values set next. They cover all that the movements
  // change, so a card that had faded to opacity 0 is visible again.
  stopTweens(node)
  Object.assign(node, { ...at, scale: 1, angle: 0, opacity: 255, active: true })
}

/**
 * Deals one card to each side and one that is put away unseen. When the result comes, both cards are turned over, and
 * after the round they go to the burnt pile.
 */
export class CardsView extends Component {
  private readonly dragon = new CardView({ width, active: false, isSilent: true })
  private readonly tiger = new CardView({ width, active: false, isSilent: true })
  private readonly burn = new CardView({ width, active: false, isSilent: true })
  private readonly spots = [
    [this.dragon, { x: -136, y: 186 }],
    [this.tiger, { x: 136, y: 186 }],
  ] as const
  private readonly shoe = pile(shoe)
  private readonly burnPile = pile(burnt)
  private readonly steps = new StepPlayer<Step>(step => step.go())

  constructor(private readonly table: LiveTable<DragonTigerResult>) {
    super()
    new Node({ children: [this.shoe, this.burnPile, this.burn, this.dragon, this.tiger] }).attach(this)
  }

  protected override onLoad() {
    this.node.attach(this.steps)
    this.addCleanup(this.table.on('phase', phase => this.enter(phase)))
    this.addCleanup(this.table.on('result', result => this.open(result)))
  }

  /** All used cards go back into the shoe. */
  reshuffle() {
    if (loop.paused) return
    playCue('dice')
    stopTweens(this.burnPile)
    tween(this.burnPile)
      .to({ ...shoe }, 0.7, sineInOut)
      .call(() => {
        // The pile has now reached the shoe. Its cards are hidden before the node jumps back, so
        // an empty pile waits at the old place until `grow` fills it again.
        for (const card of this.burnPile.children) card.active = false
        Object.assign(this.burnPile, burnt)
      })
    for (const [{ node }] of this.spots) {
      stopTweens(node)
      tween(node)
        .to({ ...shoe, scale: small }, 0.9, sineInOut)
        .to({ opacity: 0 }, 0.1)
        .call(() => {
          // A hidden card no longer counts as open in `putAway`, so it is not moved a second time.
          node.active = false
        })
    }
    stopTweens(this.shoe)
    // The wait equals the time that the cards need to reach the shoe, so it shakes once they are
    // in.
    tween(this.shoe).wait(0.9).to({ angle: 8 }, 0.08).to({ angle: -8 }, 0.12).to({ angle: 0 }, 0.08)
  }

  /**
   * A result phase also ends in closed cards here, so the result event has to come after the phase
   * event for the cards to stay open.
   */
  private enter(phase: Phase) {
    if (phase === 'pause') return this.putAway()
    if (phase === 'bet') return this.deal()
    // A player who was away may still see the open cards of an earlier round.
    this.layClosed()
  }

  private deal() {
    this.remove()
    // Exactly `enoughToDeal` seconds is already too short, and the cards then lie at their places
    // at once.
    if (loop.paused || this.table.countdown.seconds <= enoughToDeal) return this.layClosed()
    const { CARD_SLIDE_BURN, CARD_SLIDE_RONG, CARD_SLIDE_HO } = DragonTigerAudioTypes
    const [[dragon, left], [tiger, right]] = this.spots
    // The burnt card slides for 1 second and the pile gets another second. The dragon's card
    // leaves at 2 and the tiger's at 2.3, so the last one lies at 3.3 seconds.
    this.steps.play([
      { seconds: slide, go: () => this.take(this.burn, burnt, CARD_SLIDE_BURN, small) },
      { seconds: 1, go: () => this.grow() },
      { seconds: 0.3, go: () => this.take(dragon, left, CARD_SLIDE_RONG) },
      { go: () => this.take(tiger, right, CARD_SLIDE_HO) },
    ])
  }

  /** A card slides out of the shoe. */
  private take(card: CardView, to: Point, sound: string, scale = 1) {
    AudioController.playSound(sound)
    // This comes before the next line, because it sets the scale to 1 and the angle to 0, which
    // would undo the small, tilted start.
    place(card, shoe)
    Object.assign(card.node, { scale: small, angle: 10 })
    tween(card.node).to({ ...to, scale, angle: 0 }, slide, sineInOut)
    stopTweens(this.shoe)
    tween(this.shoe).to({ scale: 1.06 }, 0.1, cubicOut).to({ scale: 1 }, 0.2, sineInOut)
  }

  /** The burnt pile gets a card. */
  private grow() {
    this.burn.node.active = false
    // After a reshuffle all 4 cards are hidden, and each call brings one back. When all are shown,
    // nothing is found and the pile only swells for a moment.
    const next = this.burnPile.children.find(card => !card.active)
    if (next) next.active = true
    stopTweens(this.burnPile)
    tween(this.burnPile).to({ scale: 1.08 }, 0.1, cubicOut).to({ scale: 1 }, 0.2, backOut)
  }

  private layClosed() {
    // A step still waiting would take a card out of the shoe again after it was laid down.
    this.steps.stop()
    for (const [card, spot] of this.spots) {
      card.face = 'card-back'
      place(card, spot)
    }
  }

  private remove() {
    this.steps.stop()
    for (const card of [this.dragon, this.tiger, this.burn]) {
      stopTweens(card.node)
      card.face = 'card-back'
      card.node.active = false
    }
  }

  private putAway() {
    const open = this.spots.map(([card]) => card).filter(({ node }) => node.active)
    // Here exactly 3 seconds is enough, unlike the limit for dealing. Without open cards there is
    // nothing to move, and the pile does not grow.
    if (loop.paused || open.length === 0 || this.table.countdown.seconds < enoughToPutAway) return this.remove()
    const away = (card: CardView) => () => {
      card.flip('card-back')
      stopTweens(card.node)
      tween(card.node)
        .to({ ...burnt, scale: small }, slide, sineInOut)
        .to({ opacity: 0 }, 0.15, quadIn)
    }
    // With two cards the second leaves at 0.3 and arrives at 1.3 seconds. The steps add up to the
    // same, 0.3 + 0.3 + 0.7, so the pile grows on its arrival, by one card for both.
    this.steps.play([
      ...open.map(card => ({ seconds: 0.3, go: away(card) })),
      { seconds: slide - 0.3, go: () => {} },
      { go: () => this.grow() },
    ])
  }

  private open({ Result, DragonCard, TigerCard }: DragonTigerResult) {
    // Brings both cards face down to their places, however far the deal had come, so that each
    // flip starts from the back.
    this.layClosed()
    AudioController.playSound(DragonTigerAudioTypes.CARD_OPEN)
    this.dragon.flip(faceByNumber(DragonCard))
    this.tiger.flip(faceByNumber(TigerCard))
    this.steps.play([
      { seconds: 1, go: () => {} },
      {
        go: () => {
          // Each card pulses unless the other side has won, so a result that names neither side
          // makes both pulse.
          if (Result !== DragonTigerBetSide.HO) this.pulse(this.dragon)
          if (Result !== DragonTigerBetSide.RONG) this.pulse(this.tiger)
          announce(`${sideNames[Result] ?? ''} thắng`)
        },
      },
    ])
  }

  private pulse({ node }: CardView) {
    const beat = tween(node)
    // The beats are added to one tween and so follow each other: 3 times 0.6 makes 1.8 seconds.
    for (let i = 0; i < 3; i++) beat.to({ scale: 1.12 }, 0.3, cubicOut).to({ scale: 1 }, 0.3, sineInOut)
  }
}
