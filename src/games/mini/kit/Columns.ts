import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import type { RollColumn } from './RollColumn'
import type { SpinGame } from './SpinGame'
import type { SpinResult } from './SpinRules'

export interface ColumnsProps<Result> {
  columns: readonly RollColumn[]
  /** The pictures on which each column has to stop, the top row first. Missing ones are chosen at random. */
  facesOf(result: Result): readonly (readonly FrameName[])[]
  /** Tells whether a result belongs to these columns. Without it, every result does. */
  shows?(result: Result): boolean
}

const stopSounds = ['reelStop1', 'reelStop2', 'reelStop3', 'reelStop4', 'reelStop5'] as const

/** When a result arrives, the columns start to roll and then stop on the result, one after another. */
export class Columns<Choice, Result extends SpinResult> extends Component {
  private stopped = 0

  constructor(
    private readonly game: SpinGame<Choice, Result>,
    private readonly props: ColumnsProps<Result>,
  ) {
    super()
  }

  protected override onLoad() {
    const { game, props } = this
    for (const column of props.columns) column.onStopped = () => this.columnStopped()
    this.addCleanup(
      game.on('result', result => {
        if (props.shows?.(result) ?? true) this.roll(result)
      }),
    )
  }

  private roll(result: Result) {
    const { isFast } = this.game.state
    const { column: gaps, stop: delays } = this.game.rules.times
    const [gap, delay] = isFast ? [gaps[1], delays[1]] : [gaps[0], delays[0]]
    const faces = this.props.facesOf(result)
    this.cancelTimers()
    this.stopped = 0
    for (const [i, column] of this.props.columns.entries()) {
      this.after(i * gap, () => column.spin(isFast))
      this.after(delay + i * gap, () => column.stop(faces[i] ?? [], isFast))
    }
  }

  private columnStopped() {
    playCue(stopSounds[this.stopped] ?? 'reelStop5')
    this.stopped++
    if (this.stopped === this.props.columns.length) this.game.columnsStopped()
  }
}
