import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export type RoadColour = 'red' | 'azure' | 'jade' | 'gold' | 'violet'

/** A past result: a coloured dot with a letter or a number. */
export interface RoadMark {
  readonly colour: RoadColour
  readonly letter: string
}

export interface RoadProps extends NodeProps {
  readonly columns: number
  readonly rows: number
  readonly step: number
  /** Called when the player presses a result. `index` is its place in the list. */
  readonly press?: (index: number) => void
}

const dotSize = 32

/** White cannot be read on gold. */
export const letterColour = (dot: RoadColour) => (dot === 'gold' ? colour.onGold : '#ffffff')

export const roadFrame = (colour: RoadColour): FrameName => `road-${colour}`

/** Shows past results column by column, starting at the upper left. Results without a free place are left out. */
export class RoadView extends Component {
  private readonly cells

  constructor({ columns, rows, step, press, ...props }: RoadProps) {
    super()
    const size = step - 4
    this.cells = Array.from({ length: columns * rows }, (_, i) => {
      const dot = picture('road-none', { width: size, height: size })
      const letter = text('', 'tag', { size: (21 * size) / dotSize })
      const x = (Math.floor(i / rows) + 0.5 - columns / 2) * step
      const y = (rows / 2 - 0.5 - (i % rows)) * step
      const button = press
        ? iconButton({ x, y, width: step, caption: `Kết quả ${i + 1}`, press: () => press(i), active: false })
        : null
      return { dot, letter, node: new Node({ x, y, children: [dot, letter] }), button }
    })
    new Node({
      ...props,
      width: columns * step,
      height: rows * step,
      // The touch areas of small buttons overlap. PixiJS nodes with the same parent never take each other's touches.
      children: [...this.cells.map(({ node }) => node), ...this.cells.map(({ button }) => button)],
    }).attach(this)
  }

  get places() {
    return this.cells.length
  }

  show(marks: readonly RoadMark[]) {
    for (const [i, { dot, letter, button }] of this.cells.entries()) {
      const mark = marks[i]
      dot.frame = mark ? roadFrame(mark.colour) : 'road-none'
      letter.text = mark?.letter ?? ''
      if (mark) letter.colour = letterColour(mark.colour)
      if (button) button.node.active = !!mark
    }
  }
}
