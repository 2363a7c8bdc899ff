import { LabelIncrement } from '#core/balance/LabelIncrement'
import { backOut, cubicOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { type Particles, particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { coinFountain } from '../coinFountain'

/** The parts of the panel for one kind of win. */
export interface WinPanel {
  node: Node
  /** The part that grows when the panel opens. */
  heart: Node
  amount: LabelIncrement
  particles?: Particles
  /** Light that turns slowly behind the amount. */
  rays?: Node
  /** Covers the screen. A touch on it closes the panel. */
  cover?: Node
}

export interface WinPanelProps {
  title: string
  light: string
  /** The letter size of the title. The amount is a little larger. */
  size: number
  /** How long the amount counts, in seconds. */
  seconds: number
  /** The panel first opens for this many seconds. Then the amount appears and counts. */
  opening?: number
}

/** In sizes of the title: above it, the lobby tells all players of a jackpot. */
const belowMiddle = 0.25

const growth = { by: 0.08, seconds: 0.3 }

/** An amount that counts slower and slower and grows a little at the end. */
class BigAmount extends LabelIncrement {
  /** Seconds until the count begins. */
  private waiting = 0

  constructor(
    private readonly figures: NumberLabel,
    duration: number,
    private readonly opening: number,
  ) {
    super(figures, { duration, ease: cubicOut })
  }

  override get left() {
    return this.waiting + super.left
  }

  override tweenValueWithTime(start: number, target: number, duration: number) {
    super.tweenValueWithTime(start, target, duration)
    const { node } = this.figures
    this.waiting = this.opening
    stopTweens(node)
    node.scale = this.opening > 0 ? 0 : 1
    if (this.opening > 0) tween(node).wait(this.opening).to({ scale: 1 }, growth.seconds, backOut)
    tween(node)
      .wait(this.opening + duration - growth.seconds)
      .to({ scale: 1 + growth.by }, growth.seconds, backOut)
  }

  protected override update(seconds: number) {
    this.waiting = Math.max(this.waiting - seconds, 0)
    if (this.waiting === 0) super.update(seconds)
  }
}

/** The panel for a big win: it covers the whole screen, and coins fall. */
export function winPanel({ title, light, size, seconds, opening = 0 }: WinPanelProps): WinPanel {
  const figures = numberLabel({ size: size * 1.15, y: -size * 0.62, maxWidth: 1100 })
  const amount = new BigAmount(figures, seconds, opening)
  const heart = new Node({
    y: -size * belowMiddle,
    children: [label({ text: title, style: 'display', size, y: size * 0.62 }), figures],
  })
  heart.attach(amount)
  const glow = picture('glow', { width: size * 13, height: size * 7, tint: light, opacity: 150 })
  const rays = picture('rays', { width: 1100, height: 1100, tint: light, opacity: 110, additive: true }).node
  const coins = particles({
    frames: ['coin'],
    count: 46,
    flow: 3.4,
    life: [1.6, 2.6],
    size: [34, 76],
    speed: [60, 240],
    direction: [150, 210],
    gravity: 420,
    pin: { left: 0, right: 0, top: -60 },
  })
  // Darker than usual: below it the game may show the whole amount already, while this one still counts.
  const cover = shade({ opacity: 230 }).node
  const hint = text('Chạm để tiếp tục', 'caption', { colour: colour.mist, y: -size * (1.62 + belowMiddle) })
  return {
    node: new Node({ active: false, pin: everywhere, children: [cover, rays, glow, coins, heart, hint] }),
    heart,
    amount,
    particles: coins,
    rays,
    cover,
  }
}

/** The panel for a usual win: a small plate with the amount. The game puts it where it covers no winning symbol. */
export function winPlate(title: string): WinPanel {
  const figures = numberLabel({ size: 54, x: 66, maxWidth: 270 })
  const amount = new LabelIncrement(figures)
  const face = picture('board', { pin: everywhere })
  const name = label({ text: title, style: 'title', size: 34, x: -136 })
  const heart = new Node({ width: 460, height: 88, children: [face, name, figures] })
  heart.attach(amount)
  const light = picture('glow', { width: 760, height: 300, tint: '#ffb03a', opacity: 170 })
  const coins = coinFountain({ count: 14, width: 300 })
  return {
    node: new Node({ active: false, children: [light, coins, heart] }),
    heart,
    amount,
    particles: coins,
  }
}
