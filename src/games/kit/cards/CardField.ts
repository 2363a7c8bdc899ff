import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { loop } from '#engine/loop'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { type Picture, picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { CardView, cardHeight } from '../CardView'

export interface Place {
  x: number
  y: number
  height: number
  angle?: number
}

/** The place of a card, and how it looks there. */
export interface CardSpot extends Place {
  face: FrameName
  /** Darkens a card that does not count. */
  tint?: string
  /** True shows a gold frame. */
  isLit?: boolean
  /** The place from which a new card comes. Without it the card appears without a movement. */
  from?: Place
  /** Seconds before the card moves. */
  pause?: number
  /**
   * True for cards that lie on others at the same place. They have no shadow, because many shadows together would be
   * black.
   */
  isPiled?: boolean
  /** True while the player drags the card. It follows the finger at once and is above all others. */
  isHeld?: boolean
  /** For cards that the player can touch. `free` is the part of the width that the next card does not cover. */
  touch?: { caption: string; press: () => void; free: number }
}

/** The cards by their names. A card must keep its name while it moves. Later cards lie above earlier ones. */
export type CardSpots = ReadonlyMap<string, CardSpot>

const size = { width: 112, height: 112 * cardHeight }
export const widthOf = (height: number) => height / cardHeight

/** The time of a flight in seconds, and how far the card turns in it, in degrees. */
const flight = 0.22
const swing = 8
const fading = 0.15
/** Cards that fly are above those that lie. */
const above = 100

const light = '#ffffff'
const shade = { y: -5, opacity: 105 }

/** The part of a card that can be touched. */
class Touch extends Pressable {
  override sound = null

  constructor(caption: string) {
    super()
    new Node({ height: size.height, anchor: [0, 0.5], x: -size.width / 2 }).attach(this)
    this.listen(caption)
  }
}

/** A card on the field, with its shadow. */
class LyingCard {
  readonly node: Node
  private readonly card: CardView
  private readonly shadow: Picture
  private frame: Picture | null = null
  private touch: Touch | null = null
  private tint = light
  /** The side that the card shows, or will show when its pause is over. */
  private face: FrameName

  constructor(
    start: Place,
    face: FrameName,
    public spot: Place,
  ) {
    this.face = face
    this.card = new CardView({ face, width: size.width })
    this.shadow = picture('shadow', { width: size.width - 6, height: size.height - 6, ...shade })
    this.node = new Node({ ...size, ...placeOf(start), children: [this.shadow, this.card] })
  }

  look({ isLit = false, isPiled = false, tint = light, touch }: CardSpot) {
    this.shadow.node.active = !isPiled
    if (tint !== this.tint) this.card.tint = tint
    this.tint = tint
    if (isLit && !this.frame) this.node.add((this.frame = picture('card-frame', size)))
    if (this.frame) this.frame.node.active = isLit
    if (touch && !this.touch) this.node.add((this.touch = new Touch(touch.caption)))
    if (!this.touch) return
    this.touch.node.active = !!touch
    this.touch.node.width = size.width * (touch?.free ?? 1)
    this.touch.onPress = touch?.press ?? (() => {})
  }

  /** Shows another side of the card. With null for the pause, it is not turned over visibly. */
  turn(face: FrameName, pause: number | null) {
    if (pause === null) this.card.face = face
    else if (face === this.face) return
    else if (pause === 0) this.card.flip(face)
    else
      tween(this.node)
        .wait(pause)
        .call(() => this.card.flip(face))
    this.face = face
  }

  /** Stops all movements. A card that was still to be turned over is not turned any more. */
  stop() {
    stopTweens(this.node)
    this.face = this.card.face
  }

  /** How high the card is above the table, from 0 to 1. It changes the shadow. */
  set lift(lift: number) {
    const { node } = this.shadow
    node.y = shade.y - 24 * lift
    node.opacity = shade.opacity * (1 - 0.3 * lift)
  }
}

/** All cards of a table. `show` gets the place of each card, and the field moves them there. */
export class CardField extends Component {
  private readonly cards = new Map<string, LyingCard>()

  constructor(props: NodeProps = {}) {
    super()
    new Node(props).attach(this)
  }

  /** With `isAtOnce` all cards are at their places without a movement, for a player who has just entered. */
  show(spots: CardSpots, isAtOnce = false) {
    const still = isAtOnce || loop.paused
    for (const [name, card] of this.cards) if (!spots.has(name)) this.remove(name, card, still)
    let z = 0
    for (const [name, spot] of spots) this.place(this.cards.get(name) ?? this.add(name, spot, still), spot, z++, still)
  }

  private add(name: string, spot: CardSpot, still: boolean) {
    const start = still ? spot : (spot.from ?? spot)
    const card = new LyingCard(start, start === spot ? spot.face : 'card-back', start)
    this.cards.set(name, card)
    this.node.add(card.node)
    return card
  }

  private remove(name: string, { node }: LyingCard, still: boolean) {
    this.cards.delete(name)
    if (still) return node.destroy()
    stopTweens(node)
    tween(node)
      .to({ opacity: 0 }, fading)
      .call(() => node.destroy())
  }

  private place(card: LyingCard, spot: CardSpot, z: number, still: boolean) {
    const { node, spot: before } = card
    const { isHeld = false } = spot
    const depth = isHeld ? above : z
    card.spot = spot
    card.look(spot)
    if (node.z !== depth) node.z = depth
    const moves = !isSame(before, spot)
    if (still || moves) card.stop()
    if (still || isHeld) {
      Object.assign(node, placeOf(spot))
      card.lift = isHeld ? 1 : 0
    } else if (moves) this.move(card, before, spot)
    card.turn(spot.face, still ? null : (spot.pause ?? 0) + (moves ? flight / 2 : 0))
  }

  /** A moving card rises and turns a little. If it flies far, it passes above the others. */
  private move(card: LyingCard, before: Place, spot: CardSpot) {
    const { node } = card
    const { z } = node
    const from = { x: node.x, y: node.y, scale: node.scale, angle: node.angle }
    const to = placeOf(spot)
    const isFar = Math.hypot(to.x - from.x, to.y - from.y) > before.height
    const lean = isFar ? Math.sign(to.x - from.x || 1) * swing : 0
    const way = tween(node).wait(spot.pause ?? 0)
    if (isFar) way.call(() => void (node.z = z + above))
    way.run(
      isFar ? flight : flight * 0.6,
      share => {
        const height = isFar ? Math.sin(Math.PI * share) : 0
        node.x = from.x + (to.x - from.x) * share
        node.y = from.y + (to.y - from.y) * share
        node.scale = (from.scale + (to.scale - from.scale) * share) * (1 + 0.08 * height)
        node.angle = from.angle + (to.angle - from.angle) * share + lean * height
        card.lift = height
      },
      cubicOut,
    )
    if (isFar) way.call(() => void (node.z = z))
  }
}

const placeOf = ({ angle = 0, height, x, y }: Place) => ({ x, y, angle, scale: height / size.height })

const isSame = (a: Place, b: Place) =>
  a.x === b.x && a.y === b.y && a.height === b.height && (a.angle ?? 0) === (b.angle ?? 0)
