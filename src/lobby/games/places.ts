export const tileSize = { width: 178, height: 231 }
export const gap = 14

export interface Size {
  width: number
  height: number
}

const step = { x: tileSize.width + gap, y: tileSize.height + gap }

interface Area {
  width: number
  height: number
  /** x at which the lines beside the banner begin. */
  upperLeft: number
}

export interface Place {
  x: number
  y: number
  scale: number
}

/** The number of lines beside the banner. */
const upperLines = 2

/** A group with this many games or fewer has large tiles. */
export const fewGames = 6

/** The usual size of large tiles, and how much higher they may get. */
export const largeSize = { width: 343, height: 231 }
const highest = 1.6

/** How much larger a thing of this size may get in the other one. */
export const scaleInto = (usual: Size, size: Size) => Math.min(size.width / usual.width, size.height / usual.height)

/**
 * The places of large tiles, which fill the space beside the banner. x and y are those of the upper left corner. If the
 * number of games is odd, the first tile is as high as two lines.
 */
export function placeLargeTiles(count: number, { width, height, upperLeft }: Area): (Place & Size)[] {
  const isOdd = count % 2 === 1
  const cells = isOdd ? count + 1 : count
  const sizeWith = (columns: number) => ({
    columns,
    width: (width - upperLeft + gap) / columns - gap,
    height: Math.min((height + gap) / Math.ceil(cells / columns) - gap, largeSize.height * highest),
  })
  const choices = Array.from({ length: Math.ceil(cells / upperLines) }, (_, i) => sizeWith(i + 1))
  const { columns, ...size } = choices.reduce((best, choice) =>
    scaleInto(largeSize, choice) >= scaleInto(largeSize, best) ? choice : best,
  )
  const boxes = Array.from({ length: cells }, (_, cell) => ({
    x: upperLeft + (cell % columns) * (size.width + gap),
    y: Math.floor(cell / columns) * (size.height + gap),
    ...size,
    scale: 1,
  }))
  if (!isOdd) return boxes
  // The first tile also takes the place below it.
  boxes.splice(columns, 1)
  boxes[0]!.height = 2 * size.height + gap
  return boxes
}

/** How many lines of tiles fit into this height. */
const linesIn = (height: number) => Math.max(Math.floor((height + gap) / step.y), upperLines)

/** Smallest and largest scale of the tiles below the banner. */
const smallest = 0.85
const largest = 2

/**
 * Finds the largest tiles with which all lines fit: the fewer tiles in a line, the larger they are. Null when they would
 * be too small.
 */
function fitted(count: number, width: number, height: number) {
  for (let inLine = 1; ; inLine++) {
    const scale = width / (inLine * step.x - gap)
    if (scale < smallest) return null
    const lines = Math.ceil(count / inLine)
    if (scale <= largest && (lines * step.y - gap) * scale <= height) return { inLine, scale }
  }
}

/**
 * The upper left corners of the usual tiles. Beside the banner they stand in two lines, which reach beyond the right
 * edge. If the window is high enough, there are more lines below the banner. Those use the whole width. If all tiles fit
 * into the window, all lines end at its right edge.
 */
export function placeTiles(count: number, { width, height, upperLeft }: Area): Place[] {
  const lowerLines = linesIn(height) - upperLines
  const fitting = (from: number) => Math.max(Math.floor((width - from + gap) / step.x), 1)
  const above = lowerLines ? Math.min(fitting(upperLeft) * upperLines, count) : count
  const lowerTop = upperLines * step.y
  const fit = lowerLines ? fitted(count - above, width, height - lowerTop) : null
  const { inLine, scale } = fit ?? {
    inLine: Math.max(fitting(0), Math.ceil((count - above) / lowerLines)),
    scale: 1,
  }
  const upperInLine = above / upperLines
  const upperStep = fit && upperInLine > 1 ? (width - upperLeft - tileSize.width) / (upperInLine - 1) : step.x
  return Array.from({ length: count }, (_, i) => {
    if (i < above)
      return { x: upperLeft + Math.floor(i / upperLines) * upperStep, y: (i % upperLines) * step.y, scale: 1 }
    const [line, at] = [Math.floor((i - above) / inLine), (i - above) % inLine]
    return { x: at * step.x * scale, y: lowerTop + line * step.y * scale, scale }
  })
}
