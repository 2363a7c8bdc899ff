import { Component } from '../component'
import { isMeant, notePress } from '../meant'
import type { Node } from '../node'
import type { EffectName } from '../sound/audio'
import { stage } from '../stage'
import { isDragged, onTouch } from '../touch'
import { TouchTarget } from './touchTarget'

/** If the finger moved farther than this, it was not a press. */
const slack = 24

/** Plays the sound of a press. It is set when the sounds are loaded. */
export const pressFeedback = { play: (_sound: EffectName) => {} }

/** Everything that can be pressed: with a finger, a mouse, or the keyboard and screen readers. */
export class Pressable extends Component {
  onPress: () => void = () => {}
  /** Null when the press has another sound. */
  sound: EffectName | null = 'tap'
  /** Shows how the button looks while it is pressed, or the usual look. */
  protected showPressed(_pressed: boolean): void {}
  protected showInteractable(_interactable: boolean): void {}

  /** True while it is held down. */
  protected isDown = false
  private enabledByOwner = true
  private secondsToWait = 0
  private shownInteractable = true
  private travelled = 0
  private appearedAt = -Infinity
  /** Where the finger touched it, measured from its own middle. */
  private touchedAt = { x: 0, y: 0 }

  get interactable() {
    return this.enabledByOwner && this.secondsToWait === 0
  }
  set interactable(interactable: boolean) {
    this.enabledByOwner = interactable
    this.refresh()
  }

  /** Seconds until it can be pressed again. They do not change what its owner has set. */
  get wait() {
    return this.secondsToWait
  }
  set wait(seconds: number) {
    if (seconds === this.secondsToWait) return
    this.secondsToWait = seconds
    this.refresh()
  }

  /** False for a button that its owner has switched off anyway. */
  protected get isWaiting() {
    return this.enabledByOwner && this.secondsToWait > 0
  }

  protected refresh() {
    const { interactable } = this
    if (interactable === this.shownInteractable) return
    this.shownInteractable = interactable
    this.node.view.accessible = interactable
    this.node.view.cursor = interactable ? 'pointer' : 'default'
    this.showInteractable(interactable)
  }

  set caption(caption: string) {
    const { view } = this.node
    view.accessibleTitle = caption
    // PixiJS reads the title only once, so it is changed here.
    if (view._accessibleDiv) view._accessibleDiv.title = caption
  }

  press() {
    if (!this.interactable || !this.activeInTree) return
    if (this.sound) pressFeedback.play(this.sound)
    this.onPress()
  }

  /** False when something else has appeared above the button while the finger rested on it. Then it is no press. */
  protected get isStillOnTop() {
    return isOnTop(this.node, this.touchedAt)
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
        start: (x, y) => {
          this.travelled = 0
          this.touchedAt = this.node.fromWorld((this.node.parent ?? this.node).toWorld({ x, y }))
          this.setDown(isMeant(this.node.toWorld(this.touchedAt), this.appearedAt) && this.interactable)
        },
        move: (dx, dy) => {
          this.travelled += Math.hypot(dx, dy)
          if (this.travelled > slack || isDragged(this.node)) this.setDown(false)
        },
        end: () => {
          const pressed = this.isDown && !isDragged(this.node) && this.isStillOnTop
          this.setDown(false)
          if (!pressed) return
          notePress(this.node.toWorld(this.touchedAt))
          this.press()
        },
        cancel: () => this.loseTouch(),
      }),
    )
    // The keyboard and screen readers send only a click, without a touch before it.
    view.on('click', event => {
      if (!event.nativeEvent && !isCovered(this.node)) this.press()
    })
  }

  protected override onEnable() {
    this.appearedAt = performance.now()
  }

  /** The button can come back for something else while the finger still rests there, such as the next turn of a game. */
  protected override onDisable() {
    this.setDown(false)
  }

  /** The phone has taken the touch away, for its own gesture or message. That is never a press. */
  protected loseTouch() {
    this.setDown(false)
  }

  private setDown(down: boolean) {
    if (down === this.isDown) return
    this.isDown = down
    this.showPressed(down)
  }
}

/** True if a touch of this point, measured from the node's middle, would reach the node. */
function isOnTop(node: Node, point: { x: number; y: number }) {
  const { x, y } = node.toWorld(point)
  for (let hit = stage.hit(x, -y); hit; hit = hit.parent) if (hit === node.view) return true
  return false
}

/** True while something else covers the middle of the node. */
export function isCovered(node: Node) {
  const { x, y, width, height } = node.box
  return !isOnTop(node, { x: x + width / 2, y: -(y + height / 2) })
}
