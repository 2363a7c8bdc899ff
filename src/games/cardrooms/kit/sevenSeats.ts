import type { Point } from '#games/kit/ChipLayer'
import type { SeatProps } from '#games/kit/SeatView'

/** The seats of seven players, clockwise from the own one. `bet` is the place of the chips. */
export const seatSpots: readonly (Point & { bet: Point })[] = [
  { x: -579, y: -257, bet: { x: -290, y: -114 } },
  { x: -539, y: -3, bet: { x: -340, y: -48 } },
  { x: -507, y: 231, bet: { x: -366, y: 79 } },
  { x: -175, y: 301, bet: { x: -175, y: 165 } },
  { x: 175, y: 301, bet: { x: 175, y: 165 } },
  { x: 507, y: 231, bet: { x: 366, y: 79 } },
  { x: 539, y: -3, bet: { x: 322, y: -48 } },
]

/** The direction from a seat to the middle of the table: 1 is right, -1 is left. */
export const inward = ({ x }: Point): -1 | 1 => (x > 0 ? -1 : 1)

/**
 * Where wins and losses are shown. There is no space above the upper seats, and long amounts of neighbours must not
 * meet. `sideY` is the height for the seats at the upper left and right.
 */
export function wonAt(spot: Point, sideY: number): SeatProps['wonAt'] {
  const side = inward(spot)
  if (spot.y > 300) return { x: -56 * side, y: -130, side }
  return spot.y > 200 ? { x: 100 * side, y: sideY, side } : undefined
}
