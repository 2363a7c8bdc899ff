import type { Container } from 'pixi.js'
import { mix, shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'

const size = 250
const middle = size / 2

interface Look {
  face: readonly [top: string, middle: string, foot: string]
  lip: string
  ink: string
}

const looks = {
  ready: { face: ['#ff9a6a', '#ee4536', '#b81f35'], lip: '#6d0d20', ink: '#fff8e0' },
  stop: { face: ['#8fb9ff', '#4c7dff', '#2747c4'], lip: '#14225f', ink: '#ffffff' },
  // The button is disabled during every spin. A grey one would make it flash all the time.
  off: { face: ['#a8525a', '#7d2538', '#54142a'], lip: '#360817', ink: '#d99c98' },
} satisfies Record<string, Look>

/** Two arrows in a circle. */
function arrows(into: Container, colour: string) {
  const [radius, width, gap] = [44, 13, 0.35]
  const sign = group(into, middle, 104)
  for (const start of [0, Math.PI]) {
    shape(sign)
      .arc(0, 0, radius, start + gap, start + Math.PI - gap)
      .stroke({ width, color: colour, cap: 'round' })
    const end = start + Math.PI - 0.2
    const [x, y] = [Math.cos(end), Math.sin(end)]
    shape(sign)
      .poly([
        x * radius - y * 24,
        y * radius + x * 24,
        x * (radius + 20),
        y * (radius + 20),
        x * (radius - 20),
        y * (radius - 20),
      ])
      .fill(colour)
  }
}

const square = (into: Container, colour: string) =>
  void shape(into)
    .roundRect(middle - 34, 72, 68, 68, 14)
    .fill(colour)

/** The largest button of a slot game. It lies where the thumb reaches it. */
export function spinButton(kind: keyof typeof looks, pressed = false): Drawing {
  const { face, lip, ink }: Look = looks[kind]
  const sunk = pressed ? 5 : 0
  const [top, centre, foot] = face.map(colour => (pressed ? mix(colour, lip, 0.2) : colour))
  const draw = (into: Container) => {
    soft(into, 10)
      .circle(middle, middle + 10, 118)
      .fill({ color: shade, alpha: 0.7 })
    shape(into).circle(middle, middle, 124).fill('#4a1d05')
    shape(into)
      .circle(middle, middle - 1, 122)
      .fill(kind === 'off' ? down('#e3d3a8', '#b39a66', '#6d5230') : down('#fff6cf', '#ffd065', '#b0640f'))
    shape(into)
      .circle(middle, middle, 110)
      .fill(mix(lip, '#ff5a5a', 0.12))
    shape(into)
      .circle(middle, middle + 5, 105)
      .fill(lip)
    shape(into)
      .circle(middle, middle - 4 + sunk, 105)
      .fill(down(top!, centre!, foot!))
    shape(into)
      .ellipse(middle, 70 + sunk, 76, 44)
      .fill(down(white(kind === 'off' ? 0.2 : 0.42), white(0.02)))
    const signs = group(into, 0, sunk)
    if (kind === 'stop') square(signs, ink)
    else arrows(signs, ink)
    write(
      signs,
      kind === 'stop' ? 'DỪNG' : 'QUAY',
      { x: middle, y: 184 },
      { fontSize: 46, fill: ink, dropShadow: below(3, lip) },
    )
  }
  return { width: size, height: size, pad: 24, draw }
}

/** Laid over a symbol that has won. */
export const winningCell: Drawing = {
  width: 172,
  height: 148,
  pad: 14,
  draw: into => {
    soft(into, 5).roundRect(1, 1, 170, 146, 24).stroke({ width: 11, color: '#ffb83a', alpha: 0.85 })
    shape(into)
      .roundRect(2.5, 2.5, 167, 143, 22)
      .stroke({ width: 5, fill: down('#fffbe0', '#ffc53f') })
    shape(into).roundRect(6.5, 6.5, 159, 135, 18).stroke({ width: 2, color: '#ffffff', alpha: 0.5 })
  },
}
