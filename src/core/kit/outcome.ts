import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import type { Label } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'

/** The result of a bet on an area, or of a symbol. Null while there is no result. */
export type Outcome = 'won' | 'lost' | null

/** Colour for symbols that have lost, where a dark cover is not possible. */
export const lostTint = '#78879c'

/** Seconds in which the rays turn once. */
const turn = 12

/** Light behind a word or symbol that has won, with rays that turn slowly. It must not lie above the word. */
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
  /** A gold frame and a white picture, both as large as the area. */
  rim: Picture
  cover: Picture
  light: WonLight
  /** The area's name in two colours. `lostName` can be read on the dark cover of a lost area. */
  name: Label
  lostName: Label
}

/** Shows whether an area for bets has won or lost. The gates of live tables do this by themselves. */
export class AreaOutcome extends Component {
  /** Contains both names, so that they can be moved together. */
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
