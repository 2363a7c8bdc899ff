/*
 * Lays two buttons of the same size and text over each other and keeps one of them active. A press
 * only calls `onPress`; the look changes when the owner sets `isOn`.
 */
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { type Button, type ButtonKind, type ButtonProps, button } from '#engine/widgets/button'

export interface ModeButtonProps
  extends Omit<NodeProps, 'layout' | 'children' | 'height'>,
    Pick<ButtonProps, 'height' | 'textSize'> {
  text: string
}

/** Switches a mode of the game on and off, such as automatic spins. It is green while it is on. */
export class ModeButton extends Component {
  onPress: () => void = () => {}
  private readonly off: Button
  private readonly on: Button

  constructor({ text, width = 140, height = 72, textSize = 26, ...props }: ModeButtonProps) {
    super()
    // `onPress` is read at each press, so a handler assigned after construction works for both
    // buttons.
    const look = (kind: ButtonKind, active: boolean) =>
      button({ kind, width, height, textSize, text, active, press: () => this.onPress() })
    this.off = look('night', true)
    this.on = look('jade', false)
    new Node({ ...props, width, height, children: [this.off, this.on] }).attach(this)
  }

  set isOn(isOn: boolean) {
    this.on.node.active = isOn
    this.off.node.active = !isOn
  }

  /**
   * Both buttons get the value, so the hidden one is already right when `isOn` brings it up.
   */
  set interactable(interactable: boolean) {
    this.on.interactable = this.off.interactable = interactable
  }
}
