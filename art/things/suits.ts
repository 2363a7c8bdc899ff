import { type Container, type FillInput, GraphicsPath } from 'pixi.js'
import { group, shape } from '../kit/shape'

/** Each is 100 high. (0, 0) is its middle. */
const outlines = {
  hearts:
    'M0 46C-14 28 -48 6 -48 -20C-48 -40 -34 -48 -22 -48C-10 -48 -3 -40 0 -31C3 -40 10 -48 22 -48C34 -48 48 -40 48 -20C48 6 14 28 0 46Z',
  diamonds: 'M0 -50Q16 -20 38 0Q16 20 0 50Q-16 20 -38 0Q-16 -20 0 -50Z',
  spades:
    'M0 -50C12 -30 46 -10 46 14C46 30 34 36 24 36C14 36 7 31 4 24C6 38 10 45 18 50L-18 50C-10 45 -6 38 -4 24C-7 31 -14 36 -24 36C-34 36 -46 30 -46 14C-46 -10 -12 -30 0 -50Z',
  clubs: 'M-4 10C-5 34 -10 45 -19 50L19 50C10 45 5 34 4 10Z',
}
export type Suit = keyof typeof outlines
export const suits = Object.keys(outlines) as Suit[]

export function drawSuit(into: Container, suit: Suit, x: number, y: number, height: number, fill: FillInput) {
  const inside = group(into, x, y, { scale: height / 100 })
  if (suit === 'clubs') {
    for (const [leafX, leafY] of [
      [0, -26],
      [-25, 10],
      [25, 10],
    ] as const)
      shape(inside).circle(leafX, leafY, 23).fill(fill)
    shape(inside).rect(-12, -12, 24, 30).fill(fill)
  }
  shape(inside).path(new GraphicsPath(outlines[suit])).fill(fill)
}
