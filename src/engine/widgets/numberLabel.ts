/*
 * Shows a number as a row of digit sprites that are kept and reused from one text to the next. A
 * new text, a change of `counting`, or a colour that selects another set of digits runs `spell`,
 * which sets textures and x positions in unscaled units and leaves the total in `length`. `place`
 * then scales the row and aligns it in the node's box, and a resize of the node needs only that
 * step.
 */
import { Container, Sprite } from 'pixi.js'
import { Component } from '../component'
import { digitsFor, drawDigits } from '../digits'
import { frameOf, hasFrame } from '../frames'
import { Node, type NodeProps } from '../node'

export interface NumberLabelProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  text?: string
  size?: number
  /** Without it the number is gold. On a gold ground use `colour.onGold`. */
  colour?: string
  align?: 'left' | 'center' | 'right'
  /** A longer number gets smaller until it has this width. */
  maxWidth?: number
}

/**
 * Unscaled gap for a character that has no frame in the set of digits. It uses no sprite.
 */
const space = 14
const shares = { left: 0, center: 0.5, right: 1 }

/** A number that changes often. It is made of pictures of digits, so nothing is drawn or measured again. */
export class NumberLabel extends Component {
  private readonly letters = new Container<Sprite>()
  private readonly fixed: boolean
  private content = ''
  private tint: string | null
  private length = 0
  private isCounting = false

  constructor(private readonly props: NumberLabelProps = {}) {
    super()
    this.fixed = props.width !== undefined || props.pin?.left !== undefined
    new Node({ ...props, height: (props.size ?? 32) * 1.3 }).attach(this)
    this.node.draw(this.letters)
    // Set before `text`, because the first `spell` chooses the digits by this tint.
    this.tint = props.colour ?? null
    if (this.tint) this.letters.tint = this.tint
    this.text = props.text ?? ''
  }

  get text() {
    return this.content
  }
  set text(text: string) {
    if (text === this.content) return
    this.content = text
    this.spell()
  }

  /** Null is gold. */
  set colour(colour: string | null) {
    // The name is read before the tint changes, since `digits` depends on the tint. Only another
    // set needs new textures.
    const { name } = this.digits
    this.tint = colour
    this.letters.tint = colour ?? '#ffffff'
    if (name !== this.digits.name) this.spell()
  }

  /** True while the number counts. Then all digits have the same width, so that the number does not shake. */
  get counting() {
    return this.isCounting
  }
  set counting(counting: boolean) {
    if (counting === this.isCounting) return
    this.isCounting = counting
    this.spell()
  }

  override onResize() {
    this.place()
  }

  private get digits() {
    return digitsFor(this.props.size ?? 32, this.tint)
  }

  private spell() {
    const { letters, content } = this
    const { digits } = this
    const widest = content ? drawDigits(digits) : 0
    let at = 0
    let used = 0
    for (const letter of content) {
      const name = digits.name + letter
      if (!hasFrame(name)) {
        at += space
        continue
      }
      const { texture, pad, width } = frameOf(name)
      const sprite = letters.children[used] ?? letters.addChild(new Sprite())
      sprite.texture = texture
      sprite.visible = true
      sprite.anchor.set(0, 0.5)
      // With `widest` 20 and a digit 12 wide, `spare` is 8: the digit moves 4 to the right and the
      // next one starts after 20. Separators keep their own width.
      const spare = this.isCounting && letter >= '0' && letter <= '9' ? widest - width : 0
      sprite.x = at + spare / 2 - pad
      at += width + spare
      used++
    }
    // Sprites left over from a longer text are only hidden, so that a later long text can use them
    // again.
    for (const rest of letters.children.slice(used)) rest.visible = false
    this.length = at
    if (!this.fixed) this.node.resize(this.length * this.scale, this.node.height)
    this.place()
  }

  private get scale() {
    const { maxWidth } = this.props
    const { scale } = this.digits
    // With a length of 200, a scale of 0.5 and a `maxWidth` of 80, the row would be 100 wide, so
    // the scale becomes 80 / 200 = 0.4.
    return maxWidth && this.length * scale > maxWidth ? maxWidth / this.length : scale
  }

  private place() {
    const { box } = this.node
    const { scale } = this
    const share = shares[this.props.align ?? 'center']
    this.letters.scale.set(scale)
    this.letters.position.set(box.x + share * (box.width - this.length * scale), box.y + box.height / 2)
  }
}

export const numberLabel = (props: NumberLabelProps) => new NumberLabel(props)
