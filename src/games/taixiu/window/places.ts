/** The table is drawn in an area of this size. Places are measured from its upper left corner. */
export const area = { width: 1398, height: 786 } as const

export const at = (x: number, y: number) => ({ x: x - area.width / 2, y: area.height / 2 - y })

/** x of the middle of each half, by `TaiXiuBetSide`. */
export const sideX = [295, 1103] as const

export const dial = { x: 699, y: 330, radius: 212 } as const

export interface Place {
  x: number
  y: number
  scale: number
  /** True when the table is too small to play. */
  isIdle: boolean
  /** Space below the area, in the table's own units. */
  spare: number
}

/** Width of the table without the parts around it. */
const tableWidth = 1230
const idleScale = 0.36
const tableGap = 8

/**
 * The place of a table. A single table uses the whole screen. If there are two, the front one is large and the other
 * stands small beside it, unless the screen is high enough for both. `side` is -1 for the left table and 1 for the
 * right one.
 */
export function placeOf(
  screen: { width: number; height: number },
  count: number,
  side: -1 | 1,
  isFront: boolean,
): Place {
  const place = (x: number, y: number, scale: number, height: number) => {
    const spare = Math.max(height / scale - area.height, 0) / 2
    return { x, y, scale, isIdle: scale === idleScale, spare }
  }
  if (count < 2) return place(0, 0, 1, screen.height)
  if (screen.height >= 2 * area.height) return place(0, (-side * screen.height) / 4, 1, screen.height / 2)
  const idleWidth = tableWidth * idleScale
  const frontWidth = Math.min(screen.width - idleWidth - tableGap, area.width)
  return isFront
    ? place((side * (screen.width - frontWidth)) / 2, 0, frontWidth / area.width, screen.height)
    : place((side * (screen.width - idleWidth)) / 2, 0, idleScale, screen.height)
}
