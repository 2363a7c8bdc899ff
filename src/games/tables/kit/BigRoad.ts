import { Component } from '#engine/component'
import { type Child, Node, type NodeProps } from '#engine/node'
import { scrollView } from '#engine/widgets/scrollView'
import type { Point } from '#games/kit/ChipLayer'
import { runsOf } from '#games/kit/charts/runs'

export interface BigRoadProps<Round> extends Omit<NodeProps, 'layout' | 'children'> {
  /** The number of columns that are seen at a time. */
  readonly columns: number
  readonly rows: number
  readonly step: number
  /** True shows a bar that tells which part is seen. */
  readonly bar?: boolean
  readonly sideOf: (round: Round) => unknown
  /** Draws a round at this place. */
  readonly dot: (round: Round, place: Point) => Child
}

/** Each column shows a run of equal results. The newest run is at the right, and the player can scroll to older ones. */
export class BigRoad<Round> extends Component {
  private readonly content: Node
  private readonly view

  constructor(private readonly props: BigRoadProps<Round>) {
    super()
    const { columns, rows, step, bar = false } = props
    const size = { width: columns * step, height: rows * step }
    this.content = new Node(size)
    this.view = scrollView({ ...size, direction: 'horizontal', content: this.content, bar })
    new Node({ ...props, ...size, children: [this.view] }).attach(this)
  }

  /** The newest round comes first. */
  draw(rounds: readonly Round[]) {
    const { rows, step, columns, sideOf, dot } = this.props
    const runs = runsOf(rounds, sideOf, rows)
    const width = Math.max(runs.length, columns) * step
    this.content.destroyChildren()
    this.content.resize(width, this.content.height)
    for (const [column, run] of runs.entries())
      for (const [i, round] of run.entries()) {
        const x = width / 2 - (column + 0.5) * step
        // The last round of a run stands at the top.
        const y = (rows / 2 - 0.5 - (run.length - 1 - i)) * step
        this.content.add(dot(round, { x, y }))
      }
    this.view.scrollToEnd()
  }
}

/** A `BigRoad` with these rounds, for a window with charts. */
export function roadChart<Round>(rounds: readonly Round[], props: Pick<BigRoadProps<Round>, 'sideOf' | 'dot'>) {
  const road = new BigRoad<Round>({ columns: 21, rows: 5, step: 41, bar: true, ...props })
  road.draw(rounds)
  return road
}
