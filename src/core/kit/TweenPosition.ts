import { Component } from '#engine/component'

/** Design units a second. */
const speed = 1000

/** Slides its node to the right by whole steps. */
export class TweenPosition extends Component {
  private goal: number | null = null
  private end: number | undefined

  constructor(private readonly space = 129.2) {
    super()
  }

  /** With `end`, the node comes to lie there whatever the steps add up to. */
  moveTo(steps: number, end?: number) {
    this.goal = this.node.x + this.space * steps
    this.end = end
  }

  stop() {
    this.goal = null
  }

  protected override update(seconds: number) {
    if (this.goal === null) return
    const { node } = this
    node.x += seconds * speed
    if (node.x < this.goal) return
    this.goal = null
    node.x = this.end ?? node.x
  }
}
