import { Node } from '../node'
import { colour } from './colours'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface OptionRowProps {
  text: string
  /** The choice made so far. */
  chosen: boolean
  width: number
  height: number
  press: () => void
}

/** A line of an open menu. The one chosen is gold and ticked. */
export class OptionRow extends Pressable {
  private readonly light: Picture
  private readonly chosen: boolean

  constructor({ text, chosen, width, height, press }: OptionRowProps) {
    super()
    this.chosen = chosen
    this.light = new Picture({ frame: 'row-own', pin: { left: 0, right: 0, top: 0, bottom: 0 }, active: chosen })
    const name = new Label({
      text,
      style: 'strong',
      size: 24,
      colour: chosen ? colour.gold300 : colour.ivory,
      align: 'left',
      maxWidth: width - 62,
      pin: { left: 16 },
    })
    const tick = new Picture({ frame: 'sign-tick', width: 24, height: 24, tint: colour.gold300, pin: { right: 14 } })
    new Node({ width, height, children: [this.light, name, chosen && tick] }).attach(this)
    this.onPress = press
    this.listen(text)
  }

  protected override showPressed(pressed: boolean) {
    this.light.node.active = pressed || this.chosen
  }
}
