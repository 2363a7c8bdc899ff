import { CanvasTextMetrics, Text, type TextStyleOptions } from 'pixi.js'
import { Component } from '../component'
import { Node, type NodeProps } from '../node'
import { type TextStyleName, textStyles } from './textStyles'

export interface LabelProps extends Omit<NodeProps, 'children' | 'layout'> {
  text?: string
  style?: TextStyleName
  size?: number
  colour?: string
  /** Where the text stands when the label is wider. */
  align?: 'left' | 'center' | 'right'
  /** A longer text first gets smaller, down to 80 %, and then breaks into lines. */
  maxWidth?: number
  /** Breaks the text into lines of this width. It does not get smaller first. */
  wrap?: number
  lineHeight?: number
}

/** Moves the text up. Letters stand low in their line, because it has space for the accents of Vietnamese capitals. */
const lift = 0.06
const smallest = 0.8
const padding = 6

const shares = { left: 0, center: 0.5, right: 1 }

/** A text that seldom changes. For numbers that count use `NumberLabel`. */
export class Label extends Component {
  private readonly drawing: Text
  private readonly align: number
  private readonly fixed: boolean
  private readonly shadow
  private widest: number | undefined

  constructor(private readonly props: LabelProps) {
    super()
    const { style = 'body', size, colour, align = 'center', wrap, lineHeight } = props
    const options: TextStyleOptions = { ...textStyles[style], padding, align, breakWords: true }
    if (size) options.fontSize = size
    if (colour) options.fill = colour
    if (lineHeight) options.lineHeight = lineHeight
    if (wrap) Object.assign(options, { wordWrap: true, wordWrapWidth: wrap })
    this.drawing = new Text({ text: '', style: options, resolution: 2 })
    this.shadow = this.drawing.style.dropShadow
    this.align = shares[align]
    this.fixed = props.width !== undefined || (props.grow ?? 0) > 0
    this.widest = props.maxWidth
    new Node(props).attach(this)
    this.node.draw(this.drawing)
    this.text = props.text ?? ''
  }

  get text() {
    return this.drawing.text
  }
  set text(text: string) {
    const composed = text.normalize('NFC')
    if (composed === this.drawing.text && this.node.height > 0) return
    this.drawing.text = composed
    this.fit()
  }

  get colour() {
    return String(this.drawing.style.fill)
  }
  set colour(colour: string) {
    if (this.drawing.style.fill !== colour) this.drawing.style.fill = colour
  }

  /** Shows or hides the shadow of the text's style. Labels of disabled buttons have none. */
  set hasShadow(shown: boolean) {
    this.drawing.style.dropShadow = shown && this.shadow
  }

  /** For a label whose space can change. */
  set maxWidth(width: number) {
    if (width === this.widest) return
    this.widest = width
    this.fit()
  }

  override onResize() {
    this.place()
  }

  private fit() {
    const { wrap } = this.props
    const { drawing, widest: maxWidth } = this
    drawing.scale.set(1)
    if (wrap && this.align === shares.center) this.balance(wrap)
    if (maxWidth && !wrap) {
      drawing.style.wordWrap = false
      if (drawing.width > maxWidth) {
        const share = Math.max(maxWidth / drawing.width, smallest)
        drawing.scale.set(share)
        if (drawing.width > maxWidth + 1) {
          drawing.style.wordWrap = true
          drawing.style.wordWrapWidth = maxWidth / share
        }
      }
    }
    this.node.resize(this.fixed ? this.node.width : drawing.width, this.props.height ?? drawing.height)
    this.place()
  }

  /** Makes centred lines about equally long. Otherwise a single word could be left for the last line. */
  private balance(wrap: number) {
    const { text, style } = this.drawing
    const linesAt = (width: number) => {
      style.wordWrapWidth = width
      return CanvasTextMetrics.measureText(text, style).lines.length
    }
    const lines = linesAt(wrap)
    let [narrow, wide] = [lines > 1 ? wrap / 2 : wrap, wrap]
    while (wide - narrow > 8) {
      const middle = (narrow + wide) / 2
      if (linesAt(middle) > lines) narrow = middle
      else wide = middle
    }
    style.wordWrapWidth = wide
  }

  private place() {
    const { box } = this.node
    const { drawing } = this
    drawing.anchor.set(this.align, 0.5)
    drawing.position.set(
      box.x + this.align * box.width,
      box.y + box.height / 2 - Number(drawing.style.fontSize) * drawing.scale.y * lift,
    )
  }
}

export const label = (props: LabelProps) => new Label(props)
/** Short form for a text with a style. */
export const text = (content: string, style: TextStyleName = 'body', props: LabelProps = {}) =>
  new Label({ ...props, text: content, style })
