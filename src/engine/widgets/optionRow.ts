/*
 * Builds a pressable row from a highlight, an optional sign, a name and, for the chosen entry, a
 * tick. Only the highlight changes later, when the row is pressed.
 */
import type { FrameName } from '../frames'
import { everywhere, Node } from '../node'
import { colour } from './colours'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface OptionRowProps {
  text: string
  icon?: FrameName
  /** True for the present choice. */
  chosen: boolean
  width: number
  height: number
  press: () => void
}

/** One entry of an open menu. The chosen one is gold and has a tick. */
export class OptionRow extends Pressable {
  private readonly light: Picture
  private readonly chosen: boolean

  constructor({ text, icon, chosen, width, height, press }: OptionRowProps) {
    super()
    this.chosen = chosen
    this.light = new Picture({ frame: 'row-own', pin: everywhere, active: chosen })
    const sign = icon && new Picture({ frame: icon, width: 45, height: 30, pin: { left: 12 } })
    // The sign ends at 12 + 45 = 57, so the name starts clear of it.
    const left = icon ? 68 : 16
    // The name leaves 46 free on the right, as the tick takes 14 + 24 = 38. A row 300 wide with an
    // icon gives it 300 - 68 - 46 = 186.
    const name = new Label({
      text,
      style: 'strong',
      size: 24,
      colour: chosen ? colour.gold300 : colour.ivory,
      align: 'left',
      maxWidth: width - left - 46,
      pin: { left },
    })
    const tick = new Picture({ frame: 'sign-tick', width: 24, height: 24, tint: colour.gold300, pin: { right: 14 } })
    new Node({ width, height, children: [this.light, sign || null, name, chosen && tick] }).attach(this)
    this.onPress = press
    this.listen(text)
  }

  protected override showPressed(pressed: boolean) {
    // Lifting the finger must not put out the light of the chosen row.
    this.light.node.active = pressed || this.chosen
  }
}
