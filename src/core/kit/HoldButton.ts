import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { Picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

export interface HoldButtonProps extends Omit<NodeProps, 'layout'> {
  /** Its looks: at rest, pressed, and while it does not answer. */
  frames: { up: FrameName; down: FrameName; off: FrameName }
  caption: string
  /** A short press. */
  tap: () => void
  hold?: () => void
}

/** A press this long is a hold. */
const holding = 1

/** The button of a game that spins: a short press spins once, a long one lets it go on by itself. */
export class HoldButton extends Pressable {
  override sound = null
  private readonly face: Picture
  private holdStart = false
  private holdTime = 0
  private sendEventHold = false
  /** The finger's own press is dealt with by then. */
  private isReleased = false

  constructor(private readonly props: HoldButtonProps) {
    super()
    this.face = new Picture({ frame: props.frames.up })
    const { width, height } = this.face.node
    new Node({ width, height, ...props, children: [this.face, ...(props.children ?? [])] }).attach(this)
    this.listen(props.caption)
  }

  /** Of the accessibility layer, which knows no holding. */
  override press() {
    if (this.isReleased) return
    if (this.interactable && this.activeInTree) this.props.tap()
  }

  protected override update(seconds: number) {
    this.isReleased = false
    if (!this.holdStart || this.sendEventHold) return
    this.holdTime += seconds
    if (this.holdTime < holding) return
    this.sendEventHold = true
    this.props.hold?.()
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = pressed ? this.props.frames.down : this.look
    if (pressed) this.touchStart()
    else this.touchEnd()
  }

  protected override showInteractable() {
    this.face.frame = this.look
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

  /** A thumb that slid off in its haste has pressed all the same. */
  private touchEnd() {
    if (!this.holdStart) return
    this.holdStart = false
    this.isReleased = true
    if (!this.sendEventHold && this.interactable && this.activeInTree) this.props.tap()
  }
}
