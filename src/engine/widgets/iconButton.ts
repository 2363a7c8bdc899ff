import type { FrameName } from '../frames'
import { Node, type NodeProps } from '../node'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface IconButtonProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** The drawing below the icon; left out, the icon stands alone. */
  face?: FrameName
  icon?: FrameName
  iconSize?: number
  caption: string
  press?: () => void
}

const shrink = 0.94

/** A button without a text. It shrinks a little under the finger. */
export class IconButton extends Pressable {
  private readonly icon: Picture | null

  constructor(props: IconButtonProps) {
    super()
    const { face, icon, width = 72, height = width, iconSize = width * 0.64 } = props
    this.icon = icon ? new Picture({ frame: icon, width: iconSize, height: iconSize }) : null
    const children = [face && new Picture({ frame: face, width, height }), this.icon]
    new Node({ ...props, width, height, children: children.filter(child => !!child) }).attach(this)
    if (props.press) this.onPress = props.press
    this.listen(props.caption)
  }

  set frame(icon: FrameName) {
    if (this.icon) this.icon.frame = icon
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? shrink : 1
  }

  protected override showInteractable(interactable: boolean) {
    this.node.opacity = interactable ? 255 : 110
  }
}

export const iconButton = (props: IconButtonProps) => new IconButton(props)

/** One per popup, at its upper right. */
export function closeButton(props: Partial<IconButtonProps> = {}) {
  const button = new IconButton({ face: 'round-close', width: 72, caption: 'Đóng', ...props })
  button.sound = 'back'
  return button
}
