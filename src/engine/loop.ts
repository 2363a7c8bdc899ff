import { isolate } from './isolate'
import { flushLayouts } from './layout/layout'
import { stepTimers } from './timers'
import { stepTweens } from './tween'

/** A thing that moves with the frames: a component's start and update. */
export interface Stepped {
  $step(seconds: number): void
}

/** After a pause (hidden tab, slow load) movement goes on where it stood instead of jumping. */
const longestStep = 0.25

class Loop {
  private readonly stepped = new Set<Stepped>()
  private lastFrame = 0

  /** True while the browser draws no frames: whoever animates then takes the end state at once. */
  paused = false
  /** Runs when everything has moved, right before the picture is drawn. */
  readonly beforePicture = new Set<() => void>()

  add(item: Stepped) {
    this.stepped.add(item)
  }

  remove(item: Stepped) {
    this.stepped.delete(item)
  }

  /** One frame by the browser's clock. */
  frame(now: number) {
    const seconds = Math.min((now - this.lastFrame) / 1000, longestStep)
    this.lastFrame = now
    this.step(Math.max(seconds, 0))
  }

  /** Moves time on. Tests call it instead of waiting. */
  step(seconds: number) {
    stepTimers(seconds)
    for (const item of [...this.stepped]) isolate(() => item.$step(seconds))
    stepTweens(seconds)
    flushLayouts()
    for (const run of this.beforePicture) run()
  }
}

export const loop = new Loop()
