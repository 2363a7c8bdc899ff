import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { cubicOut, quadIn } from '#engine/ease'
import { loop } from '#engine/loop'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { ChipFace, chipFrame } from './ChipFace'

export interface Point {
  readonly x: number
  readonly y: number
}

export interface Chip {
  readonly value: number
  readonly node: Node
  readonly face: ChipFace
  /** The owner's seat. The chip comes from there and returns when it is paid. */
  readonly home: Point
}

export interface Flight {
  seconds?: number
  /** How high the chip flies, as a share of its way. */
  arc?: number
}

const usual = { seconds: 0.3, arc: 0.14 }
const fading = 0.15
/** Seconds between two chips that fly one after the other. */
const apart = 0.08
const madeAhead = 10

/**
 * All chips of a table. Chips that have left the table are used again. So a table that is open all night does not need
 * more and more nodes.
 */
export class ChipLayer extends Component {
  private readonly spare: Chip[] = []
  private readonly lying = new Set<Chip>()

  constructor(
    private readonly size: number,
    props: NodeProps = {},
    private readonly frameOf = chipFrame,
  ) {
    super()
    new Node(props).attach(this)
    this.node.view.eventMode = 'none'
  }

  protected override onLoad() {
    for (let i = 0; i < madeAhead; i++) this.spare.push(this.make())
  }

  get count() {
    return this.lying.size
  }

  /** Puts a chip down without a movement. */
  lay(value: number, home: Point, at: Point, size = this.size): Chip {
    const chip: Chip = { ...(this.spare.pop() ?? this.make()), value, home }
    chip.face.show(value, size)
    Object.assign(chip.node, { x: at.x, y: at.y, angle: Math.random() * 40 - 20, opacity: 255, scale: 1, active: true })
    chip.node.toFront()
    this.lying.add(chip)
    return chip
  }

  /** Throws a chip to a place. It comes from its owner, unless `from` is given. */
  throw(
    value: number,
    home: Point,
    to: Point,
    { from = home, size, ...flight }: Flight & { from?: Point; size?: number | undefined } = {},
  ) {
    const chip = this.lay(value, home, from, size)
    this.fly(chip, to, flight)
    return chip
  }

  /** The chip flies to a place and disappears there. */
  send(chip: Chip, to: Point, flight: Flight = { seconds: 0.5 }) {
    this.fly(chip, to, flight)
      .to({ opacity: 0 }, fading, quadIn)
      .call(() => this.take(chip))
  }

  /** This many chips fly from one place to another, one after the other, and disappear there. */
  pour(value: number, count: number, from: Point, to: Point) {
    if (loop.paused) return
    AudioController.playSound(AudioTypes.CHIP_BET)
    for (let at = 0; at < count; at++) this.after(at * apart, () => this.send(this.lay(value, from, from), to))
  }

  /** Removes the chip at once. */
  take(chip: Chip) {
    if (!this.lying.delete(chip)) return
    stopTweens(chip.node)
    chip.node.active = false
    this.spare.push(chip)
  }

  clear() {
    for (const chip of [...this.lying]) this.take(chip)
  }

  private fly({ node }: Chip, to: Point, { seconds = usual.seconds, arc = usual.arc }: Flight) {
    stopTweens(node)
    const from = { x: node.x, y: node.y }
    const rise = Math.hypot(to.x - from.x, to.y - from.y) * arc
    const place = (share: number) => {
      node.x = from.x + (to.x - from.x) * share
      node.y = from.y + (to.y - from.y) * share + rise * 4 * share * (1 - share)
      node.scale = 1 + 0.16 * 4 * share * (1 - share)
    }
    return tween(node).run(seconds, place, cubicOut).to({ scale: 0.92 }, 0.04).to({ scale: 1 }, 0.08)
  }

  private make(): Chip {
    const face = new ChipFace(this.frameOf)
    face.node.active = false
    this.node.add(face)
    return { value: 0, node: face.node, face, home: { x: 0, y: 0 } }
  }
}
