import { type Container, EventBoundary, type EventMode, type Point } from 'pixi.js'

type Test = (part: Container, at: Point) => boolean

const isListening = (mode?: EventMode) => mode === 'static' || mode === 'dynamic'

/**
 * Finds what a finger touches. PixiJS stops at the first drawing under the finger: in a window that can be dragged, a glow
 * would then keep the touch from the button below it. Here a drawing only counts if nothing below it can be touched.
 */
export class Touches extends EventBoundary {
  /** Returns the touched part and all that contain it. The list is empty for a mere drawing, and null means nothing. */
  protected override hitTestRecursive(
    part: Container,
    mode: EventMode,
    at: Point,
    isHit: Test,
    isOutside: Test,
  ): Container[] {
    const nothing = null as unknown as Container[]
    const isHidden = !part.visible || !part.renderable || !part.measurable || part.eventMode === 'none'
    if (isHidden || isOutside(part, at)) return nothing
    let hasDrawing = false
    for (let i = part.interactiveChildren ? part.children.length - 1 : -1; i >= 0; i--) {
      const child = part.children[i]!
      const hit = this.hitTestRecursive(child, isListening(mode) ? mode : child.eventMode!, at, isHit, isOutside)
      if (hit?.length) return [...hit, part]
      hasDrawing ||= !!hit
    }
    if (!hasDrawing && !(isListening(mode) && isHit(part, at))) return nothing
    return part.isInteractive() ? [part] : []
  }
}
