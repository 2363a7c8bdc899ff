import { Node, type NodeProps } from '#engine/node'
import { Picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

export interface HoldToSpinProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** Followed by "-down" while pressed. Whichever does not answer looks the same. */
  frame: 'slot-spin' | 'slot-stop'
  caption: string
  /** A short press. */
  tap: () => void
  hold?: () => void
}

/** A press this long is a hold. */
const holding = 1

/** The spin button: a short press spins once, a long one lets the reels run. */
export class HoldToSpin extends Pressable {
  override sound = null
  private readonly face: Picture
  private holdStart = false
  private holdTime = 0
  private sendEventHold = false
  /** The finger's own press is dealt with by then. */
  private isReleased = false

  constructor(private readonly props: HoldToSpinProps) {
    super()
    this.face = new Picture({ frame: props.frame })
    const { width, height } = this.face.node
    new Node({ width, height, ...props, children: [this.face] }).attach(this)
    this.listen(props.caption)
  }

  /** Of the accessibility layer, which knows no holding. */
  override press() {
    if (this.isReleased) return
    if (this.interactable && this.live) this.props.tap()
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
    this.face.frame = pressed ? `${this.props.frame}-down` : this.look
    if (pressed) this.touchStart()
    else this.touchEnd()
  }

  protected override showInteractable() {
    this.face.frame = this.look
  }

  private get look() {
    return this.interactable ? this.props.frame : 'slot-spin-off'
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
    if (!this.sendEventHold && this.interactable && this.live) this.props.tap()
  }
}
