/** The table is drawn in an area of this size, and its parts are placed from the upper left of it. */
export const area = { width: 1398, height: 786 } as const

export const at = (x: number, y: number) => ({ x: x - area.width / 2, y: area.height / 2 - y })

/** The middle of each side's half, by `TaiXiuBetSide`. */
export const sideX = [295, 1103] as const

export const dial = { x: 699, y: 330, radius: 212 } as const
