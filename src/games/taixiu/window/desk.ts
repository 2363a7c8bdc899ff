import { cubicOut } from '#engine/ease'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'
import { idleScale, placeOf } from './places'

/** A table's window on the desk. */
export interface DeskWindow {
  readonly side: -1 | 1
  /** What the player moves about. */
  readonly floating: Node
  /** A place that the player has chosen stays. */
  isMoved: boolean
  showFront(isFront: boolean): void
  /** Too small to be played at. */
  showIdle(isIdle: boolean): void
  /** The hindmost dims what lies below all. */
  showShade(isShown: boolean): void
}

const moving = 0.25

/** The tables that stand open, the front one last. */
class Desk {
  private windows: readonly DeskWindow[] = []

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

  private arrange() {
    for (const [i, window] of this.windows.entries()) {
      const isFront = i === this.windows.length - 1
      window.showShade(i === 0)
      window.showFront(isFront)
      const { x, y, scale } = placeOf(stage, this.windows.length, window.side, isFront)
      window.showIdle(scale === idleScale)
      stopTweens(window.floating)
      tween(window.floating).to(window.isMoved ? { scale } : { x, y, scale }, moving, cubicOut)
    }
  }
}

export const desk = new Desk()
