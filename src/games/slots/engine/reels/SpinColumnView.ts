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

/** Symbols per second. */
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

/** One place on a reel. When the reel turns, the place gets another symbol. */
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
  /** Called for each new symbol, because the pictures can change during the game. */
  pictures: () => SlotPictures
  timings: SlotTimings
  /** The wild. Undefined if it looks like the other symbols, or if there is none. */
  wild?: number
  /** Returns a symbol for a reel that does not show a result. */
  randomIcon: () => number
  /** A node above all reels. A wild that fills its reel appears there. */
  nodeParentWildUpper: Node
}

/** One reel. It has three visible rows, and above them a hidden one with the next symbol. */
export class SpinColumnView extends Component {
  /** Called when the reel has stopped. */
  onStopped: () => void = () => {}
  /** Called a moment before the reel stops, when it reaches its end. */
  onKnock: () => void = () => {}

  /** The lowest row is the first. */
  private readonly cells: readonly Cell[]
  private readonly wild: Picture | null
  private readonly nodeWild: Node
  /** The wilds that stay in their cells, by their rows. The top row is 0. */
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

  /** The visible symbols. The top one is the first. */
  get icons(): readonly Figure[] {
    return this.cells
      .slice(0, rows)
      .map(({ figure }) => figure)
      .reverse()
  }

  /** The symbol that the result has in a row. The top row is 0. */
  symbolAt(row: number) {
    return this.matrixData[row]
  }

  /** True while one wild fills the whole reel. */
  get isWild() {
    return this.nodeWild.active
  }

  /** Fills the reel with random symbols and removes its wilds. */
  randomAllIcon() {
    this.hideWild()
    for (const { node } of this.stickyWilds.values()) node.destroy()
    this.stickyWilds.clear()
    for (const place of this.cells) place.show(this.props.randomIcon())
    this.motion.reset()
    this.place()
  }

  /** Makes a symbol pale when it has lost. A wild that fills the reel changes as a whole. */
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

  /** Stops the reel when it shows these symbols. The top one is the first. */
  stop(icons: readonly number[], isFast = false) {
    this.isFastSpin = isFast
    this.matrixData = icons
    this.coming = [...icons].reverse()
    this.motion.land(isFast ? fastSpeed : speed)
  }

  /**
   * Shows the wilds of the result. With `stick` they stay in their cells until `randomAllIcon` is called, otherwise one
   * wild fills the whole reel. Returns false if the reel has no wild.
   */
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

  /** Shows a wild that fills the reel. It grows above the other reels, and later it goes back to its own. */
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
