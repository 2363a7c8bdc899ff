import { PullAway } from '#core/kit/PullAway'
import { Component } from '#engine/component'
import { quadIn } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'

/** Seconds that the player has to uncover the result by hand. */
const patience = 5
const shape = 102 / 148

/** A bowl that covers the result until the player pulls it away. After some seconds it disappears by itself. */
export class PeekBowl extends Component {
  private readonly bowl: Node
  private readonly pull: PullAway
  private onSeen = () => {}

  constructor({ width, ...place }: { width: number; x?: number; y?: number }) {
    super()
    this.bowl = picture('bowl', { width, height: width * shape, active: false }).node
    this.pull = this.bowl.attach(new PullAway(() => this.uncover()))
    new Node({ ...place, children: [this.bowl] }).attach(this)
  }

  /** `onSeen` is called once, when the result is visible. */
  cover(onSeen: () => void) {
    this.onSeen = onSeen
    stopTweens(this.bowl)
    this.bowl.opacity = 255
    this.pull.cover()
    this.after(patience, () => {
      tween(this.bowl)
        .to({ opacity: 0 }, 0.2, quadIn)
        .call(() => this.uncover())
    })
  }

  /** Removes the bowl without calling `onSeen`, because another round has begun. */
  clear() {
    this.cancelTimers()
    stopTweens(this.bowl)
    this.bowl.active = false
    this.onSeen = () => {}
  }

  /** Removes the bowl and calls `onSeen`. Without a bowl nothing happens. */
  uncover() {
    const { onSeen } = this
    this.clear()
    onSeen()
  }
}
