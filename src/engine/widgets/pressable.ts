import { Component } from '../component'
import type { Node } from '../node'
import type { EffectName } from '../sound/audio'
import { stage } from '../stage'
import { isDragged, onTouch } from '../touch'
import { TouchTarget } from './touchTarget'

/** A finger that went this far wanted to drag. */
const slack = 24

/** Makes presses heard; set once the sounds are there. */
export const pressFeedback = { play: (_sound: EffectName) => {} }

/** The behaviour of everything that can be pressed: by finger, mouse, and the accessibility layer. */
export class Pressable extends Component {
  onPress: () => void = () => {}
  /** None where the press has another sound of its own. */
  sound: EffectName | null = 'tap'
  /** Shows the pressed look or takes it back. */
  protected showPressed(_pressed: boolean): void {}
  protected showInteractable(_interactable: boolean): void {}

  private enabledByOwner = true
  private travelled = 0
  private isDown = false

  get interactable() {
    return this.enabledByOwner
  }
  set interactable(interactable: boolean) {
    if (interactable === this.enabledByOwner) return
    this.enabledByOwner = interactable
    this.node.view.accessible = interactable
    this.node.view.cursor = interactable ? 'pointer' : 'default'
    this.showInteractable(interactable)
  }

  set caption(caption: string) {
    const { view } = this.node
    view.accessibleTitle = caption
    // PixiJS reads the title only once.
    if (view._accessibleDiv) view._accessibleDiv.title = caption
  }

  press() {
    if (!this.interactable || !this.activeInTree) return
    if (this.sound) pressFeedback.play(this.sound)
    this.onPress()
  }

  protected listen(caption: string) {
    const { view } = this.node
    view.hitArea = new TouchTarget(this.node)
    view.cursor = 'pointer'
    view.accessible = true
    view.accessibleType = 'button'
    this.caption = caption
    this.addCleanup(
      onTouch(this.node, {
        start: () => {
          this.travelled = 0
          this.setDown(this.interactable)
        },
        move: (dx, dy) => {
          this.travelled += Math.hypot(dx, dy)
          if (this.travelled > slack || isDragged(this.node)) this.setDown(false)
        },
        end: () => {
          const pressed = this.isDown && !isDragged(this.node)
          this.setDown(false)
          if (pressed) this.press()
        },
        cancel: () => this.setDown(false),
      }),
    )
    // The accessibility layer sends a bare click without a finger's touch before it.
    view.on('click', event => {
      if (!event.nativeEvent && !isCovered(this.node)) this.press()
    })
  }

  private setDown(down: boolean) {
    if (down === this.isDown) return
    this.isDown = down
    this.showPressed(down)
  }
}

/** True while something else lies over the middle of the node. */
export function isCovered(node: Node) {
  const { box } = node
  const middle = node.toWorld({ x: box.x + box.width / 2, y: -(box.y + box.height / 2) })
  for (let hit = stage.hit(middle.x, -middle.y); hit; hit = hit.parent) if (hit === node.view) return false
  return true
}
