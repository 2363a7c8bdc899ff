import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { Picture } from '#engine/widgets/picture'
import { ReelMotion } from '#games/kit/ReelMotion'

export interface RollColumnProps extends Pick<NodeProps, 'x' | 'y'> {
  /** The number of visible rows. */
  rows: number
  /** The distance from one row to the next. */
  step: number
  face: { width: number; height: number }
  /** Returns a random picture for the time while the column rolls. */
  random: () => FrameName
}

/** Rows per second: at normal speed, and fast. */
const speeds = [12, 20] as const
const bounce = 10

/** A column of cards or symbols that rolls and stops. The stage hides what is outside it. */
export class RollColumn extends Component {
  onStopped: () => void = () => {}
  private readonly pictures: readonly Picture[]
  /** The pictures from the lowest row upwards. The last one is hidden above the visible rows. */
  private faces: FrameName[]
  private coming: FrameName[] = []
  private readonly motion: ReelMotion

  constructor(private readonly props: RollColumnProps) {
    super()
    const { rows, step, face, random, ...place } = props
    this.faces = Array.from({ length: rows + 1 }, random)
    this.pictures = this.faces.map(frame => new Picture({ ...face, frame }))
    this.motion = new ReelMotion(
      { rows, bounce: bounce / step },
      {
        turning: () => {},
        shift: () => this.shift(),
        knock: () => {},
        stopped: () => this.onStopped(),
      },
    )
    new Node({ ...place, children: this.pictures }).attach(this)
    this.place()
  }

  /** The picture of a visible row. The top row is 0. */
  pictureAt(row: number) {
    return this.pictures[this.props.rows - 1 - row]!
  }

  spin(isFast: boolean) {
    this.coming = []
    this.motion.start(speeds[isFast ? 1 : 0])
  }

  /** Stops the column on these pictures. The top row comes first. */
  stop(faces: readonly FrameName[], isFast: boolean) {
    this.coming = [...faces].reverse()
    this.motion.land(speeds[isFast ? 1 : 0])
  }

  /** Shows these pictures at once, without rolling. */
  show(faces: readonly FrameName[]) {
    this.faces = [...[...faces].reverse(), this.props.random()]
    this.motion.reset()
    this.draw()
  }

  protected override update(seconds: number) {
    if (this.motion.isStill) return
    this.motion.step(seconds)
    this.place()
  }

  private shift() {
    this.faces = [...this.faces.slice(1), this.coming.shift() ?? this.props.random()]
    this.draw()
  }

  private draw() {
    for (const [i, picture] of this.pictures.entries()) picture.frame = this.faces[i]!
    this.place()
  }

  private place() {
    const { rows, step } = this.props
    for (const [i, { node }] of this.pictures.entries()) node.y = (i - (rows - 1) / 2 - this.motion.offset) * step
  }
}
