import { StepPlayer } from '#core/kit/play/StepPlayer'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { backOut, cubicOut, sineInOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { CardView } from '#games/kit/CardView'
import { faceByNumber } from '#games/kit/cards/faces'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { BacaratBetSite, type BaccaratResult, enoughToReveal, type Hand, handsOf, scoreOf, wonGates } from './rules'

const shoe = { x: 0, y: 120 }
const cardWidth = 84
/** Seconds between two cards that are dealt. */
const pace = 0.3
/** Seconds between the steps of a third card: it comes, it is turned over, it is laid across. */
const calm = 1
const third = 2

interface Step {
  seconds?: number
  go(): void
}

/**
 * The cards and the score of one side. The third card comes upright, with a frame while everybody looks at it. Then it is
 * laid across, at the outer side.
 */
class HandView extends Component {
  private readonly places: readonly number[]
  private readonly cards: readonly CardView[]
  private readonly lights
  private readonly plate = picture('score-lost')
  private readonly score = text('', 'button', { size: 36 })
  private readonly sign: Node

  constructor(private readonly side: -1 | 1) {
    super()
    this.places = side < 0 ? [-222, -130, -338] : [130, 222, 338]
    this.cards = this.places.map(x => new CardView({ x, width: cardWidth, active: false }))
    this.lights = this.cards.map(({ node }) =>
      picture('card-frame', { x: node.x, width: cardWidth, height: node.height, active: false }),
    )
    this.sign = new Node({ x: side * 176, y: -56, active: false, children: [this.plate, this.score] })
    new Node({ y: 186, children: [...this.cards, ...this.lights, this.sign] }).attach(this)
  }

  clear() {
    for (const card of this.cards) card.node.active = false
    for (const light of this.lights) light.node.active = false
    this.sign.active = false
  }

  /** Puts a card face down on the table if it is missing, with or without a flight from the shoe. */
  deal(at: number, isFlying: boolean) {
    const card = this.cards[at]!
    if (card.node.active) return
    this.put(at, 'card-back')
    if (isFlying) card.dealFrom(shoe, 0, 0.5)
  }

  flip(at: number, card: number) {
    this.cards[at]!.flip(faceByNumber(card))
  }

  flipThird(card: number) {
    this.flip(third, card)
    Object.assign(this.lights[third]!.node, { active: true, angle: 0 })
  }

  layThird() {
    this.lights[third]!.node.active = false
    tween(this.cards[third]!.node).to({ angle: 90 * this.side }, 0.5, sineInOut)
  }

  lay(hand: Hand) {
    for (const [at, card] of hand.entries()) this.put(at, faceByNumber(card), at === third ? 90 * this.side : 0)
  }

  /** Puts a card in its place at once, also if it was still flying. */
  private put(at: number, face: FrameName, angle = 0) {
    const card = this.cards[at]!
    stopTweens(card.node)
    Object.assign(card.node, { x: this.places[at], y: 0, angle, scale: 1, opacity: 255, active: true })
    card.face = face
  }

  showScore(hand: Hand) {
    this.sign.active = true
    this.plate.frame = 'score-lost'
    this.score.colour = '#ffffff'
    this.score.text = String(scoreOf(hand))
    this.sign.scale = 0.6
    tween(this.sign).to({ scale: 1 }, 0.2, backOut)
  }

  win(count: number) {
    this.plate.frame = 'score-won'
    this.score.colour = colour.onGold
    this.lights[third]!.node.angle = 90 * this.side
    for (const light of this.lights.slice(0, count)) {
      light.node.active = true
      light.node.opacity = 0
      tween(light.node).to({ opacity: 255 }, 0.25, cubicOut)
    }
  }
}

/**
 * The cards of both sides. They are dealt face down between two rounds, and turned over one by one when the result
 * comes.
 */
export class HandsView extends Component {
  private readonly player = new HandView(-1)
  private readonly banker = new HandView(1)
  private readonly steps = new StepPlayer<Step>(step => step.go())
  private isOpen = false
  /** The result while its cards are being turned over. */
  private turning: BaccaratResult | null = null

  constructor(private readonly table: LiveTable<BaccaratResult>) {
    super()
    new Node({ children: [this.player, this.banker] }).attach(this)
  }

  protected override onLoad() {
    this.node.attach(this.steps)
    this.addCleanup(this.table.on('phase', phase => this.enter(phase)))
    this.addCleanup(this.table.on('result', result => this.open(result)))
    // On a hidden page the cards stand still, and too little time may be left for the others.
    this.addCleanup(device.onForeground(() => this.turning && this.lay(this.turning)))
  }

  private enter(phase: Phase) {
    if (phase === 'result') return
    this.steps.stop()
    if (phase !== 'pause' || loop.paused) return this.layClosed()
    this.clear()
    this.steps.play([{ seconds: 0.5, go: () => {} }, ...this.dealing()])
  }

  private clear() {
    this.isOpen = false
    this.turning = null
    this.steps.stop()
    this.player.clear()
    this.banker.clear()
  }

  private dealing(): Step[] {
    return [this.player, this.banker, this.player, this.banker].map((hand, i) => ({
      seconds: pace,
      go: () => hand.deal(i < 2 ? 0 : 1, true),
    }))
  }

  /** Puts four closed cards on the table if they are missing. Open cards belong to the last round and are removed. */
  private layClosed() {
    if (this.isOpen) this.clear()
    for (const hand of [this.player, this.banker]) for (const at of [0, 1]) hand.deal(at, false)
  }

  /** Shows all cards at once. */
  private lay(result: BaccaratResult) {
    const { player, banker } = handsOf(result)
    this.clear()
    this.player.lay(player)
    this.banker.lay(banker)
    this.isOpen = true
    this.showScores(player, banker)
    this.tell(result)
  }

  private open(result: BaccaratResult) {
    if (loop.paused || this.table.countdown.seconds < enoughToReveal) return this.lay(result)
    const { player, banker } = handsOf(result)
    this.layClosed()
    this.isOpen = true
    this.turning = result
    const draw = (own: HandView, hand: Hand, showScores: () => void): Step[] =>
      hand.length <= third
        ? []
        : [
            { seconds: calm, go: () => own.deal(third, true) },
            { seconds: calm, go: () => own.flipThird(hand[third]!) },
            { go: () => own.layThird() },
            { go: showScores },
          ]
    const draws = [
      ...draw(this.player, player, () => this.showScores(player, banker.slice(0, 2))),
      ...draw(this.banker, banker, () => this.showScores(player, banker)),
    ]
    this.steps.play([
      { seconds: 0.5, go: () => this.flipBoth(player, banker, 0) },
      { seconds: 0.5, go: () => this.showScores(player.slice(0, 1), banker.slice(0, 1)) },
      { seconds: 0.5, go: () => this.flipBoth(player, banker, 1) },
      { seconds: draws.length > 0 ? calm : 0, go: () => this.showScores(player.slice(0, 2), banker.slice(0, 2)) },
      ...draws,
      { seconds: draws.length > 0 ? 0.5 : 0, go: () => {} },
      { go: () => this.tell(result) },
    ])
  }

  private flipBoth(player: Hand, banker: Hand, at: 0 | 1) {
    this.player.flip(at, player[at]!)
    this.banker.flip(at, banker[at]!)
  }

  private showScores(player: Hand, banker: Hand) {
    this.player.showScore(player)
    this.banker.showScore(banker)
  }

  private tell(result: BaccaratResult) {
    this.turning = null
    const { player, banker } = handsOf(result)
    const won = wonGates(result)
    if (won.includes(BacaratBetSite.PLAYER)) this.player.win(player.length)
    if (won.includes(BacaratBetSite.BANKER)) this.banker.win(banker.length)
    announce(`Player ${scoreOf(player)}, Banker ${scoreOf(banker)}`)
  }
}
