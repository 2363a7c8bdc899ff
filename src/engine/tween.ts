import { type Ease, linear } from './ease'
import { isolate } from './isolate'
import type { Node } from './node'

/**
 * The properties that a tween can change. Others, such as the size of a text, would need a new drawing in every frame.
 */
export interface Movable {
  x: number
  y: number
  scale: number
  scaleX: number
  scaleY: number
  angle: number
  opacity: number
}

type Change = Partial<Movable>

interface Step {
  seconds: number
  begin?: () => void
  apply?: (share: number) => void
}

const running = new Set<Tween>()

/**
 * Movements of a node that follow one another. They stand still while the node is hidden, and end when it is destroyed.
 */
export class Tween {
  private readonly steps: Step[] = []
  private index = 0
  private passed = 0
  private begun = false

  constructor(readonly node: Node) {
    running.add(this)
  }

  /** Moves to these values. */
  to(target: Change, seconds: number, ease: Ease = linear) {
    return this.move(seconds, ease, key => target[key]!, target)
  }

  /** Moves by these amounts. */
  by(amount: Change, seconds: number, ease: Ease = linear) {
    return this.move(seconds, ease, (key, from) => from + amount[key]!, amount)
  }

  wait(seconds: number) {
    this.steps.push({ seconds })
    return this
  }

  call(run: () => void) {
    this.steps.push({ seconds: 0, begin: run })
    return this
  }

  /**
   * For movements that do not change the node's own properties. `apply` is called in each frame with the progress from
   * 0 to 1.
   */
  run(seconds: number, apply: (share: number) => void, ease: Ease = linear) {
    this.steps.push({ seconds, apply: share => apply(ease(share)) })
    return this
  }

  /** Repeats all steps until it is stopped. */
  forever() {
    this.steps.push({
      seconds: 0,
      begin: () => {
        this.index = -1
      },
    })
    return this
  }

  get running() {
    return running.has(this)
  }

  stop() {
    running.delete(this)
  }

  step(seconds: number) {
    if (!this.node.alive) return this.stop()
    let left = seconds
    let leftAtRound = seconds
    while (this.isMoving) {
      const step = this.steps[this.index]
      if (!step) return this.stop()
      if (!this.begun) {
        this.begun = true
        isolate(() => step.begin?.())
        if (!this.isMoving) return
      }
      this.passed += left
      const done = this.passed >= step.seconds - 1e-9
      isolate(() => step.apply?.(done ? 1 : this.passed / step.seconds))
      if (!done) return
      left = Math.max(this.passed - step.seconds, 0)
      this.passed = 0
      this.begun = false
      this.index++
      if (this.index > 0) continue
      // All steps together took no time: without this check the loop would never end.
      if (left === leftAtRound) return
      leftAtRound = left
    }
  }

  /** False when it was stopped or its node is hidden or destroyed. */
  private get isMoving() {
    return this.running && this.node.activeInTree
  }

  private move(seconds: number, ease: Ease, end: (key: keyof Movable, from: number) => number, change: Change) {
    const keys = Object.keys(change) as (keyof Movable)[]
    let from: number[] = []
    let to: number[] = []
    this.steps.push({
      seconds,
      begin: () => {
        from = keys.map(key => this.node[key])
        to = keys.map((key, i) => end(key, from[i]!))
      },
      apply: share => {
        const t = ease(share)
        keys.forEach((key, i) => {
          this.node[key] = share === 1 ? to[i]! : from[i]! + (to[i]! - from[i]!) * t
        })
      },
    })
    return this
  }
}

export const tween = (node: Node) => new Tween(node)

export function stopTweens(node: Node) {
  for (const one of running) if (one.node === node) one.stop()
}

export const isTweening = (node: Node) => [...running].some(one => one.node === node)

export function stepTweens(seconds: number) {
  for (const one of [...running]) one.step(seconds)
}
