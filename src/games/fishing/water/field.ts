/** The water lies around (0, 0), y up. Angles are radians from the x axis towards y. */
export interface Point {
  x: number
  y: number
}

export const field = { width: 1398, height: 786 } as const
export const wall = { x: field.width / 2, y: field.height / 2 } as const

/** On the server's table: 0 lower left, 1 lower right, 2 upper right, 3 upper left. */
export type Seat = 0 | 1 | 2 | 3

/** Every player sees himself at the lower left: what the server tells is mirrored for him. Mirrored twice it is as before. */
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

/** Where a player sits as the player of the seat `own` sees it; `own` itself is always 0. */
export const seenFrom = (own: Seat, seat: Seat) => (own ^ seat) as Seat
