export const tileSize = { width: 178, height: 231 }
/** Tiles for groups with few games. Three stand in a line beside the banner. */
export const wideSize = { width: 343, height: 231 }
const wideInLine = 3
export const mostWide = 2 * wideInLine
export const gap = 14

const step = { x: tileSize.width + gap, y: tileSize.height + gap }

/** The upper left corners of wide tiles, line by line. */
export const placeWideTiles = (count: number, left: number): Place[] =>
  Array.from({ length: count }, (_, i) => ({
    x: left + (i % wideInLine) * (wideSize.width + gap),
    y: Math.floor(i / wideInLine) * step.y,
    scale: 1,
  }))

/** The number of lines beside the banner. */
const upperLines = 2

/** How many lines of tiles fit into this height. */
const linesIn = (height: number) => Math.max(Math.floor((height + gap) / step.y), upperLines)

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

/** Largest scale. Larger tiles would not look good. */
const largest = 2

/**
 * Finds the largest tiles with which all lines fit: the fewer tiles in a line, the larger they are. Null when not even
 * the usual size fits.
 */
function enlarged(count: number, width: number, height: number) {
  for (let inLine = 1; ; inLine++) {
    const scale = width / (inLine * step.x - gap)
    if (scale <= 1) return null
    const lines = Math.ceil(count / inLine)
    if (scale <= largest && (lines * step.y - gap) * scale <= height) return { inLine, scale }
  }
}

/**
 * The upper left corners of the usual tiles. Beside the banner they stand in two lines, which reach beyond the right
 * edge. If the window is high enough, there are more lines below the banner. Those use the whole width, and their tiles
 * are larger if there is space.
 */
export function placeTiles(count: number, { width, height, upperLeft }: Area): Place[] {
  const lowerLines = linesIn(height) - upperLines
  const fitting = (from: number) => Math.max(Math.floor((width - from + gap) / step.x), 1)
  const above = lowerLines ? Math.min(fitting(upperLeft) * upperLines, count) : count
  const lowerTop = upperLines * step.y
  const { inLine, scale } = enlarged(count - above, width, height - lowerTop) ?? {
    inLine: Math.max(fitting(0), Math.ceil((count - above) / lowerLines)),
    scale: 1,
  }
  return Array.from({ length: count }, (_, i) => {
    if (i < above) return { x: upperLeft + Math.floor(i / upperLines) * step.x, y: (i % upperLines) * step.y, scale: 1 }
    const [line, at] = [Math.floor((i - above) / inLine), (i - above) % inLine]
    return { x: at * step.x * scale, y: lowerTop + line * step.y * scale, scale }
  })
}
