import { playCue } from '#core/sound/cues'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import { type Child, Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { type Label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { CountdownView } from './CountdownView'
import type { LiveTable } from './LiveTable'
import { PeekBowl } from './PeekBowl'
import type { Phase } from './rules'

const shaking = 0.5
const bowlAt = { x: 0, y: -2 }
/** The bowl behind the dish when it has been lifted. */
const liftedBowl = { width: 112, height: 77, x: 24, y: 70, angle: 15 }
const banners: Readonly<Record<Phase, string>> = {
  pause: 'Chờ ván mới',
  shake: 'Xóc đĩa',
  bet: 'Đặt cửa',
  closed: 'Hết giờ',
  open: 'Mở bát',
  result: 'Kết quả',
}

export interface BowlProps<Result> extends Omit<NodeProps, 'layout' | 'children'> {
  /** Coins or dice on the dish. */
  readonly things: readonly Child[]
  /** Changes the things so that they show the result. Returns the result in words, for screen readers. */
  readonly put: (result: Result) => string
  /** Called when the player can see the result. `isByHand` is true if he has pulled the bowl away himself. */
  readonly onSeen?: (isByHand: boolean) => void
}

/** The bowl and the dish in the middle of the table, with the countdown around them. */
export class BowlView<Result> extends Component {
  private readonly banner: Label
  private readonly name: Node
  private readonly lifted = picture('bowl', liftedBowl)
  private readonly opened: Node
  private readonly closed = new Node({
    children: [
      picture('plate', { width: 188, height: 51, y: -47 }),
      picture('bowl', { width: 148, height: 102, ...bowlAt }),
    ],
  })
  private readonly peek = new PeekBowl({ width: 190, y: 6 })

  constructor(
    private readonly table: LiveTable<Result>,
    private readonly props: BowlProps<Result>,
  ) {
    super()
    // On a small bowl the letters are larger, so that they can still be read. They need a plate, because they reach over
    // the edge.
    const { scale = 1 } = props
    const isSmall = scale < 1
    const y = isSmall ? -100 : -84
    this.banner = text('', 'strong', { y, size: Math.min(21 / scale, 30), colour: colour.gold300 })
    const glow = picture('glow', { width: 260, height: 160, y: -6, tint: colour.gold500, opacity: 140 })
    this.opened = new Node({
      active: false,
      children: [glow, this.lifted, picture('dish', { y: -16 }), ...props.things],
    })
    const time = new CountdownView(table, { ring: 232, size: 50, numberY: 74 })
    this.name = new Node({
      children: [isSmall && picture('plate-jackpot', { width: 216, height: 46, y }), this.banner],
    })
    new Node({
      ...props,
      children: [picture('dial'), time, this.closed, this.opened, this.peek, this.name],
    }).attach(this)
  }

  /** False hides the name of the phase, where something else is shown in its place. */
  set isNamed(isNamed: boolean) {
    this.name.active = isNamed
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('phase', phase => this.enter(phase)))
    this.addCleanup(this.table.on('result', (result, isNow) => this.open(result, isNow)))
  }

  private enter(phase: Phase) {
    this.banner.text = banners[phase]
    this.banner.node.scale = 0.6
    tween(this.banner.node).to({ scale: 1 }, 0.25, backOut)
    // The chips now move to the winners, so the result must be visible.
    if (phase === 'result') this.peek.uncover()
    if (phase === 'open' || phase === 'result') return
    this.peek.clear()
    this.opened.active = false
    this.closed.active = true
    if (phase === 'shake') this.shake()
  }

  private shake() {
    playCue('dice')
    stopTweens(this.closed)
    tween(this.closed)
      .run(shaking, share => {
        this.closed.angle = 7 * Math.sin(share * Math.PI * 6) * (1 - share)
      })
      .to({ angle: 0 }, 0.05, sineInOut)
  }

  private open(result: Result, isNow: boolean) {
    const words = this.props.put(result)
    this.closed.active = false
    this.opened.active = true
    // Players who come when the result is already shown cannot uncover it by hand.
    const mayPeek = this.table.state.isNan && !isNow && this.table.state.phase === 'open'
    this.lifted.node.active = !mayPeek
    const seen = () => {
      this.lifted.node.active = true
      announce(words)
      this.props.onSeen?.(mayPeek)
    }
    if (mayPeek) this.peek.cover(seen)
    else seen()
    playCue('chip')
  }
}
