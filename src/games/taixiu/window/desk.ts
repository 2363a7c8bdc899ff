import { cubicOut } from '#engine/ease'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'
import { type Place, placeOf } from './places'

/** A table's window on the desk. */
export interface DeskWindow {
  readonly side: -1 | 1
  /** What the player moves about. */
  readonly floating: Node
  /** A place that the player has chosen stays. */
  isMoved: boolean
  /** The front one hears the keys, and the hindmost dims what lies below all. */
  settle(place: Place, isFront: boolean, isHindmost: boolean): void
  toFront(): void
}

const moving = 0.25

/** The tables that stand open, the front one last. */
class Desk {
  private windows: readonly DeskWindow[] = []
  private screen = { width: 0, height: 0 }

  add(window: DeskWindow) {
    this.bringToFront(window)
    const arrange = () => this.arrange()
    stage.resized.add(arrange)
    return () => {
      stage.resized.delete(arrange)
      this.windows = this.windows.filter(one => one !== window)
      this.arrange()
    }
  }

  bringToFront(window: DeskWindow) {
    if (this.windows.at(-1) === window) return
    this.windows = [...this.windows.filter(one => one !== window), window]
    this.arrange()
  }

  /** The table that is open besides this one. */
  other(window: DeskWindow) {
    return this.windows.find(one => one !== window)
  }

  private arrange() {
    const { width, height } = stage
    // A place that was chosen on another screen may be out of reach on this one.
    if (width !== this.screen.width || height !== this.screen.height)
      for (const window of this.windows) window.isMoved = false
    this.screen = { width, height }
    const count = this.windows.length
    for (const [i, window] of this.windows.entries()) {
      const isFront = i === count - 1
      const place = placeOf(stage, count, window.side, isFront)
      window.settle(place, isFront, i === 0)
      const { x, y, scale } = place
      stopTweens(window.floating)
      tween(window.floating).to(window.isMoved ? { scale } : { x, y, scale }, moving, cubicOut)
    }
  }
}

export const desk = new Desk()
