/*
 * A label becomes a pressable control here: the label gives the default size, and both the pressed
 * and the disabled state are shown by its opacity.
 */
import { Node, type NodeProps } from '../node'
import { Label } from './label'
import { Pressable } from './pressable'
import type { TextStyleName } from './textStyles'

export interface TextButtonProps extends Omit<NodeProps, 'layout' | 'children'> {
  text: string
  style?: TextStyleName
  press?: () => void
}

/** A text that can be pressed, such as "Quên mật khẩu?". */
export class TextButton extends Pressable {
  private readonly label: Label

  constructor({ text, style = 'link', press, ...props }: TextButtonProps) {
    super()
    this.label = new Label({ text, style })
    const { width, height } = this.label.node
    // The props come after the measured size, so a caller's width or height replaces it.
    new Node({ width, height, ...props, children: [this.label] }).attach(this)
    if (press) this.onPress = press
    this.listen(text)
  }

  protected override showPressed(pressed: boolean) {
    // showInteractable writes the same opacity, so the later call of the two decides.
    this.label.node.opacity = pressed ? 170 : 255
  }

  protected override showInteractable(interactable: boolean) {
    this.label.node.opacity = interactable ? 255 : 110
  }
}

export const textButton = (props: TextButtonProps) => new TextButton(props)
