import { Drag } from '#engine/drag'
import type { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'

export interface FloatingWindowProps {
  /** Lies behind the window while the player is busy with it. */
  bgBlur?: Node
  /** How the window steps back while the player is busy with something else. */
  idle?: { scale?: number; opacity?: number }
  /** Comes to the front with the window; left out, the window itself. */
  raise?: Node
}

const stepBack = 0.2

/** Makes its node a window that the player moves about, and that comes to the front when touched. */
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
