import type { Point } from '#games/kit/ChipLayer'

/** A quarter of the track, from the middle of the upper straight to the middle of the right bend. */
const quarter: readonly Point[] = [
  { x: 0, y: 230 },
  { x: 66, y: 230 },
  { x: 132, y: 230 },
  { x: 198, y: 230 },
  { x: 273, y: 227 },
  { x: 340, y: 195 },
  { x: 400, y: 140 },
  { x: 425, y: 72 },
  { x: 435, y: 0 },
]
const back = quarter.slice(1, -1).reverse()
const mirrored = (points: readonly Point[], across: 1 | -1, up: 1 | -1) =>
  points.map(({ x, y }) => ({ x: x * across, y: y * up }))

/** The places of the slots 1 to 32, clockwise. */
export const ring: readonly Point[] = [
  ...quarter,
  ...mirrored(back, 1, -1),
  ...mirrored(quarter, -1, -1),
  ...mirrored(back, -1, 1),
]

/**
 * The gate of a slot. Each group of eight slots has all eight gates in this order: a make in gold, then the same in
 * silver.
 */
const group = 8

export const gateAt = (slot: number) => {
  const place = (slot - 1) % group
  return 1 + (place >> 1) + (place % 2 ? group / 2 : 0)
}

/** The winning slot of a result, or 0 if the result is not valid. */
export function slotOf({ GateID, Position }: { GateID: number; Position: number }) {
  const isKnown = GateID >= 1 && GateID <= group && Position >= 1 && Position <= ring.length / group
  if (!isKnown) return 0
  const inGroup = GateID <= group / 2 ? 2 * GateID - 1 : 2 * GateID - group
  return inGroup + group * (Position - 1)
}

export interface CarPlace extends Point {
  /** In degrees, clockwise. At 0 the car drives to the right. */
  readonly angle: number
}

const pointAt = (slot: number) => ring[(slot + ring.length) % ring.length]!

/** The place of the car when it has driven this many slots from slot 1. Its way through the slots is a smooth curve. */
export function placeAt(distance: number): CarPlace {
  const passed = Math.floor(distance)
  const t = distance - passed
  const from = passed % ring.length
  const [a, b, c, d] = [pointAt(from - 1), pointAt(from), pointAt(from + 1), pointAt(from + 2)]
  const along = (key: 'x' | 'y') => {
    const slope = (c[key] - a[key]) / 2
    const bend = (2 * a[key] - 5 * b[key] + 4 * c[key] - d[key]) / 2
    const twist = (3 * b[key] - a[key] - 3 * c[key] + d[key]) / 2
    return { at: b[key] + (slope + (bend + twist * t) * t) * t, speed: slope + (2 * bend + 3 * twist * t) * t }
  }
  const [x, y] = [along('x'), along('y')]
  return { x: x.at, y: y.at, angle: (Math.atan2(-y.speed, x.speed) * 180) / Math.PI }
}

/** The length of a race in slots: to the end of the ring, one more lap, and on to the winning slot. */
export const raceLength = (from: number, slot: number) => 2 * ring.length - from + slot - 1

/** The share of the way that is done after a share of the time. The car drives at full speed and brakes at the end. */
export function braking(time: number, brakesAt = 0.72) {
  const speed = 2 / (1 + brakesAt)
  if (time < brakesAt) return speed * time
  const late = time - brakesAt
  return speed * (time - late ** 2 / (2 * (1 - brakesAt)))
}
