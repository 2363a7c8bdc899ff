import { NineSliceSprite, Sprite, type Texture } from 'pixi.js'
import { Component } from '../component'
import { type Frame, type FrameName, frameOf } from '../frames'
import { Node, type NodeProps } from '../node'

export interface PictureProps extends Omit<NodeProps, 'layout'> {
  frame?: FrameName
  /** True mirrors the picture from left to right. */
  flip?: boolean
  tint?: string
  /**
   * True adds its light to what lies below. This interrupts PixiJS's batches, so keep such pictures next to each other.
   */
  additive?: boolean
}

/**
 * A picture from a sheet. If it has borders, only the part between them is stretched. If it has none above and below,
 * another height scales the whole picture. The space for its shadow does not count as size.
 */
export class Picture extends Component {
  private shown: Frame | null = null
  private drawing: Sprite | NineSliceSprite | null = null

  constructor(private readonly props: PictureProps) {
    super()
    new Node(props).attach(this)
    if (props.frame) this.frame = props.frame
  }

  set frame(name: FrameName | null) {
    this.show(name ? frameOf(name) : null)
  }

  /** Shows a picture that is in no sheet, such as one loaded from an address. */
  set texture(texture: Texture | null) {
    this.show(texture && { texture, pad: 0, slice: null, width: texture.width, height: texture.height })
  }

  get isEmpty() {
    return this.shown === null
  }

  set tint(tint: string) {
    if (this.drawing) this.drawing.tint = tint
  }

  override onResize() {
    this.place()
  }

  private show(frame: Frame | null) {
    const old = this.shown
    this.shown = frame
    if (!frame) return this.clear()
    if (this.drawing && !!old?.slice === !!frame.slice && !frame.slice) this.drawing.texture = frame.texture
    else this.node.draw((this.drawing = this.build(frame)))
    if (!this.node.width && !this.node.height) this.node.resize(frame.width, frame.height)
    this.place()
  }

  private clear() {
    this.node.draw(null)
    this.drawing = null
  }

  private build({ texture, slice }: Frame) {
    const [leftWidth = 0, topHeight = 0, rightWidth = 0, bottomHeight = 0] = slice ?? []
    const drawing = slice
      ? new NineSliceSprite({ texture, leftWidth, topHeight, rightWidth, bottomHeight })
      : new Sprite(texture)
    if (this.props.tint) drawing.tint = this.props.tint
    if (this.props.additive) drawing.blendMode = 'add'
    return drawing
  }

  private place() {
    const { shown, drawing } = this
    if (!shown || !drawing) return
    const { x, y, width, height } = this.node.box
    if (shown.slice) {
      const [, above, , below] = shown.slice
      const scale = above || below ? 1 : height / shown.height || 1
      drawing.scale.set(scale)
      drawing.setSize(width / scale + 2 * shown.pad, height / scale + 2 * shown.pad)
      drawing.position.set(x - shown.pad * scale, y - shown.pad * scale)
      return
    }
    const [scaleX, scaleY] = [width / (shown.width || 1), height / (shown.height || 1)]
    const flip = this.props.flip ? -1 : 1
    drawing.scale.set(scaleX * flip, scaleY)
    drawing.position.set(
      x - shown.pad * scaleX + (flip < 0 ? width + 2 * shown.pad * scaleX : 0),
      y - shown.pad * scaleY,
    )
  }
}

export const picture = (frame: FrameName, props: PictureProps = {}) => new Picture({ ...props, frame })
