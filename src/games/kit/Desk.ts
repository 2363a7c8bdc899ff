import { cubicOut } from '#engine/ease'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'

export interface DeskPlace {
  x: number
  y: number
  scale: number
}

/** A window that floats over the lobby. */
export interface DeskWindow<Place extends DeskPlace = DeskPlace> {
  /** What the player moves about. */
  readonly floating: Node
  /** A place that the player has chosen stays. */
  isMoved: boolean
  /** The front one hears the keys, and the hindmost dims what lies below all. */
  settle(place: Place, isFront: boolean, isHindmost: boolean): void
}

/** Where a window stands that has not been moved. `windows` are all that are open, the front one last. */
export type PlaceOf<Window, Place> = (window: Window, windows: readonly Window[]) => Place

const moving = 0.25

/** The windows of a family that stand open together. */
export class Desk<Place extends DeskPlace, Window extends DeskWindow<Place>> {
  private windows: readonly Window[] = []
  private screen = { width: 0, height: 0 }

  constructor(private readonly placeOf: PlaceOf<Window, Place>) {}

  add(window: Window) {
    this.bringToFront(window)
    const arrange = () => this.arrange()
    stage.resized.add(arrange)
    return () => {
      stage.resized.delete(arrange)
      this.windows = this.windows.filter(one => one !== window)
      this.arrange()
    }
  }

  bringToFront(window: Window) {
    if (this.windows.at(-1) === window) return
    this.windows = [...this.windows.filter(one => one !== window), window]
    this.arrange()
  }

  /** One that is open besides this one. */
  other(window: Window) {
    return this.windows.find(one => one !== window)
  }

  arrange() {
    const { width, height } = stage
    // A place that was chosen on another screen may be out of reach on this one.
    if (width !== this.screen.width || height !== this.screen.height)
      for (const window of this.windows) window.isMoved = false
    this.screen = { width, height }
    for (const [i, window] of this.windows.entries()) {
      const place = this.placeOf(window, this.windows)
      window.settle(place, i === this.windows.length - 1, i === 0)
      const { x, y, scale } = place
      stopTweens(window.floating)
      tween(window.floating).to(window.isMoved ? { scale } : { x, y, scale }, moving, cubicOut)
    }
  }
}
