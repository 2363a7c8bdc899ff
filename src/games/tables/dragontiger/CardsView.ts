import { StepPlayer } from '#core/kit/play/StepPlayer'
import { playCue } from '#core/sound/cues'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { cubicOut, sineInOut } from '#engine/ease'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { CardView } from '#games/kit/CardView'
import { faceByNumber } from '#games/kit/cards/faces'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { DragonTigerBetSide, type DragonTigerResult, enoughToDeal, sideNames } from './rules'

const shoe = { x: 372, y: 176 }
const burnt = { x: -372, y: 176 }
const width = 96

interface Step {
  seconds?: number
  go(): void
}

/** A pile of cards, seen from above. */
const pile = (place: { x: number; y: number }) =>
  new Node({
    ...place,
    children: [0, 1, 2, 3].map(i =>
      picture('card-back', { x: -i * 2, y: i * 3, width: width * 0.62, height: width * 0.86 }),
    ),
  })

/** Deals one card to each side and one that is put away unseen. When the result comes, both cards are turned over. */
export class CardsView extends Component {
  private readonly dragon = new CardView({ x: -136, y: 186, width, active: false })
  private readonly tiger = new CardView({ x: 136, y: 186, width, active: false })
  private readonly burn = new CardView({ ...burnt, width: width * 0.62, active: false })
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

  /** The used cards go back into the shoe. */
  reshuffle() {
    if (loop.paused) return
    playCue('dice')
    stopTweens(this.burnPile)
    tween(this.burnPile)
      .to({ x: shoe.x, y: shoe.y }, 0.7, sineInOut)
      .to({ opacity: 0 }, 0.1)
      .call(() => Object.assign(this.burnPile, burnt))
      .to({ opacity: 255 }, 0.3)
    stopTweens(this.shoe)
    tween(this.shoe).wait(0.7).to({ angle: 8 }, 0.08).to({ angle: -8 }, 0.12).to({ angle: 0 }, 0.08)
  }

  private enter(phase: Phase) {
    if (phase === 'pause') return this.putAway()
    if (phase === 'bet') return this.deal()
    // A player who was away may still see the open cards of an earlier round.
    this.layClosed()
  }

  private deal() {
    this.putAway()
    if (loop.paused || this.table.countdown.seconds <= enoughToDeal) return this.layClosed()
    const fly = (card: CardView) => () => {
      card.node.active = true
      card.dealFrom(shoe, 0, 0.5)
    }
    this.steps.play([
      { seconds: 0.6, go: fly(this.burn) },
      { seconds: 0.3, go: fly(this.dragon) },
      { seconds: 0.8, go: fly(this.tiger) },
      {
        go: () => {
          this.burn.node.active = false
        },
      },
    ])
  }

  private layClosed() {
    for (const card of [this.dragon, this.tiger]) {
      card.face = 'card-back'
      card.node.active = true
    }
  }

  private putAway() {
    this.steps.stop()
    for (const card of [this.dragon, this.tiger, this.burn]) {
      stopTweens(card.node)
      card.face = 'card-back'
      card.node.active = false
      card.node.scale = 1
    }
  }

  private open({ Result, DragonCard, TigerCard }: DragonTigerResult) {
    this.steps.stop()
    if (!this.dragon.node.active || !this.tiger.node.active) this.layClosed()
    this.dragon.flip(faceByNumber(DragonCard))
    this.tiger.flip(faceByNumber(TigerCard))
    this.steps.play([
      { seconds: 1, go: () => {} },
      {
        go: () => {
          if (Result !== DragonTigerBetSide.HO) this.pulse(this.dragon)
          if (Result !== DragonTigerBetSide.RONG) this.pulse(this.tiger)
          announce(`${sideNames[Result] ?? ''} thắng`)
        },
      },
    ])
  }

  private pulse({ node }: CardView) {
    const beat = tween(node)
    for (let i = 0; i < 3; i++) beat.to({ scale: 1.12 }, 0.3, cubicOut).to({ scale: 1 }, 0.3, sineInOut)
  }
}
