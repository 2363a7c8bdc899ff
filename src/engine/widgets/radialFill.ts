import { Graphics } from 'pixi.js'
import { Component } from '../component'
import { Node, type NodeProps } from '../node'

export interface RadialFillProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  width: number
  /** Thickness of a ring. Without it the whole disc is filled. */
  thickness?: number
  colour: string
  /** From 0 to 1. */
  share?: number
}

/** Smaller steps could not be seen. */
const steps = 240

/** The canvas draws shapes with hard edges. Paler rings at both sides make the edge look smooth. */
const edges = [
  [1.4, 0.25],
  [0.5, 0.45],
  [-0.4, 1],
] as const

/** A disc or ring that is filled clockwise, from the top. */
export class RadialFill extends Component {
  private readonly shape = new Graphics()
  private drawn = -1

  constructor(private readonly props: RadialFillProps) {
    super()
    new Node({ ...props, height: props.width }).attach(this)
    this.node.draw(this.shape)
    this.colour = props.colour
    this.share = props.share ?? 0
  }

  set colour(colour: string) {
    this.shape.tint = colour
  }

  set share(share: number) {
    const step = Math.round(Math.max(0, Math.min(share, 1)) * steps)
    if (step === this.drawn) return
    this.drawn = step
    this.draw((step / steps) * 2 * Math.PI)
  }

  private draw(turn: number) {
    const { width, thickness } = this.props
    const top = -Math.PI / 2
    this.shape.clear()
    if (turn === 0) return
    if (!thickness)
      this.shape
        .moveTo(0, 0)
        .arc(0, 0, width / 2, top, top + turn)
        .fill('#ffffff')
    else
      for (const [wider, alpha] of edges)
        this.shape
          .arc(0, 0, (width - thickness) / 2, top, top + turn)
          .stroke({ width: thickness + wider, color: '#ffffff', alpha, cap: 'round' })
  }
}

export const radialFill = (props: RadialFillProps) => new RadialFill(props)
