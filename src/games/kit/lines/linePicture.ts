import { Graphics } from 'pixi.js'
import { Node, type NodeProps } from '#engine/node'
import { lineColour } from './lineColour'

/** The pay lines of a game with three rows. */
export interface LineShapes {
  readonly count: number
  readonly reels: number
  /** The cells that a line crosses. They count from 1, row by row. */
  cellsOf(line: number): readonly number[]
}

const rows = 3
const cell = { width: 17, height: 13, gap: 3, radius: 3.5 }
/** Drawn this many times larger, because PixiJS does not draw small round corners well. */
const finer = 8

/** A small picture of the reels that shows the cells of a pay line. */
export function linePicture({ reels, cellsOf }: LineShapes, line: number, props: NodeProps = {}) {
  const width = reels * (cell.width + cell.gap) - cell.gap
  const height = rows * (cell.height + cell.gap) - cell.gap
  const crossed = cellsOf(line)
  const shape = new Graphics({ scale: 1 / finer })
  for (let at = 0; at < reels * rows; at++) {
    const [column, row] = [at % reels, Math.floor(at / reels)]
    const lit = crossed.includes(at + 1)
    shape
      .roundRect(
        finer * (column * (cell.width + cell.gap) - width / 2),
        finer * (row * (cell.height + cell.gap) - height / 2),
        finer * cell.width,
        finer * cell.height,
        finer * cell.radius,
      )
      .fill({ color: lit ? lineColour(line) : '#8f97ff', alpha: lit ? 1 : 0.22 })
  }
  const node = new Node({ width, height, ...props })
  node.draw(shape)
  return node
}
