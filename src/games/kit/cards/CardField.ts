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

/** Where a card lies, and how it looks there. */
export interface CardSpot extends Place {
  face: FrameName
  /** Dimmed cards are told apart from those that count. */
  tint?: string
  /** A gold frame. */
  isLit?: boolean
  /** Where a card sets off that wasn't on the field before. Without it the card is simply there. */
  from?: Place
  /** Seconds before it moves. */
  pause?: number
  /** On top of others in the same place, where all their shadows together would be black. */
  isPiled?: boolean
  /** Under the finger: it is where the finger is, above all others. */
  isHeld?: boolean
  /** For cards that the player can touch. `free` is the part of the width that the next card does not cover. */
  touch?: { caption: string; press: () => void; free: number }
}

/** Cards by a name that stays theirs while they move about. Later ones lie above earlier ones. */
export type CardSpots = ReadonlyMap<string, CardSpot>

const size = { width: 112, height: 112 * cardHeight }
export const widthOf = (height: number) => height / cardHeight

/** Seconds, and degrees. */
const flight = 0.22
const swing = 8
const fading = 0.15
/** Cards on the move pass over those that lie. */
const above = 100

const light = '#ffffff'
const shade = { y: -5, opacity: 105 }

/** The part of a card that a finger can reach. */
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

  constructor(
    start: Place,
    face: FrameName,
    public spot: Place,
  ) {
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

  /** Turned over at once, or before the eyes. */
  turn(face: FrameName, pause: number | null) {
    if (pause === null) this.card.face = face
    else if (pause === 0) this.card.flip(face)
    else if (face !== this.card.face)
      tween(this.node)
        .wait(pause)
        .call(() => this.card.flip(face))
  }

  /** How far above the table the card is, 0 to 1: its shadow tells. */
  set lift(lift: number) {
    const { node } = this.shadow
    node.y = shade.y - 24 * lift
    node.opacity = shade.opacity * (1 - 0.3 * lift)
  }
}

/** All cards of a table. It is told where each should lie, and brings them there: dealt, thrown, turned or put away. */
export class CardField extends Component {
  private readonly cards = new Map<string, LyingCard>()

  constructor(props: NodeProps = {}) {
    super()
    new Node(props).attach(this)
  }

  /** With `isAtOnce` nothing moves, as for a player who has only just come. */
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
    if (still || moves) stopTweens(node)
    if (still || isHeld) {
      Object.assign(node, placeOf(spot))
      card.lift = isHeld ? 1 : 0
    } else if (moves) this.move(card, before, spot)
    card.turn(spot.face, still ? null : (spot.pause ?? 0) + (moves ? flight / 2 : 0))
  }

  /** On its way a card rises and leans a little, and those that fly far pass over the others. */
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
