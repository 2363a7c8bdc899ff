import { Graphics } from 'pixi.js'
import { Component } from '#engine/component'
import { Node } from '#engine/node'

export interface PayLineProps {
  /** For each column from the left, the row that the line crosses. The upper row is 1. */
  rows: readonly number[]
  rowCount: number
  cell: { width: number; height: number }
  colour: string
}

const strokes = [
  { width: 15, alpha: 0.28, light: false },
  { width: 8, alpha: 1, light: false },
  { width: 3, alpha: 0.85, light: true },
]

/** A pay line over the reels. It is drawn when it is shown for the first time, because most lines are never shown. */
class PayLine extends Component {
  constructor(private readonly props: PayLineProps) {
    super()
  }

  protected override onLoad() {
    const { rows, rowCount, cell, colour } = this.props
    const shape = new Graphics()
    const points = rows.map((row, column) => ({
      x: (column - (rows.length - 1) / 2) * cell.width,
      y: (row - (rowCount + 1) / 2) * cell.height,
    }))
    const [first, last] = [points[0]!, points.at(-1)!]
    const ends = [{ x: first.x - cell.width / 2, y: first.y }, ...points, { x: last.x + cell.width / 2, y: last.y }]
    for (const { width, alpha, light } of strokes) {
      shape.moveTo(ends[0]!.x, ends[0]!.y)
      for (const { x, y } of ends.slice(1)) shape.lineTo(x, y)
      shape.stroke({ width, alpha, color: light ? '#ffffff' : colour, join: 'round', cap: 'round' })
    }
    this.node.draw(shape)
  }
}

export function payLine(props: PayLineProps): Node {
  const node = new Node({ active: false })
  node.attach(new PayLine(props))
  return node
}
