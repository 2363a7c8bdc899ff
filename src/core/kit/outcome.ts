import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import type { Label } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'

/** What has come of an area that is bet on, or of a symbol. None while it is open. */
export type Outcome = 'won' | 'lost' | null

/** For the symbols that have lost, where they cannot be covered. */
export const lostTint = '#78879c'

/** Seconds for a whole turn. */
const turn = 12

/** Shines behind the word or symbol that has won, never over it: soft white light, and rays that turn slowly. */
export class WonLight extends Component {
  private readonly rays: Node

  constructor({ width, height, ...props }: NodeProps & { width: number; height: number }) {
    super()
    const light = picture('glow', { width, height, opacity: 170 })
    const across = Math.min(width, height) * 1.3
    this.rays = picture('rays', { width: across, height: across, opacity: 64 }).node
    new Node({ ...props, width, height, active: false, children: [light, this.rays] }).attach(this)
  }

  protected override update(seconds: number) {
    this.rays.angle += (seconds * 360) / turn
  }
}

export interface AreaOutcomeProps {
  /** As large as the area: a gold rim, and a white picture to cover it. */
  rim: Picture
  cover: Picture
  light: WonLight
  /** The area's name, and the same again to be read on a lost area. */
  name: Label
  lostName: Label
}

/** An area that is bet on, after the result: the same at every table. */
export class AreaOutcome extends Component {
  /** Both names, to be moved as one. */
  readonly names: Node

  constructor(private readonly parts: AreaOutcomeProps) {
    super()
    const { rim, cover, light, name, lostName } = parts
    cover.tint = colour.ink
    cover.node.opacity = 128
    lostName.colour = colour.mist
    this.names = new Node({ children: [name, lostName] })
    new Node({ children: [light, cover, this.names, rim] }).attach(this)
    this.outcome = null
  }

  set outcome(outcome: Outcome) {
    const { rim, cover, light, name, lostName } = this.parts
    rim.node.active = light.node.active = outcome === 'won'
    cover.node.active = lostName.node.active = outcome === 'lost'
    name.node.active = outcome !== 'lost'
  }
}
