import type { FrameName } from '../frames'
import { everywhere, Node, type NodeProps } from '../node'
import { colour } from './colours'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface ChoiceFieldProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  text?: string
  /** Read by screen readers and used by tests, because the shown text changes. */
  caption: string
  press?: () => void
}

const height = 70
const plateSize = { width: 64, height: 42 }
const textAt = { plain: 22, afterSign: 88 }
const caretSpace = 46

/** Looks like a text field, but the value is chosen: when it is pressed, its owner opens a menu. */
export class ChoiceField extends Pressable {
  private readonly face = new Picture({ frame: 'field', pin: everywhere })
  private readonly plate = new Picture({ ...plateSize, pin: { left: 12 }, active: false })
  private readonly label = new Label({ style: 'field', align: 'left' })
  private readonly caret = new Picture({
    frame: 'caret',
    width: 20,
    height: 16,
    tint: colour.mist,
    pin: { right: 20 },
  })

  constructor({ text = '', caption, press, ...props }: ChoiceFieldProps) {
    super()
    new Node({ width: 400, ...props, height, children: [this.face, this.plate, this.label, this.caret] }).attach(this)
    if (press) this.onPress = press
    this.listen(caption)
    this.text = text
  }

  get text() {
    return this.label.text
  }
  set text(text: string) {
    this.label.text = text
    this.place()
  }

  /** A picture before the text, such as the logo of a bank. */
  set sign(sign: FrameName | null) {
    this.plate.frame = sign
    this.plate.node.active = sign !== null
    this.place()
  }

  override onResize() {
    this.place()
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = pressed ? 'field-focus' : 'field'
  }

  protected override showInteractable(interactable: boolean) {
    this.node.opacity = interactable ? 255 : 150
  }

  private place() {
    const { width } = this.node
    const left = this.plate.node.active ? textAt.afterSign : textAt.plain
    this.label.maxWidth = width - left - caretSpace
    this.label.node.x = left + this.label.node.width / 2 - width / 2
  }
}

export const choiceField = (props: ChoiceFieldProps) => new ChoiceField(props)
