import { Drag } from '#engine/drag'
import type { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'

export interface FloatingWindowProps {
  /** A dark ground behind the window, shown while the player uses the window. */
  bgBlur?: Node
  /** How the window looks while the player uses something else. */
  idle?: { scale?: number; opacity?: number }
  /** The node that comes to the front together with the window. Without it, the window itself does. */
  raise?: Node
}

const stepBack = 0.2

/** Makes its node a window that the player can drag. It comes to the front when it is touched. */
export class FloatingWindow extends Drag {
  constructor(private readonly props: FloatingWindowProps = {}) {
    super()
    this.onStart = () => this.show(true)
  }

  hideBlur() {
    this.show(false)
  }

  private show(busy: boolean) {
    const { bgBlur, idle, raise = this.node } = this.props
    if (busy) raise.toFront()
    if (bgBlur) bgBlur.active = busy
    if (!idle) return
    const { scale = 1, opacity = 255 } = busy ? {} : idle
    stopTweens(this.node)
    tween(this.node).to({ scale, opacity }, stepBack)
  }
}
