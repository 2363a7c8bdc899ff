import type { Point } from '#games/fishing/water/field'
import type { PathPoint } from '#games/fishing/water/path'

/** Here a fish cannot be seen, even in a wide window. */
const outside = 1020

/** Milliseconds between two points of a path. */
const stride = 600

const between = (from: number, to: number) => from + Math.random() * (to - from)

/** A path of points with their times. `place` returns the point for a share of the way, from 0 to 1. */
function along(start: number, seconds: number, place: (share: number) => Point): PathPoint[] {
  const steps = Math.max(Math.ceil((seconds * 1000) / stride), 1)
  return Array.from({ length: steps + 1 }, (_, i) => {
    const { x, y } = place(i / steps)
    return { t: Math.round(start + (i / steps) * seconds * 1000), x: Math.round(x), y: Math.round(y) }
  })
}

/** From one side to the other, and a little up and down. */
export function wander(start: number, speed: number) {
  const side = Math.random() < 0.5 ? -1 : 1
  const [from, to] = [between(-250, 270), between(-250, 270)]
  const [wave, turns, phase] = [between(20, 90), between(0.6, 1.7), between(0, 6)]
  const seconds = (2 * outside) / speed
  return (behind: Point) =>
    along(start, seconds, share => ({
      x: side * (2 * share - 1) * outside - side * behind.x,
      y: from + (to - from) * share + wave * Math.sin(phase + turns * 2 * Math.PI * share) + behind.y,
    }))
}

/** Straight from one side to the other, in a row with others. */
export const march = (start: number, speed: number, y: number, behind: number) =>
  along(start, (2 * outside + behind) / speed, share => ({
    x: -outside - behind + share * (2 * outside + behind),
    y: y + 18 * Math.sin(share * 12),
  }))

/** From this place to the nearer side, because a wave is coming. */
export const flee = (start: number, { x, y }: Point, seconds: number) =>
  along(start, seconds, share => ({ x: x + (x < 0 ? -1 : 1) * share ** 1.5 * outside, y }))
