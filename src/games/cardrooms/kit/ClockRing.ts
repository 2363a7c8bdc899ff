/*
 * Shows a countdown as a shrinking arc with a number. A call of show sets the end and the full
 * length, and update then derives everything from the clock, so uneven frames cause no drift. The
 * number, colours and sound change only when a new whole second begins.
 */
import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { tween } from '#engine/tween'
import { now } from '#engine/wallclock'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { radialFill } from '#engine/widgets/radialFill'

/** When this many seconds are left, the ring turns red. */
const hurry = 5

/** A large ring that shows the seconds left. */
export class ClockRing extends Component {
  private readonly arc = radialFill({ width: 158, thickness: 14, colour: colour.jade300 })
  private readonly number = numberLabel({ size: 66, y: 10 })
  private endsAt = 0
  private total = 1
  private shown = -1

  constructor(props: NodeProps = {}) {
    super()
    stack({ ...props, width: 168, height: 168, active: false }, [
      picture('glow', { width: 300, height: 300, tint: '#8a6cff', opacity: 90 }),
      radialFill({ width: 168, colour: '#0a0c33', share: 1 }),
      radialFill({ width: 158, thickness: 14, colour: colour.indigo700, share: 1 }),
      this.arc,
      this.number,
      text('giây', 'caption', { size: 21, y: -36 }),
    ]).attach(this)
  }

  /** The end as a time in milliseconds, or 0 to hide the ring. */
  show(endsAt: number) {
    // A repeated call with the same end must not reset the total, or the arc would jump back to
    // full.
    if (endsAt === this.endsAt) return
    this.endsAt = endsAt
    // The ring is full at the moment of the call: with 15 seconds to go, 6 seconds left fill 0.4
    // of it. The minimum of 1 prevents division by zero.
    this.total = Math.max((endsAt - now()) / 1000, 1)
    // No visible second equals -1, so the next update writes the number afresh.
    this.shown = -1
    this.node.active = endsAt > now()
  }

  protected override update() {
    const left = (this.endsAt - now()) / 1000
    if (left <= 0) return void (this.node.active = false)
    this.arc.share = left / this.total
    // Rounded up, so 4.2 seconds read as 5 and 0 is never displayed.
    const seconds = Math.ceil(left)
    if (seconds === this.shown) return
    this.shown = seconds
    this.number.text = String(seconds)
    const isLate = seconds <= hurry
    this.number.colour = isLate ? colour.red300 : null
    this.arc.colour = isLate ? colour.red500 : colour.jade300
    // From here on the steps run once for each of the last five seconds.
    if (!isLate) return
    playCue('countdown')
    this.number.node.scale = 1.15
    tween(this.number.node).to({ scale: 1 }, 0.3)
  }
}
