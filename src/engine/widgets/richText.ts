import { Container, Sprite } from 'pixi.js'
import { Component } from '../component'
import { Letters, releaseLetters } from '../letters'
import { Node, type NodeProps } from '../node'
import { type LetterMeasure, lineWidths, type PlacedLetter, setLines, type TextPiece } from '../textLines'
import { colour as colours } from './colours'
import { bodyFont } from './textStyles'

export interface RichTextProps extends Omit<NodeProps, 'children' | 'layout'> {
  text?: string
  pieces?: readonly TextPiece[]
  size?: number
  /** Used for the parts without a colour of their own. */
  colour?: string
  align?: 'left' | 'center' | 'right'
  /** Needs a width. A long text first gets a little smaller, then breaks into this many lines, then ends with "…". */
  lines?: number
}

const usualSize = 22
/** No text on the screen is smaller. */
const smallest = 20
const lineStep = 1.28
const amount = /^[+-]?[\d.,]+$/
/** Distance from the middle of a line to its baseline, as a share of the font size. */
const drop = 0.34

const shares = { left: 0, center: 0.5, right: 1 }

const regular = new Letters({ family: bodyFont, weight: 500, size: usualSize })
const bold = new Letters({ family: bodyFont, weight: 700, size: usualSize })
const fontOf = (piece: TextPiece) => (piece.bold ? bold : regular)

const measure: LetterMeasure = {
  advance: (letter, piece) => fontOf(piece).advance(letter),
  kerning: (left, right, piece) => fontOf(piece).kerning(left, right),
}

/** Height of a text at this width. Lists need it when their rows are as high as their texts. */
export function heightOfText(pieces: readonly TextPiece[], width: number, size = usualSize): number {
  const last = setLines(pieces, measure, (width * usualSize) / size).at(-1)
  return ((last?.line ?? 0) + 1) * size * lineStep
}

/**
 * A text that changes often or has several colours, such as in lists and chats. It is made of letters that are drawn
 * already. It contains no markup, so a player's name cannot change its look.
 */
export class RichText extends Component {
  private readonly drawing = new Container<Sprite>()
  private readonly fixed: boolean
  private content: readonly TextPiece[] = []
  private letters: readonly PlacedLetter[] = []
  private widths: readonly number[] = []
  private scale = 1
  private spelling = false
  /** The letters that are shown now, for `releaseLetters`. */
  private shown = {}

  constructor(private readonly props: RichTextProps = {}) {
    super()
    this.addCleanup(() => releaseLetters(this.shown))
    this.fixed = props.width !== undefined || (props.grow ?? 0) > 0
    new Node(props).attach(this)
    this.node.draw(this.drawing)
    this.drawing.eventMode = 'none'
    if (props.pieces) this.pieces = props.pieces
    else this.text = props.text ?? ''
  }

  get text() {
    return this.content.map(piece => piece.text).join('')
  }
  set text(text: string) {
    const [only] = this.content
    if (this.content.length === 1 && only!.text === text && !only!.colour && !only!.bold) return
    this.pieces = [{ text }]
  }

  get pieces() {
    return this.content
  }
  set pieces(pieces: readonly TextPiece[]) {
    this.content = pieces
    this.spell()
  }

  override onResize() {
    if (this.spelling) return
    if (this.fixed) this.spell()
    else this.paint()
  }

  private spell() {
    const { size = usualSize, lines = Number.POSITIVE_INFINITY, height } = this.props
    const { node, fixed } = this
    const scale = size / usualSize
    const width = fixed ? node.width / scale : Number.POSITIVE_INFINITY
    const shrink = fixed && lines < Number.POSITIVE_INFINITY ? this.shrink(width, size) : 1
    this.scale = scale * shrink
    this.letters = setLines(this.content, measure, width / shrink, lines)
    this.widths = lineWidths(this.letters)
    const tall = Math.max(this.widths.length, 1) * usualSize * lineStep * scale
    this.spelling = true
    node.resize(fixed ? node.width : Math.max(0, ...this.widths) * scale, height ?? tall)
    this.spelling = false
    this.paint()
  }

  /**
   * Makes a line smaller if it is only a little too long. An amount gets as small as necessary, because it must not
   * break.
   */
  private shrink(width: number, size: number) {
    const widest = Math.max(0, ...lineWidths(setLines(this.content, measure)))
    const least = amount.test(this.text) ? 0 : Math.min(smallest / size, 1)
    return widest > width ? Math.max(width / widest, least) : 1
  }

  private paint() {
    if (!this.alive) return
    const { drawing, letters, widths, scale } = this
    const { box } = this.node
    const share = shares[this.props.align ?? 'left']
    const step = usualSize * lineStep
    const top = box.y + (box.height - widths.length * step * scale) / 2
    const before = this.shown
    this.shown = {}
    let used = 0
    for (const { letter, piece, x, line } of letters) {
      const font = fontOf(piece)
      const texture = font.picture(letter, this.shown)
      if (!texture) continue
      const sprite = drawing.children[used++] ?? drawing.addChild(new Sprite())
      sprite.texture = texture
      sprite.tint = piece.colour ?? this.props.colour ?? colours.ivory
      sprite.visible = true
      sprite.scale.set(scale)
      // Letters between two pixels would look blurred.
      sprite.position.set(
        Math.round(box.x + share * (box.width - widths[line]! * scale) + (x - font.indent) * scale),
        Math.round(top + ((line + 0.5) * step + usualSize * drop - font.baseline) * scale),
      )
    }
    for (let i = used; i < drawing.children.length; i++) drawing.children[i]!.visible = false
    releaseLetters(before)
  }
}

export const richText = (props: RichTextProps = {}) => new RichText(props)
