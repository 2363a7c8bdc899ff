import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { now } from '#engine/wallclock'
import { colour } from '#engine/widgets/colours'
import { radialFill } from '#engine/widgets/radialFill'

const thickness = 9
/** From here on the player should hurry. */
const hurry = 5

/** Shows around an avatar how much of a turn is left. It goes by the clock, also while nobody looks. */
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

  /** A turn that began before the player came has fewer seconds left than its total. */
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
