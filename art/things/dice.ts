import type { Container } from 'pixi.js'
import { shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

export const pips = [1, 2, 3, 4, 5, 6] as const
export type Pips = (typeof pips)[number]

const places: Record<Pips, [number, number][]> = {
  1: [[50, 48]],
  2: [
    [28, 26],
    [72, 70],
  ],
  3: [
    [26, 24],
    [50, 48],
    [74, 72],
  ],
  4: [
    [28, 26],
    [72, 26],
    [28, 70],
    [72, 70],
  ],
  5: [
    [27, 25],
    [73, 25],
    [50, 48],
    [27, 71],
    [73, 71],
  ],
  6: [
    [28, 23],
    [72, 23],
    [28, 48],
    [72, 48],
    [28, 73],
    [72, 73],
  ],
}

/** A die without its dots, in a square of 100. */
export function dieBody(into: Container) {
  shape(into).roundRect(0, 4, 100, 100, 24).fill('#a9a4c4')
  shape(into)
    .roundRect(0, 0, 100, 98, 24)
    .fill(down([0, '#ffffff'], [0.7, '#f1eefc'], [1, '#d5d0ec']))
  shape(into)
    .roundRect(6, 5, 88, 84, 20)
    .fill(around(0.4, 0.35, 0.8, white(1), white(0)))
}

/** One side of a die, in a square of 100. */
export function dieFace(into: Container, pips: Pips) {
  dieBody(into)
  const radius = pips === 1 ? 17 : 10.5
  const red = pips === 1 || pips === 4
  for (const [x, y] of places[pips]) {
    shape(into)
      .circle(x, y, radius)
      .fill(red ? down('#b3142c', '#f0354a') : down('#0c0e33', '#343a8c'))
    shape(into)
      .arc(x, y, radius - 1, 0.3, Math.PI - 0.3)
      .stroke({ width: 1.6, color: white(0.35) })
  }
}

/** A die with its shadow. The point is its middle. */
export function die(into: Container, pips: Pips, x: number, y: number, size: number, turn = 0) {
  const lying = group(into, x, y, { turn })
  const core = size * 0.78
  soft(lying, size * 0.14)
    .roundRect(-core / 2, -core / 2 + size * 0.1, core, core, size * 0.28)
    .fill({ color: '#000', alpha: 0.5 })
  dieFace(group(lying, -size / 2, -size / 2, { scale: size / 100 }), pips)
}

export const dieOnTable = (pips: Pips): Drawing => ({
  width: 72,
  height: 72,
  pad: 8,
  draw: into => {
    soft(into, 4).roundRect(6, 14, 60, 60, 20).fill({ color: shade, alpha: 0.45 })
    dieFace(group(into, 0, 0, { scale: 0.7 }), pips)
  },
})
