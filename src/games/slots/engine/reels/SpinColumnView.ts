import { lostTint } from '#core/kit/outcome'
import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import { type Figure, figure } from '#engine/figure'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { type Picture, picture } from '#engine/widgets/picture'
import { ReelMotion } from '#games/kit/ReelMotion'
import { rows } from '../lines/payTable'
import { cell, type SlotPictures } from '../pictures'
import type { SlotTimings } from '../timings'

/** Symbols that pass in a second. */
const speed = 17
const fastSpeed = 24

const bounce = 14 / cell.height

const winning = {
  seconds: 1.2,
  tracks: [
    {
      property: 'scale',
      keys: [
        [0, 1],
        [0.3, 1.08, sineInOut],
        [0.6, 1, sineInOut],
      ],
    },
  ],
} as const

/** A place on the reel. The symbol in it changes, its movements stay. */
class Cell {
  private readonly icon: Picture
  readonly figure: Figure
  private isRushing = false

  constructor(
    private readonly pictures: () => SlotPictures,
    private symbol: number,
  ) {
    this.icon = picture(pictures().symbol(symbol))
    this.figure = figure({ draw: () => this.icon, clips: { win: winning, animation: winning } })
  }

  show(symbol: number, isRushing = false) {
    this.symbol = symbol
    const pictures = this.pictures()
    this.icon.frame = isRushing ? pictures.streak(symbol) : pictures.symbol(symbol)
    this.isRushing = isRushing
  }

  rush() {
    this.show(this.symbol, true)
  }

  set tint(tint: string) {
    this.icon.tint = tint
  }

  take(from: Cell) {
    this.show(from.symbol, from.isRushing)
  }
}

export interface SpinColumnProps {
  /** Of the symbols that come from now on. */
  pictures: () => SlotPictures
  timings: SlotTimings
  /** One that grows over its reel. */
  wild?: number
  /** A symbol for a reel that shows no result. */
  randomIcon: () => number
  /** Above all reels, for a wild that is as high as one. */
  nodeParentWildUpper: Node
}

/** One reel: three rows that are seen, and one above them from which the next symbol comes. */
export class SpinColumnView extends Component {
  /** The reel stands. */
  onStopped: () => void = () => {}
  /** The reel meets its end, a moment before it stands. */
  onKnock: () => void = () => {}

  /** From the lowest row upwards. */
  private readonly cells: readonly Cell[]
  private readonly wild: Picture | null
  private readonly nodeWild: Node
  /** By their rows, the uppermost is 0. */
  private readonly stickyWilds = new Map<number, Picture>()
  private matrixData: readonly number[] = []
  private coming: number[] = []
  private isFastSpin = false
  private readonly motion = new ReelMotion(
    { rows, bounce },
    {
      turning: () => {
        for (const place of this.cells) place.rush()
      },
      shift: isLanding => this.shift(isLanding),
      knock: () => this.onKnock(),
      stopped: () => this.onStopped(),
    },
  )

  constructor(private readonly props: SpinColumnProps) {
    super()
    const { pictures, wild, randomIcon } = props
    this.cells = Array.from({ length: rows + 1 }, () => new Cell(pictures, randomIcon()))
    this.wild = wild ? picture(pictures().wild, { active: false }) : null
    this.nodeWild = this.wild?.node ?? new Node({ active: false })
    new Node({ children: [...this.cells.map(({ figure }) => figure), this.nodeWild] }).attach(this)
    this.place()
  }

  /** The symbols that are seen, the uppermost first. */
  get icons(): readonly Figure[] {
    return this.cells
      .slice(0, rows)
      .map(({ figure }) => figure)
      .reverse()
  }

  /** What the result shows in a row, the uppermost is 0. */
  symbolAt(row: number) {
    return this.matrixData[row]
  }

  /** One wild fills the whole reel. */
  get isWild() {
    return this.nodeWild.active
  }

  /** Fills the reel with any symbols, and takes its wilds away. */
  randomAllIcon() {
    this.hideWild()
    for (const { node } of this.stickyWilds.values()) node.destroy()
    this.stickyWilds.clear()
    for (const place of this.cells) place.show(this.props.randomIcon())
    this.motion.reset()
    this.place()
  }

  /** Lets a symbol that has lost step back; a wild that fills the reel is one symbol. */
  dim(row: number, isLost: boolean) {
    const tint = isLost ? lostTint : '#ffffff'
    this.cells[rows - 1 - row]!.tint = tint
    for (const wild of [this.stickyWilds.get(row), this.wild]) if (wild) wild.tint = tint
  }

  spin() {
    this.hideWild()
    this.coming = []
    this.motion.start(speed)
  }

  /** Lets these symbols come in and stops on them; the uppermost first. */
  stop(icons: readonly number[], isFast = false) {
    this.isFastSpin = isFast
    this.matrixData = icons
    this.coming = [...icons].reverse()
    this.motion.land(isFast ? fastSpeed : speed)
  }

  /** Shows the wilds of the result: each in its place until the reel is filled anew, or one over the whole reel. */
  checkActiveWild(stick: boolean): boolean {
    const wilds = this.matrixData.flatMap((icon, row) => (icon === this.props.wild ? [row] : []))
    if (wilds.length === 0) return false
    if (stick) for (const row of wilds) this.addStickyWild(row)
    else this.expandWild()
    return true
  }

  protected override update(seconds: number) {
    if (this.motion.isStill) return
    this.motion.step(seconds)
    this.place()
  }

  private shift(isLanding: boolean) {
    for (let i = 0; i < rows; i++) this.cells[i]!.take(this.cells[i + 1]!)
    this.cells[rows]!.show(this.coming.shift() ?? this.props.randomIcon(), !isLanding)
  }

  private place() {
    this.cells.forEach(({ figure }, i) => {
      figure.node.y = (i - 1 - this.motion.offset) * cell.height
    })
  }

  private hideWild() {
    this.cancelTimers()
    stopTweens(this.nodeWild)
    this.nodeWild.active = false
    if (this.nodeWild.parent !== this.node) this.node.add(this.nodeWild)
  }

  /** The wild grows above its neighbours, then goes back to its reel, where it breathes on. */
  private expandWild() {
    const { timings, nodeParentWildUpper } = this.props
    const [speed, seconds] = this.isFastSpin
      ? [timings.TIME_SCALE_ANIMATION_WILD_FAST, timings.TIME_WILD_3X_APPEAR_FAST]
      : [timings.TIME_SCALE_ANIMATION_WILD, timings.TIME_WILD_3X_APPEAR]
    const { nodeWild } = this
    nodeWild.active = true
    nodeWild.moveTo(nodeParentWildUpper)
    nodeWild.scale = 0.3
    nodeWild.opacity = 0
    tween(nodeWild).to({ scale: 1, opacity: 255 }, 0.5 / speed, backOut)
    tween(nodeWild)
      .wait(0.5 / speed)
      .to({ scale: 1.04 }, 0.6 / speed, sineInOut)
      .to({ scale: 1 }, 0.6 / speed, sineInOut)
      .forever()
    this.after(seconds, () => nodeWild.moveTo(this.node))
  }

  private addStickyWild(row: number) {
    const wild = picture(this.props.pictures().symbol(this.props.wild!), { y: (1 - row) * cell.height })
    this.stickyWilds.get(row)?.node.destroy()
    this.stickyWilds.set(row, wild)
    this.node.add(wild)
    wild.node.scale = 1.3
    tween(wild.node).to({ scale: 1 }, 0.3, backOut)
  }
}
