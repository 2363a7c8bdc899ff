import { BacaratBetSite } from './rules'

/** The areas lie on rings around a point far above the table, so that they bend towards the players. */
const ringY = 1500

const point = (across: number, radius: number) => {
  const x = across * (radius / ringY)
  return [x, ringY - Math.sqrt(radius ** 2 - x ** 2)] as const
}

type Pair = readonly [number, number]

/** An area between two rings, and from one side to the other. */
export interface RingArea {
  readonly gate: BacaratBetSite
  /** Its middle, and the size of what holds it. */
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  /** From its upper left corner, y down, with the radius of each corner. */
  readonly corners: readonly (readonly [x: number, y: number, radius: number])[]
  /** From its middle, y up. */
  readonly outline: readonly number[]
  readonly tilt: { readonly x: number; readonly y: number; readonly angle: number }
  /** Between the rings. */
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
