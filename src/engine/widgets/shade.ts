import { Sprite, Texture } from 'pixi.js'
import { Component } from '../component'
import { Node, type NodeProps } from '../node'
import { colour } from './colours'

export interface ShadeProps extends Omit<NodeProps, 'layout' | 'children'> {
  colour?: string
  /** Lets touches through to what lies below. */
  open?: boolean
}

/** An even surface over what lies below. It takes every touch, so that nothing under it can be pressed. */
export class Shade extends Component {
  private readonly drawing = new Sprite(Texture.WHITE)

  constructor(props: ShadeProps) {
    super()
    new Node({ opacity: 178, pin: { left: 0, right: 0, top: 0, bottom: 0 }, ...props }).attach(this)
    this.drawing.tint = props.colour ?? colour.ink
    this.node.draw(this.drawing)
    this.onResize()
    if (!props.open) this.node.view.eventMode = 'static'
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.drawing.position.set(x, y)
    this.drawing.setSize(width, height)
  }
}

export const shade = (props: ShadeProps = {}) => new Shade(props)
