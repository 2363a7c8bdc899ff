import { Polygon } from 'pixi.js'
import { WonLight } from '#core/kit/outcome'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { backOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { type Child, Node } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { TouchTarget } from '#engine/widgets/touchTarget'
import { sumOf } from './bets'
import { GateFigure, type GateFigureLook } from './GateFigure'
import type { LiveTable } from './LiveTable'

interface Area {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

/** Describes a gate, that is an area to bet on. All positions inside it are measured from its middle. */
export interface GateLook {
  readonly gate: number
  /** For bent gates: the middle and the angle of everything that is written on them. */
  readonly tilt?: { readonly x: number; readonly y: number; readonly angle: number }
  /**
   * The touch area of a gate that is no rectangle: x and y of each corner, measured from the middle, with y upwards.
   */
  readonly outline?: readonly number[]
  /** The name for screen readers, such as "Chẵn". */
  readonly caption: string
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  readonly face: FrameName
  /** The rim that is shown when the gate has won. */
  readonly won: FrameName
  readonly title?: Child
  readonly figure?: GateFigureLook
  /** The part of the gate where chips lie. */
  readonly chips: Area
  /** The size of the chips, for gates that are smaller than the others. */
  readonly chipSize?: number
  /** The sum of all players' bets. Small gates do not show it. */
  readonly total?: { readonly x?: number; readonly y: number; readonly size: number; readonly short?: boolean }
  /** The player's own stake. Without a place it stands on the lower edge. It is written like "50K", or in `full`. */
  readonly stake?: { readonly x?: number; readonly y?: number; readonly size?: number; readonly full?: boolean }
}

const sunk = 3
const looks = { usual: '#ffffff', pressed: '#b8b8b8', lost: '#8f8fa3' } as const

/** Takes only touches inside the drawing, because bent gates lie close to one another. */
class OutlineTarget extends TouchTarget {
  private readonly shape: Polygon

  constructor(node: Node, outline: readonly number[]) {
    super(node)
    this.shape = new Polygon(outline.map((at, i) => (i % 2 ? -at : at)))
  }

  override contains(x: number, y: number) {
    return this.shape.contains(x, y)
  }
}

/**
 * An area to bet on. The player's own stake is shown in a gold capsule, and the winning gates are lit after the round.
 */
export class GateView extends Pressable {
  /** Shows the player's own stake. The window puts it above the chips, because they would cover it. */
  readonly badge: Node
  private readonly parts
  private stakeShown = 0

  constructor(
    private readonly table: LiveTable,
    readonly look: GateLook,
  ) {
    super()
    const { face, won, width, height, x, y, title, figure, total, stake = {}, tilt } = look
    const size = stake.size ?? 22
    const amount = text('', 'buttonGold', { size })
    const capsule = new Node({
      x: stake.x ?? 0,
      y: stake.y ?? -height / 2,
      active: false,
      children: [picture('stake', { width: 90, height: size * 1.45 }), amount],
    })
    this.parts = {
      face: picture(face, { width, height }),
      won: picture(won, { width, height, active: false }),
      light: new WonLight(
        figure
          ? { x: figure.x, y: figure.y, width: height * 1.2, height }
          : { x: tilt?.x, y: tilt?.y, width: width * 0.9, height: height * 0.9 },
      ),
      total:
        total &&
        text('', 'strong', {
          size: total.size,
          x: total.x ?? 0,
          y: total.y,
          maxWidth: width - 12 - 2 * Math.abs(total.x ?? 0),
        }),
      amount,
      capsule,
    }
    const { parts } = this
    new Node({
      x,
      y,
      width,
      height,
      children: [
        parts.face,
        parts.light,
        parts.won,
        new Node({
          ...tilt,
          children: [figure ? new GateFigure(table, look.gate, figure) : null, title ?? null, parts.total ?? null],
        }),
      ],
    }).attach(this)
    this.badge = new Node({ x, y, children: [new Node({ ...tilt, children: [capsule] })] })
    this.sound = null
  }

  protected override onLoad() {
    this.listen(this.look.caption)
    const { outline } = this.look
    if (outline) this.node.view.hitArea = new OutlineTarget(this.node, outline)
    this.onPress = () => this.table.bet(this.look.gate)
    this.addCleanup(this.table.on('change', () => this.show()))
    this.show()
  }

  protected override showPressed(pressed: boolean) {
    this.parts.face.node.y = pressed ? -sunk : 0
    this.paint()
  }

  private paint() {
    const isLost = this.table.outcomeOf(this.look.gate) === 'lost'
    this.parts.face.tint = this.isDown ? looks.pressed : isLost ? looks.lost : looks.usual
  }

  private show() {
    const { table, parts, look } = this
    const { totals } = table.state
    this.interactable = table.isBetting
    const outcome = table.outcomeOf(look.gate)
    parts.won.node.active = parts.light.node.active = outcome === 'won'
    this.paint()
    if (parts.total) {
      const total = totals.get(look.gate) ?? 0
      const format = look.total?.short ? Tool.formatMoneyToKMB : Tool.formatNumber
      parts.total.text = total > 0 ? format(total) : ''
      parts.total.colour = outcome === 'lost' ? colour.mist : colour.ivory
    }
    this.showStake(sumOf(table.ownBets.filter(({ gate }) => gate === look.gate)))
  }

  private showStake(stake: number) {
    if (stake === this.stakeShown) return
    const { capsule, amount } = this.parts
    const hasGrown = stake > this.stakeShown
    this.stakeShown = stake
    capsule.active = stake > 0
    amount.text = this.look.stake?.full ? Tool.formatNumber(stake) : Tool.formatMoneyToKMB(stake)
    const [plate] = capsule.children
    plate!.width = Math.max(amount.node.width + amount.node.height * 0.6, amount.node.height * 1.4)
    if (!hasGrown) return
    announce(`Đã đặt ${Tool.formatNumber(stake)} vào ${this.look.caption}`)
    capsule.scale = 1.3
    tween(capsule).to({ scale: 1 }, 0.3, backOut)
  }
}
