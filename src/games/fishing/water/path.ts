import type { Point } from './field'

/** `t` is the time in milliseconds on the server's clock when the fish is at this point. */
export interface PathPoint extends Point {
  t: number
}

/** The way of a fish from now on until it stops. */
export interface Track {
  points: readonly PathPoint[]
  /**
   * The direction from each point to the next. If there is only one point, this is the direction in which the fish
   * looks.
   */
  angles: readonly number[]
}

export interface Swim extends Point {
  angle: number
  /** How strongly the fish turns now, from -1 to 1. The sign is the side. */
  bend: number
}

/** A fish that is so near to its path counts as on it, because the server rounds its numbers. */
const near = 2

/** Milliseconds. The fish begins to turn so long before a corner, and ends so long after it. */
const turning = 260

/** The angle between two directions, by the shorter way. */
const turnTo = (from: number, to: number) => Math.atan2(Math.sin(to - from), Math.cos(to - from))

function distanceToLeg({ x, y }: Point, a: Point, b: Point) {
  const [alongX, alongY] = [b.x - a.x, b.y - a.y]
  const length = alongX ** 2 + alongY ** 2
  const share = length && Math.min(Math.max(((x - a.x) * alongX + (y - a.y) * alongY) / length, 0), 1)
  return Math.hypot(a.x + share * alongX - x, a.y + share * alongY - y)
}

/** The direction of each part of the way. Where the fish waits, it already has the direction of the next part. */
function anglesOf(points: readonly PathPoint[], heading: number) {
  const angles: number[] = []
  for (let i = points.length - 2; i >= 0; i--) {
    const [x, y] = [points[i + 1]!.x - points[i]!.x, points[i + 1]!.y - points[i]!.y]
    angles.unshift(x || y ? Math.atan2(y, x) : (angles[0] ?? heading))
  }
  return angles
}

/**
 * The way of a fish from the place where it is now. It swims straight to the next point of its path and arrives there
 * in time. A fish that is already on its path stays on it, so that all players see the same, even if the message was
 * late.
 */
export function trackOf(path: readonly PathPoint[], place: Point, heading: number, now: number): Track {
  const next = path.findIndex(point => point.t > now)
  if (next < 0) return { points: [{ ...place, t: now }], angles: [heading] }
  const isOnPath = path.some((point, i) => i > 0 && i <= next && distanceToLeg(place, path[i - 1]!, point) < near)
  const points = [isOnPath ? path[next - 1]! : { ...place, t: now }, ...path.slice(next)]
  return { points, angles: anglesOf(points, heading) }
}

/**
 * Calculates where the fish is at this time of the server's clock. The result does not depend on when it is called, so
 * all players see the same.
 */
export function swimAt({ points, angles }: Track, time: number, swim: Swim) {
  const last = points.length - 1
  swim.bend = 0
  // A fish that has stopped has only one point, and hits are also looked for a moment before it.
  if (last === 0 || time >= points[last]!.t) {
    swim.x = points[last]!.x
    swim.y = points[last]!.y
    swim.angle = angles.at(-1)!
    return
  }
  let leg = 0
  while (time >= points[leg + 1]!.t) leg++
  const from = points[leg]!
  const to = points[leg + 1]!
  const share = Math.max((time - from.t) / (to.t - from.t), 0)
  swim.x = from.x + share * (to.x - from.x)
  swim.y = from.y + share * (to.y - from.y)
  const angle = angles[leg]!
  const reach = Math.min(turning, (to.t - from.t) / 2)
  const since = time - from.t
  const left = to.t - time
  swim.angle = angle
  if (leg > 0 && since < reach) turn(swim, angles[leg - 1]!, angle, (1 + since / reach) / 2)
  else if (leg < last - 1 && left < reach) turn(swim, angle, angles[leg + 1]!, (1 - left / reach) / 2)
}

function turn(swim: Swim, from: number, to: number, share: number) {
  const way = turnTo(from, to)
  swim.angle = from + way * share * share * (3 - 2 * share)
  swim.bend = Math.min(Math.max(way, -1), 1) * Math.sin(Math.PI * share)
}
