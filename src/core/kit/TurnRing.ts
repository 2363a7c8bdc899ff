import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { now } from '#engine/wallclock'
import { colour } from '#engine/widgets/colours'
import { radialFill } from '#engine/widgets/radialFill'

const thickness = 9
/** For the last seconds the ring is red. */
const hurry = 5

/**
 * A ring around an avatar that shows how much time is left in the player's turn. It uses the clock, so it is right also
 * after a pause.
 */
export class TurnRing extends Component {
  private readonly arc
  private endsAt = 0
  private total = 1

  constructor({ width = 128, ...props }: Omit<NodeProps, 'layout' | 'children' | 'height'> = {}) {
    super()
    this.arc = radialFill({ width, thickness, colour: colour.jade300 })
    const track = radialFill({ width, thickness, colour: colour.indigo900, share: 1 })
    new Node({ ...props, width, height: width, active: false, children: [track, this.arc] }).attach(this)
  }

  /** If the turn began before this player came, fewer seconds are left than `total`. */
  begin(seconds: number, total = seconds) {
    this.endsAt = now() + seconds * 1000
    this.total = total
    this.node.active = seconds > 0
    this.update()
  }

  end() {
    this.node.active = false
  }

  protected override update() {
    const left = (this.endsAt - now()) / 1000
    if (left <= 0) return this.end()
    this.arc.share = left / this.total
    this.arc.colour = left <= hurry ? colour.red500 : colour.jade300
  }
}

export const turnRing = (props: Omit<NodeProps, 'layout' | 'children' | 'height'> = {}) => new TurnRing(props)
