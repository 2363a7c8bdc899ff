/*
 * Draws a button as a stretched face picture with an icon and a text centred on it, and adapts
 * both to its state. The kind selects the face and the look of the text. The overridden methods
 * swap the face, the colour or the words, and `placeContent` must run again whenever the width of
 * the text or the pressed state changes.
 */
import type { FrameName } from '../frames'
import { Node, type NodeProps } from '../node'
import { colour } from './colours'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

/** The colour tells what a button is for. A screen has one gold button at most. */
export type ButtonKind = 'gold' | 'azure' | 'jade' | 'red' | 'night'

type Height = 84 | 72 | 62

export interface ButtonProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  text?: string
  icon?: FrameName
  kind?: ButtonKind
  height?: Height
  textSize?: number
  /** Read by screen readers and used by tests, when the button shows no text or one that changes. */
  caption?: string
  /** Space at the right end for a picture that the owner adds. */
  tail?: number
  press?: () => void
}

interface LabelLook {
  colour: string
  style: 'buttonGold' | 'button'
}

/**
 * `off` is no kind but the look of a button that cannot be pressed. The same key also completes
 * the name of its face, `button-off`.
 */
const looks: Record<ButtonKind | 'off', LabelLook> = {
  gold: { colour: colour.onGold, style: 'buttonGold' },
  azure: { colour: '#ffffff', style: 'button' },
  jade: { colour: '#ffffff', style: 'button' },
  red: { colour: '#ffffff', style: 'button' },
  night: { colour: '#eef0ff', style: 'button' },
  off: { colour: '#b3b7d6', style: 'button' },
}

/** How far a pressed button sinks. */
const lipOf = (height: number) => Math.round(height * 0.085) + 1

export class Button extends Pressable {
  private readonly height: Height
  private readonly kind: ButtonKind
  private readonly face: Picture
  private readonly content = new Node()
  private readonly label: Label | null = null
  private readonly icon: Picture | null = null
  /**
   * Kept apart from the label, which may show the seconds of a wait for a while.
   */
  private words: string

  constructor(props: ButtonProps) {
    super()
    // The usual text size follows the height: 35 for 84, 30 for 72 and 26 for 62.
    const {
      text,
      icon,
      kind = 'gold',
      height = 72,
      textSize = Math.round(Math.min(38, Math.max(26, height * 0.42))),
    } = props
    this.height = height
    this.kind = kind
    this.words = text ?? ''
    this.face = new Picture({ frame: `button-${kind}`, height, pin: { left: 0, right: 0 } })
    if (icon) this.icon = new Picture({ frame: icon, width: height * 0.6, height: height * 0.6 })
    // An empty text still gets a label, so that words can be set later. Without any text there is
    // no label, and setting one shows nothing.
    if (text !== undefined) {
      const look = looks[kind]
      this.label = new Label({ text, style: look.style, size: textSize, colour: look.colour })
    }
    new Node({ width: 200, ...props, height, children: [this.face, this.content] }).attach(this)
    // Half the tail centres the content in the space that is left: a tail of 36 moves it 18 to the
    // left, and a negative one moves it to the right.
    this.content.x = -(props.tail ?? 0) / 2
    this.content.add(this.icon)
    this.content.add(this.label)
    this.placeContent(false)
    if (props.press) this.onPress = props.press
    this.listen(props.caption ?? text ?? '')
  }

  get text() {
    return this.words
  }
  set text(text: string) {
    if (text === this.words) return
    this.words = text
    // This replaces a caption given in the props. An owner that wants another one must set it
    // after the text.
    this.caption = text
    this.refresh()
  }

  /** While the player has to wait, the button shows the seconds in place of its text. */
  protected override refresh() {
    super.refresh()
    const text = this.isWaiting ? String(this.wait) : this.words
    if (!this.label || text === this.label.text) return
    this.label.text = text
    this.placeContent(false)
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = `button-${this.kind}${pressed ? '-down' : ''}`
    this.placeContent(pressed)
  }

  protected override showInteractable(interactable: boolean) {
    const look = interactable ? this.kind : 'off'
    this.face.frame = `button-${look}`
    if (!this.label) return
    this.label.colour = looks[look].colour
    this.label.hasShadow = interactable
  }

  private placeContent(pressed: boolean) {
    const lip = lipOf(this.height)
    // With y upwards, the content rests a little above the middle and sinks by `lip - 2`. At a
    // height of 72 the lip is 7, so y goes from 3.5 to -1.5.
    this.content.y = lip / 2 - (pressed ? lip - 2 : 0)
    const gap = this.icon && this.label ? 8 : 0
    const [iconWidth, labelWidth] = [this.icon?.node.width ?? 0, this.label?.node.width ?? 0]
    // A node's x is its middle. With an icon of 40 and a text of 100, the row is 148 wide and
    // starts at -74: the icon is at -54, the text at 24.
    const left = -(iconWidth + gap + labelWidth) / 2
    if (this.icon) this.icon.node.x = left + iconWidth / 2
    if (this.label) this.label.node.x = left + iconWidth + gap + labelWidth / 2
  }
}

export const button = (props: ButtonProps) => new Button(props)
