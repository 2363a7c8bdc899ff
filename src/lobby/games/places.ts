export const tileSize = { width: 178, height: 231 }
/** Of games among few: three stand beside the banner in a line. */
export const wideSize = { width: 343, height: 231 }
const wideInLine = 3
export const mostWide = 2 * wideInLine
export const gap = 14

const step = { x: tileSize.width + gap, y: tileSize.height + gap }

/** The upper left corners of few games, line by line. */
export const placeWideTiles = (count: number, left: number): Place[] =>
  Array.from({ length: count }, (_, i) => ({
    x: left + (i % wideInLine) * (wideSize.width + gap),
    y: Math.floor(i / wideInLine) * step.y,
    scale: 1,
  }))

/** As many lines as the banner is high. */
const upperLines = 2

/** How many lines of tiles a height holds. */
const linesIn = (height: number) => Math.max(Math.floor((height + gap) / step.y), upperLines)

interface Room {
  width: number
  height: number
  /** Where the lines beside the banner begin. */
  upperLeft: number
}

export interface Place {
  x: number
  y: number
  scale: number
}

/** Larger ones would look lost in a line of their own. */
const largest = 2

/** The fewest tiles in a line, and so the largest, with which all lines find room. None where the usual size is too large. */
function enlarged(count: number, width: number, height: number) {
  for (let inLine = 1; ; inLine++) {
    const scale = width / (inLine * step.x - gap)
    if (scale <= 1) return null
    const lines = Math.ceil(count / inLine)
    if (scale <= largest && (lines * step.y - gap) * scale <= height) return { inLine, scale }
  }
}

/**
 * The upper left corners of so many tiles. Beside the banner they stand in two lines, one below the other, and run off the
 * right edge. A higher window has room for lines below the banner, too: those go from edge to edge, with larger tiles
 * where there is room for them.
 */
export function placeTiles(count: number, { width, height, upperLeft }: Room): Place[] {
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
