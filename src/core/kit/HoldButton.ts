import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { Picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

export interface HoldButtonProps extends Omit<NodeProps, 'layout'> {
  /** Its pictures: usual, pressed, and disabled. */
  frames: { up: FrameName; down: FrameName; off: FrameName }
  caption: string
  /** Called after a short press. */
  tap: () => void
  /** Called while the button is held. Without it a long press counts as a short one. */
  hold?: () => void
}

/** Seconds. A longer press is a hold. */
const holding = 1

/** The spin button: a short press spins once, a long press starts automatic spins. */
export class HoldButton extends Pressable {
  override sound = null
  private readonly face: Picture
  private holdStart = false
  private holdTime = 0
  private sendEventHold = false
  /** True in the frame in which the finger was lifted. `touchEnd` has called `tap` by then. */
  private isReleased = false

  constructor(private readonly props: HoldButtonProps) {
    super()
    this.face = new Picture({ frame: props.frames.up })
    const { width, height } = this.face.node
    new Node({ width, height, ...props, children: [this.face, ...(props.children ?? [])] }).attach(this)
    this.listen(props.caption)
  }

  /** Called for a click of the keyboard or a screen reader. These cannot hold the button. */
  override press() {
    if (this.isReleased) return
    if (this.interactable && this.activeInTree) this.props.tap()
  }

  protected override update(seconds: number) {
    this.isReleased = false
    const { hold } = this.props
    if (!hold || !this.holdStart || this.sendEventHold) return
    this.holdTime += seconds
    if (this.holdTime < holding) return
    this.sendEventHold = true
    if (this.isStillOnTop) hold()
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = pressed ? this.props.frames.down : this.look
    if (pressed) this.touchStart()
    else this.touchEnd()
  }

  protected override showInteractable() {
    this.face.frame = this.look
  }

  protected override loseTouch() {
    this.holdStart = false
    super.loseTouch()
  }

  private get look() {
    const { up, off } = this.props.frames
    return this.interactable ? up : off
  }

  private touchStart() {
    this.holdStart = true
    this.holdTime = 0
    this.sendEventHold = false
  }

  /** If the finger has slid off the button, the press still counts. */
  private touchEnd() {
    if (!this.holdStart) return
    this.holdStart = false
    this.isReleased = true
    if (!this.sendEventHold && this.interactable && this.activeInTree && this.isStillOnTop) this.props.tap()
  }
}
