import { BacaratBetSite } from './rules'

/**
 * The distance from the table to a point far above it. The areas are parts of rings around that point, so they are
 * bent.
 */
const ringY = 1500

const point = (across: number, radius: number) => {
  const x = across * (radius / ringY)
  return [x, ringY - Math.sqrt(radius ** 2 - x ** 2)] as const
}

type Pair = readonly [number, number]

/** A bent area to bet on. */
export interface RingArea {
  readonly gate: BacaratBetSite
  /** The middle and the size of the rectangle around the area. */
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  /** Measured from the upper left corner of the rectangle, with y downwards. `radius` rounds a corner. */
  readonly corners: readonly (readonly [x: number, y: number, radius: number])[]
  /** x and y in turn, measured from the middle of the rectangle, with y upwards. */
  readonly outline: readonly number[]
  readonly tilt: { readonly x: number; readonly y: number; readonly angle: number }
  /** The height of the area between its two rings. */
  readonly tall: number
}

function ringArea(gate: BacaratBetSite, [near, far]: Pair, [from, to]: Pair): RingArea {
  const edge = (radius: number, start: number, end: number) =>
    Array.from({ length: 17 }, (_, i) => [...point(start + ((end - start) * i) / 16, radius), i % 16 ? 0 : 20] as const)
  const around = [...edge(near, from, to), ...edge(far, to, from)]
  const [xs, ys] = [around.map(([x]) => x), around.map(([, y]) => y)]
  const [left, right, foot, top] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  const [x, y] = [(left + right) / 2, (top + foot) / 2]
  const [middleX, middleY] = point((from + to) / 2, (near + far) / 2)
  return {
    gate,
    x,
    y,
    width: right - left,
    height: top - foot,
    corners: around.map(([atX, atY, radius]) => [atX - left, top - atY, radius]),
    outline: around.flatMap(([atX, atY]) => [atX - x, atY - y]),
    tilt: { x: middleX - x, y: middleY - y, angle: (Math.atan(-middleX / ringY) * 180) / Math.PI },
    tall: far - near,
  }
}

const upper = [1428, 1518] as const
const lower = [1530, 1652] as const

export const areas = [
  ringArea(BacaratBetSite.PLAYER_PAIR, upper, [-462, -160]),
  ringArea(BacaratBetSite.TIE, upper, [-148, 148]),
  ringArea(BacaratBetSite.BANKER_PAIR, upper, [160, 462]),
  ringArea(BacaratBetSite.PLAYER, lower, [-462, -6]),
  ringArea(BacaratBetSite.BANKER, lower, [6, 462]),
] as const
