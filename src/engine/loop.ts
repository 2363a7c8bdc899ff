import { isolate } from './isolate'
import { flushLayouts } from './layout/layout'
import { stepTimers } from './timers'
import { stepTweens } from './tween'

/** Something that the loop calls in every frame. */
export interface Stepped {
  $step(seconds: number): void
}

/**
 * Longest time between two frames, in seconds. After a pause (hidden tab, slow load) movements continue instead of
 * jumping.
 */
const longestStep = 0.25

class Loop {
  private readonly stepped = new Set<Stepped>()
  private lastFrame = 0

  /** True while the browser draws no frames. Then movements jump to their end at once. */
  paused = false
  /** Called when everything has moved, just before the picture is drawn. */
  readonly beforePicture = new Set<() => void>()

  add(item: Stepped) {
    this.stepped.add(item)
  }

  remove(item: Stepped) {
    this.stepped.delete(item)
  }

  /** Called by the browser for each frame. */
  frame(now: number) {
    const seconds = Math.min((now - this.lastFrame) / 1000, longestStep)
    this.lastFrame = now
    this.step(Math.max(seconds, 0))
  }

  /** Moves everything forward by this time. Tests call it instead of waiting. */
  step(seconds: number) {
    stepTimers(seconds)
    for (const item of [...this.stepped]) isolate(() => item.$step(seconds))
    stepTweens(seconds)
    flushLayouts()
    for (const run of this.beforePicture) run()
  }
}

export const loop = new Loop()
