import { PullAway } from '#core/kit/PullAway'
import { Component } from '#engine/component'
import { quadIn } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'

/** Seconds that the player has to uncover the result by hand. */
const patience = 5
const shape = 102 / 148

/** Lies over a result until the player pulls it away. After a while it goes by itself. */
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

  /** `onSeen` hears once that the result lies open. */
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

  /** Another round has begun. */
  clear() {
    this.cancelTimers()
    stopTweens(this.bowl)
    this.bowl.active = false
    this.onSeen = () => {}
  }

  /** Nothing is hidden any more; without a cover this does nothing. */
  uncover() {
    const { onSeen } = this
    this.clear()
    onSeen()
  }
}
