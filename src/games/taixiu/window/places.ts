/** The table is drawn in an area of this size, and its parts are placed from the upper left of it. */
export const area = { width: 1398, height: 786 } as const

export const at = (x: number, y: number) => ({ x: x - area.width / 2, y: area.height / 2 - y })

/** The middle of each side's half, by `TaiXiuBetSide`. */
export const sideX = [295, 1103] as const

export const dial = { x: 699, y: 330, radius: 212 } as const

export interface Place {
  x: number
  y: number
  scale: number
}

/** The table itself, without what stands around it. */
const tableWidth = 1230
export const idleScale = 0.36
const room = 8

/**
 * One table has the screen. Of two, the one that the player is busy with is large and the other small beside it, unless
 * the screen is high enough for both. `side` is -1 for the left table and 1 for the right one.
 */
export function placeOf(
  screen: { width: number; height: number },
  count: number,
  side: -1 | 1,
  isFront: boolean,
): Place {
  if (count < 2) return { x: 0, y: 0, scale: 1 }
  if (screen.height >= 2 * area.height) return { x: 0, y: (-side * screen.height) / 4, scale: 1 }
  const idleWidth = tableWidth * idleScale
  const frontWidth = Math.min(screen.width - idleWidth - room, area.width)
  return isFront
    ? { x: (side * (screen.width - frontWidth)) / 2, y: 0, scale: frontWidth / area.width }
    : { x: (side * (screen.width - idleWidth)) / 2, y: 0, scale: idleScale }
}
