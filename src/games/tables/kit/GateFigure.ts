import { type Clip, type Key, tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import type { Movable } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import type { Point } from '#games/kit/ChipLayer'
import type { LiveTable } from './LiveTable'

/** The names of a figure's movements. All of them repeat. */
interface Moves {
  readonly idle: string
  readonly won: string
  readonly lost: string
}

export interface GateFigureLook extends Point {
  readonly data: FigureData
  readonly moves: Moves
  /** Seconds from the moment when the winning gates are lit until the figure shows how its own gate has ended. */
  readonly wait?: number
}

/** A figure on a gate. It dances when its gate has won, and droops when it has lost. */
export class GateFigure extends Component {
  private readonly figure
  private move = ''

  constructor(
    private readonly table: LiveTable,
    private readonly gate: number,
    private readonly look: GateFigureLook,
  ) {
    super()
    this.figure = figure(look.data)
    new Node({ x: look.x, y: look.y, children: [this.figure] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('change', () => this.show()))
    this.show()
  }

  private show() {
    const { moves, wait = 0 } = this.look
    const move = moves[this.table.outcomeOf(this.gate) ?? 'idle']
    if (move === this.move) return
    this.move = move
    this.cancelTimers()
    if (move === moves.idle || wait === 0) this.play()
    else this.after(wait, () => this.play())
  }

  private play() {
    this.figure.setToSetupPose()
    this.figure.play(0, this.move, true)
  }
}

/** A movement that repeats. Each property goes through its values in equal times, and then back to the first one. */
export const cycle = (seconds: number, values: Partial<Record<keyof Movable, readonly number[]>>): Clip => {
  const keysOf = (list: readonly number[]): Key[] =>
    [...list, list[0]!].map((value, i) => [(i * seconds) / list.length, value, sineInOut])
  const moves = Object.fromEntries(Object.entries(values).map(([property, list]) => [property, keysOf(list)]))
  return { seconds, tracks: tracksOf('Floor/Feet', moves) }
}

/** A picture that moves and turns around its lower edge, as if it stood there. */
export const standing = (frame: FrameName, size: number, clips: FigureData['clips'], scaleX = 1): FigureData => ({
  draw: () => {
    const body = picture(frame, { width: size, height: size, y: size / 2 })
    body.node.scaleX = scaleX
    const feet = new Node({ name: 'Feet', children: [body] })
    return new Node({ name: 'Floor', y: -size / 2, children: [feet] })
  },
  clips,
})
