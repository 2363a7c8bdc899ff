/**
 * The middle of the water is (0, 0), and y grows upwards. Angles are in radians, from the x axis towards the y axis.
 */
export interface Point {
  x: number
  y: number
}

export const field = { width: 1398, height: 786 } as const
export const wall = { x: field.width / 2, y: field.height / 2 } as const

/** The seats as the server numbers them: 0 lower left, 1 lower right, 2 upper right, 3 upper left. */
export type Seat = 0 | 1 | 2 | 3

/**
 * Every player sees himself at the lower left, so all places from the server are mirrored for him. Mirroring a place
 * twice restores it.
 */
const signs: Record<Seat, readonly [x: number, y: number]> = { 0: [1, 1], 1: [-1, 1], 2: [-1, -1], 3: [1, -1] }

export function mirrored(seat: Seat, { x, y }: Point): Point {
  const [signX, signY] = signs[seat]
  return { x: signX * x, y: signY * y }
}

export function mirroredAngle(seat: Seat, angle: number): number {
  const [signX, signY] = signs[seat]
  if (signX === signY) return signX > 0 ? angle : angle - Math.PI
  return signX > 0 ? -angle : Math.PI - angle
}

/** The place at which the player `own` sees another seat. He always sees himself at 0. */
export const seenFrom = (own: Seat, seat: Seat) => (own ^ seat) as Seat
