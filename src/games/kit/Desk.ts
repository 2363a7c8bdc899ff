import { cubicOut } from '#engine/ease'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'

export interface DeskPlace {
  x: number
  y: number
  scale: number
}

export interface DeskWindow<Place extends DeskPlace = DeskPlace> {
  /** The part that the player can drag. */
  readonly floating: Node
  /** True when the player has moved the window. Then it stays at that place. */
  isMoved: boolean
  /**
   * Called when the windows are arranged. Only the front window gets the keys, and only the hindmost makes the lobby
   * behind it darker.
   */
  settle(place: Place, isFront: boolean, isHindmost: boolean): void
}

/** Returns the place of a window that the player has not moved. `windows` are all open ones; the last is in front. */
export type PlaceOf<Window, Place> = (window: Window, windows: readonly Window[]) => Place

const moving = 0.25

/** Arranges the open windows of one family of games, like papers on a desk. */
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

  /** Another open window, if there is one. */
  other(window: Window) {
    return this.windows.find(one => one !== window)
  }

  arrange() {
    const { width, height } = stage
    // When the window of the browser has changed, a place chosen by the player may no longer be visible.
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
