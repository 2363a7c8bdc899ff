import { Component } from '#engine/component'

/** In design units per second. */
const speed = 1000

/** Moves its node to the right, by steps of one width. */
export class TweenPosition extends Component {
  private goal: number | null = null
  private end: number | undefined

  constructor(private readonly space = 129.2) {
    super()
  }

  /** With `end`, the node stops exactly at this x. */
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
