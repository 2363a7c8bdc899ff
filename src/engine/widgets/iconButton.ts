import type { FrameName } from '../frames'
import { Node, type NodeProps } from '../node'
import { colour } from './colours'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface IconButtonProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** The picture below the icon. Without it only the icon is shown. */
  face?: FrameName
  icon?: FrameName
  iconSize?: number
  caption: string
  press?: () => void
}

const shrink = 0.94

/** A line across the icon means "switched off". A pale icon would look like a disabled button. */
const offSign = (size: number) => {
  const bar = (width: number, height: number, tint: string) => new Picture({ frame: 'white', width, height, tint })
  return new Node({ angle: 45, children: [bar(size, 10, colour.indigo800), bar(size - 3, 5, colour.red300)] })
}

/** A button without text. It becomes a little smaller while it is pressed. */
export class IconButton extends Pressable {
  private readonly icon: Picture | null
  private off: Node | null = null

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

  /** For a button that switches something on and off. */
  set isOff(isOff: boolean) {
    this.off ??= offSign((this.icon?.node.width ?? this.node.width) * 1.1)
    if (!this.off.parent) this.node.add(this.off)
    this.off.active = isOff
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? shrink : 1
  }

  protected override showInteractable(interactable: boolean) {
    this.node.opacity = interactable ? 255 : 110
  }
}

export const iconButton = (props: IconButtonProps) => new IconButton(props)

/** The close button at the upper right of each popup. */
export function closeButton(props: Partial<IconButtonProps> = {}) {
  const button = new IconButton({ face: 'round-close', width: 72, caption: 'Đóng', ...props })
  button.sound = 'back'
  return button
}
