/*
 * Builds a pressable menu entry of fixed height from a background, an icon, a text and an arrow,
 * and swaps the background's frame while it is pressed.
 */
import type { FrameName } from '../frames'
import { Node, type NodeProps } from '../node'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface MenuRowProps extends Omit<NodeProps, 'layout' | 'children'> {
  text: string
  icon: FrameName
  press?: () => void
}

const height = 62

/** One entry of a menu: an icon, a text, and an arrow. */
export class MenuRow extends Pressable {
  /**
   * Kept as a field because `showPressed` changes its frame later.
   */
  private readonly light = new Picture({ frame: 'row-light', pin: { left: 0, right: 0, top: 2, bottom: 2 } })

  constructor({ text, icon, press, ...props }: MenuRowProps) {
    super()
    const sign = new Picture({ frame: icon, width: 40, height: 40, pin: { left: 14 } })
    // The icon ends at 14 + 40 = 54, which leaves a gap of 16 before the text.
    const name = new Label({ text, style: 'body', pin: { left: 70 } })
    const chevron = new Picture({ frame: 'sign-right', width: 22, height: 22, opacity: 130, pin: { right: 16 } })
    // `height` comes after `props`, so a caller can change the width but not the height.
    new Node({ width: 400, ...props, height, children: [this.light, sign, name, chevron] }).attach(this)
    if (press) this.onPress = press
    this.listen(text)
  }

  protected override showPressed(pressed: boolean) {
    this.light.frame = pressed ? 'row-own' : 'row-light'
  }
}

export const menuRow = (props: MenuRowProps) => new MenuRow(props)
