import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { radialFill } from '#engine/widgets/radialFill'
import type { LiveTable } from './LiveTable'
import type { Phase } from './rules'

export interface CountdownLook extends Omit<NodeProps, 'layout' | 'children'> {
  readonly ring: number
  readonly thickness?: number
  readonly size: number
  /** The place of the number, measured from the middle of the ring. */
  readonly numberY?: number
  /** The countdown is visible only in these phases. */
  readonly during?: readonly Phase[]
}

/** In the last seconds the countdown is red and makes a sound. */
const hurry = 5

/**
 * Shows the seconds left as a number and as a ring that becomes empty. It follows the clock, so it is also right after
 * the device has slept.
 */
export class CountdownView extends Component {
  private readonly number
  private readonly arc
  private readonly during: readonly Phase[]
  private whole = 0
  private shown = 0

  constructor(
    private readonly table: LiveTable,
    { ring, thickness = 10, size, numberY = 0, during = ['bet'], ...props }: CountdownLook,
  ) {
    super()
    this.during = during
    this.arc = radialFill({ width: ring, thickness, colour: colour.gold500 })
    this.number = numberLabel({ size, y: numberY })
    new Node({ ...props, children: [this.arc, this.number] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(
      this.table.on('phase', () => {
        this.whole = 0
        this.shown = 0
      }),
    )
  }

  protected override update() {
    const { phase } = this.table.state
    const { countdown } = this.table
    const isShown = phase !== null && this.during.includes(phase) && countdown.seconds > 0
    this.arc.node.active = isShown
    this.number.node.active = isShown
    if (!isShown) return
    this.whole = Math.max(this.whole, countdown.left)
    this.arc.share = countdown.left / this.whole
    this.arc.colour = countdown.seconds <= hurry ? colour.red500 : colour.gold500
    if (countdown.seconds === this.shown) return
    this.shown = countdown.seconds
    this.number.text = String(this.shown)
    if (this.shown > hurry) return
    tween(this.number.node).to({ scale: 1.15 }, 0.1).to({ scale: 1 }, 0.2)
    if (phase === 'bet') playCue('countdown')
  }
}
