import { Sprite, Texture } from 'pixi.js'
import { Component } from '../component'
import { covers, uncover } from '../covers'
import { everywhere, Node, type NodeProps } from '../node'
import { colour } from './colours'

export interface ShadeProps extends Omit<NodeProps, 'layout' | 'children'> {
  colour?: string
  /** True lets touches through to what lies below. */
  open?: boolean
  /** For a shade that is shown only for a moment: the focused button keeps the keyboard's focus. */
  brief?: boolean
}

/** A transparent colour over everything below. It takes all touches, so nothing below it can be pressed. */
export class Shade extends Component {
  private readonly drawing = new Sprite(Texture.WHITE)

  constructor(private readonly props: ShadeProps) {
    super()
    new Node({ opacity: 178, pin: everywhere, ...props }).attach(this)
    this.drawing.tint = props.colour ?? colour.ink
    this.node.draw(this.drawing)
    this.onResize()
    if (!props.open) this.node.view.eventMode = 'static'
  }

  protected override onEnable() {
    const { open, brief, pin } = this.props
    // A shade with its own place or width covers only a part of the screen.
    if (!open && !brief && !pin && !this.props.width) covers.add(this.node)
  }

  protected override onDisable() {
    uncover(this.node)
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.drawing.position.set(x, y)
    this.drawing.setSize(width, height)
  }
}

export const shade = (props: ShadeProps = {}) => new Shade(props)
