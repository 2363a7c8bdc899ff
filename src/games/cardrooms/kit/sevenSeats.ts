import type { Point } from '#games/kit/ChipLayer'

/** Where seven players sit, clockwise from the own seat: the face, and what lies before it on the felt. */
export const seatSpots: readonly (Point & { bet: Point })[] = [
  { x: -579, y: -257, bet: { x: -330, y: -132 } },
  { x: -539, y: -3, bet: { x: -340, y: -48 } },
  { x: -507, y: 231, bet: { x: -366, y: 79 } },
  { x: -175, y: 301, bet: { x: -175, y: 165 } },
  { x: 175, y: 301, bet: { x: 175, y: 165 } },
  { x: 507, y: 231, bet: { x: 366, y: 79 } },
  { x: 539, y: -3, bet: { x: 356, y: -48 } },
]

/** The side of the table's middle: 1 is to the right. */
export const inward = ({ x }: Point) => (x > 0 ? -1 : 1)

/** What a player has won shows where it hides nothing: above the upper seats are the screen's edge and its tools. */
export function wonAt(spot: Point): Point | undefined {
  if (spot.y > 300) return { x: 0, y: -130 }
  return spot.y > 200 ? { x: 162 * inward(spot), y: -80 } : undefined
}
