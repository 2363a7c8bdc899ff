import type { Point } from '../water/field'

/** Grows from 0 to 1 between these two times. */
const rise = (age: number, from: number, to: number) => Math.min(Math.max((age - from) / (to - from), 0), 1)

/** How a net looks at this age, in seconds. It grows fast, turns and disappears. */
export const netAt = (age: number) => ({
  scale: age < 0.37 ? 1.1 * rise(age, 0, 0.3) : 1.1 - 0.1 * rise(age, 0.37, 0.67),
  alpha: rise(age, 0, 0.1) * (1 - rise(age, 0.4, 0.7)),
  angle: (-35 * rise(age, 0.25, 0.75) * Math.PI) / 180,
})

/** How red a fish is, this many seconds after it was hit. */
export const flashAt = (age: number) => rise(age, 0, 0.05) * (1 - rise(age, 0.15, 0.2))

/** One coin that flies from a dead fish to the gun of the player. */
export interface CoinWay {
  from: Point
  to: Point
  /** Seconds before it starts. */
  wait: number
  size: number
}

const growing = 0.15
const hop = { seconds: 0.1, height: 50, times: 2 }
const flight = 0.7

export const coinSeconds = (wait: number) => growing + wait + 2 * hop.seconds * hop.times + flight + growing

/** How a coin looks after this many seconds: it grows, waits, jumps twice, flies to the gun and disappears. */
export function coinAt({ from, to, wait, size }: CoinWay, age: number) {
  const hopping = age - growing - wait
  const flying = hopping - 2 * hop.seconds * hop.times
  const move = Math.min(Math.max(hopping / hop.seconds, 0), 2 * hop.times)
  const up = Math.abs(((move + 1) % 2) - 1) * hop.height
  const share = rise(flying, 0, flight) ** 2
  return {
    x: from.x + share * (to.x - from.x),
    y: from.y + share * (to.y - from.y) + up,
    scale: size * rise(age, 0, growing) * (1 - rise(flying, flight, flight + growing)),
  }
}
