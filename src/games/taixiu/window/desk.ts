import { cubicOut } from '#engine/ease'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'
import { area } from './places'

export interface Place {
  x: number
  y: number
  scale: number
}

/** The table itself, without what stands around it. */
const tableWidth = 1230
const idleScale = 0.36
const room = 8

/**
 * One table has the screen. Of two, the one that the player is busy with is large and the other small beside it, unless
 * the screen is high enough for both. `side` is -1 for the left table and 1 for the right one.
 */
export function placeOf(
  screen: { width: number; height: number },
  count: number,
  side: -1 | 1,
  isFront: boolean,
): Place {
  if (count < 2) return { x: 0, y: 0, scale: 1 }
  if (screen.height >= 2 * area.height) return { x: 0, y: (-side * screen.height) / 4, scale: 1 }
  const idleWidth = tableWidth * idleScale
  const frontWidth = Math.min(screen.width - idleWidth - room, area.width)
  return isFront
    ? { x: (side * (screen.width - frontWidth)) / 2, y: 0, scale: frontWidth / area.width }
    : { x: (side * (screen.width - idleWidth)) / 2, y: 0, scale: idleScale }
}

/** A table's window on the desk. */
export interface DeskWindow {
  readonly side: -1 | 1
  /** What the player moves about. */
  readonly floating: Node
  /** A place that the player has chosen stays. */
  isMoved: boolean
  showFront(isFront: boolean): void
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
      stopTweens(window.floating)
      tween(window.floating).to(window.isMoved ? { scale } : { x, y, scale }, moving, cubicOut)
    }
  }
}

export const desk = new Desk()
