import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { button } from '#engine/widgets/button'
import type { Piece } from './bets'
import type { LiveTable } from './LiveTable'

/** Seconds between two repeated bets. */
const pace = 0.1

/**
 * Two buttons that repeat the player's bets of the last round, once or doubled. The bets are sent one after another.
 * If one is refused, the others are not sent.
 */
export class RepeatButtons extends Component {
  private readonly both

  constructor(
    private readonly table: LiveTable,
    width: number,
    { isRow = false, ...props }: NodeProps & { isRow?: boolean } = {},
  ) {
    super()
    const height = isRow ? 72 : 62
    const away = isRow ? { x: -width / 2 - 5, y: 0 } : { x: 0, y: 35 }
    const make = (text: string, kind: 'azure' | 'night', side: 1 | -1, times: 1 | 2) =>
      button({
        kind,
        text,
        width,
        height,
        textSize: 26,
        x: side * away.x,
        y: side * away.y,
        press: () => this.send(table.repeat(times)),
      })
    this.both = [make('Gấp đôi', 'azure', 1, 2), make('Đặt lại', 'night', -1, 1)]
    new Node({ ...props, children: this.both }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('change', () => this.show()))
    this.addCleanup(this.table.on('phase', () => this.cancelTimers()))
    this.show()
  }

  private show() {
    for (const one of this.both) one.interactable = this.table.canRepeat
  }

  private send(pieces: readonly Piece[]) {
    pieces.forEach((piece, i) => {
      this.after(i * pace, () => {
        if (!this.table.send(piece, () => this.cancelTimers())) this.cancelTimers()
      })
    })
  }
}
