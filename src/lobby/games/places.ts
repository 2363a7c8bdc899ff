export const tileSize = { width: 178, height: 231 }
export const gap = 14

const step = { x: tileSize.width + gap, y: tileSize.height + gap }

/** As many lines as the banner is high. */
const upperLines = 2

/** How many lines of tiles a height holds. */
export const linesIn = (height: number) => Math.max(Math.floor((height + gap) / step.y), upperLines)

interface Room {
  width: number
  height: number
  /** Where the lines beside the banner begin. */
  upperLeft: number
}

/**
 * The upper left corners of so many tiles. Beside the banner they stand in two lines, one below the other, and run off the
 * right edge. A higher window has room for lines below the banner, too: those go from edge to edge.
 */
export function placeTiles(count: number, { width, height, upperLeft }: Room) {
  const lowerLines = linesIn(height) - upperLines
  const fitting = (from: number) => Math.max(Math.floor((width - from + gap) / step.x), 1)
  const above = lowerLines ? Math.min(fitting(upperLeft) * upperLines, count) : count
  const inLine = Math.max(fitting(0), Math.ceil((count - above) / lowerLines))
  return Array.from({ length: count }, (_, i) => {
    if (i < above) return { x: upperLeft + Math.floor(i / upperLines) * step.x, y: (i % upperLines) * step.y }
    const below = i - above
    return { x: (below % inLine) * step.x, y: (upperLines + Math.floor(below / inLine)) * step.y }
  })
}
