import { BlurFilter, type Container } from 'pixi.js'
import { lacquer, mix, panelBody, shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { glow } from '../kit/light'
import { group, shape, soft, star } from '../kit/shape'
import type { Drawing } from '../sheet'
import { type ButtonKind, roundButton } from './buttons'

/** One colour for each type of bullet. */
export const gunColours = ['#2f8cff', '#17b88a', '#9a5cf5', '#f0503f'] as const
const gold = down('#fff6cf', '#ffd065', '#c77a1b', '#8f4c0e')

function barrel(into: Container, y: number, long: number, half: number, colour: string) {
  shape(into)
    .poly([16, y - half * 0.82, long, y - half, long, y + half, 16, y + half * 0.82])
    .fill(
      down(
        [0, mix(colour, '#ffffff', 0.72)],
        [0.28, mix(colour, '#ffffff', 0.2)],
        [0.62, colour],
        [1, mix(colour, '#05082c', 0.66)],
      ),
    )
  for (const [x, wide, more] of [
    [30, 9, 2],
    [long * 0.62, 9, 2.5],
    [long - 7, 15, 4.5],
  ] as const) {
    shape(into)
      .roundRect(x - 1, y - half - more - 1, wide + 2, 2 * (half + more) + 2, 4)
      .fill('#5a2a08')
    shape(into)
      .roundRect(x, y - half - more, wide, 2 * (half + more), 3.5)
      .fill(gold)
  }
  shape(into)
    .ellipse(long + 8, y, 3.6, half + 1)
    .fill('#12061e')
}

/** A gun that points to the right. It turns around (0, 0), and shots start 90 from there. */
export function gun(into: Container, type: 0 | 1 | 2 | 3) {
  const colour = gunColours[type]
  const shadow = soft(into, 7)
  shadow.circle(2, 8, 36).roundRect(0, -10, 104, 36, 12).fill({ color: shade, alpha: 0.6 })
  if (type === 0) barrel(into, 0, 84, 14, colour)
  if (type === 1) for (const y of [-12, 12]) barrel(into, y, 86, 10.5, colour)
  if (type === 2) {
    for (const y of [-17, 17]) barrel(into, y, 74, 9, colour)
    barrel(into, 0, 92, 12, colour)
  }
  if (type === 3) {
    for (const side of [-1, 1])
      shape(into)
        .moveTo(-6, side * 16)
        .quadraticCurveTo(20, side * 46, 62, side * 34)
        .quadraticCurveTo(34, side * 26, 34, side * 12)
        .closePath()
        .fill(down('#fff6cf', '#ffc54a', '#b0640f'))
    barrel(into, 0, 92, 19, colour)
  }
  shape(into).circle(0, 0, 36).fill('#4a1d05')
  shape(into).circle(0, 0, 34.5).fill(gold)
  shape(into)
    .circle(0, 0, 27)
    .fill(mix(colour, '#05082c', 0.7))
  shape(into)
    .circle(0, 0, 25)
    .fill(around(0.4, 0.32, 0.8, [0, mix(colour, '#ffffff', 0.75)], [0.4, colour], [1, mix(colour, '#05082c', 0.6)]))
  star(shape(into), { x: 0, y: 0, outer: 13, inner: 5, points: 4 }, '#fff6d8')
  shape(into).ellipse(-6, -14, 13, 6).fill(white(0.5))
}

/** The stand of a gun at the edge of the water. `y` is that edge. The player's own stand is red. */
export function gunStand(
  into: Container,
  x: number,
  y: number,
  { top, own, wide = 176 }: { top: boolean; own: boolean; wide?: number },
) {
  const inside = group(into, x, y)
  if (top) inside.scale.y = -1
  const half = (inset: number) =>
    shape(inside)
      .moveTo(-wide / 2 + inset, 12)
      .lineTo(-wide / 2 + inset, -26 + inset)
      .bezierCurveTo(-wide / 2 + inset, -52 + inset, -wide * 0.3, -50 + inset, -wide * 0.22, -66 + inset)
      .bezierCurveTo(-wide * 0.12, -84 + inset, wide * 0.12, -84 + inset, wide * 0.22, -66 + inset)
      .bezierCurveTo(wide * 0.3, -50 + inset, wide / 2 - inset, -52 + inset, wide / 2 - inset, -26 + inset)
      .lineTo(wide / 2 - inset, 12)
      .closePath()
  const shadow = half(0).fill({ color: shade, alpha: 0.6 })
  shadow.filters = [new BlurFilter({ strength: 9, quality: 4 })]
  half(0).fill('#3a1a06')
  half(1.5).fill(down([0, '#fff3bd'], [0.2, '#ffce5e'], [0.6, '#c97c1c'], [1, '#8f4c0e']))
  half(5.5).fill(own ? '#4a0a1e' : '#0a0c33')
  half(7).fill(down(...(own ? lacquer : panelBody)))
  half(13).stroke({ width: 1.5, color: own ? '#ffd57a' : '#a0aaff', alpha: own ? 0.55 : 0.25 })
}

/** A bullet that flies to the right. */
export function shot(into: Container, x: number, y: number, turn: number, colour: string) {
  const inside = group(into, x, y, { turn })
  glow(inside, { x: -2, y: 0, width: 120, height: 76, colour, alpha: 0.95 })
  const tail = soft(inside, 3)
  tail
    .moveTo(12, -9)
    .quadraticCurveTo(-40, -7, -92, 0)
    .quadraticCurveTo(-40, 7, 12, 9)
    .closePath()
    .fill({ color: mix(colour, '#ffffff', 0.35), alpha: 0.75 })
  shape(inside).ellipse(4, 0, 21, 10).fill('#fff6d0')
  shape(inside).ellipse(7, 0, 14, 6).fill('#ffffff')
}

/** The net that opens where a bullet hits. */
export function castNet(into: Container, x: number, y: number, size: number, colour: string, turn = 0) {
  const inside = group(into, x, y, { scale: size / 200, turn })
  glow(inside, { x: 0, y: 0, width: 260, colour, alpha: 0.5 })
  const [light, lines] = [mix(colour, '#ffffff', 0.72), 12]
  const at = (i: number, radius: number): [number, number] => [
    Math.cos((i / lines) * Math.PI * 2) * radius,
    Math.sin((i / lines) * Math.PI * 2) * radius,
  ]
  const web = (width: number, color: string, alpha: number) => {
    const drawing = shape(inside)
    for (let i = 0; i < lines; i++) {
      drawing.moveTo(...at(i, 10)).lineTo(...at(i, 96))
      for (const radius of [30, 52, 75, 97]) {
        const [from, to, middle] = [at(i, radius), at(i + 1, radius), at(i + 0.5, radius * (radius > 90 ? 1.05 : 0.9))]
        drawing.moveTo(...from).quadraticCurveTo(...middle, ...to)
      }
    }
    drawing.stroke({ width, color, alpha, cap: 'round' })
  }
  web(5, mix(colour, '#05082c', 0.4), 0.35)
  web(2.4, light, 0.95)
  for (let i = 0; i < lines; i++)
    shape(inside)
      .circle(...at(i, 97), 4.6)
      .fill('#fff6d0')
}

/** Marks the fish at which the gun aims. */
export function aim(into: Container, x: number, y: number, size: number) {
  const inside = group(into, x, y, { scale: size / 100 })
  glow(inside, { x: 0, y: 0, width: 170, colour: '#ff5a3a', alpha: 0.5 })
  for (const [width, color] of [
    [10, '#3a0610'],
    [5.5, '#ffd065'],
  ] as const) {
    const ring = shape(inside)
    for (let i = 0; i < 4; i++) {
      const from = (i * Math.PI) / 2 + 0.24
      ring.moveTo(Math.cos(from) * 42, Math.sin(from) * 42).arc(0, 0, 42, from, from + Math.PI / 2 - 0.48)
      const [dx, dy] = [Math.round(Math.cos((i * Math.PI) / 2)), Math.round(Math.sin((i * Math.PI) / 2))]
      ring.moveTo(dx * 34, dy * 34).lineTo(dx * 54, dy * 54)
    }
    ring.stroke({ width, color, cap: 'round' })
  }
  shape(inside).circle(0, 0, 7).fill('#3a0610').circle(0, 0, 5).fill('#ff5a3a')
}

/** A round button. The dark ring around it shows how much time is left. `draw` adds the sign in its middle. */
export const toolButton = (kind: ButtonKind, size: number, draw?: (into: Container) => void): Drawing => ({
  ...roundButton(kind, size),
  pad: 14,
  draw: into => {
    shape(into)
      .circle(size / 2, size / 2, size / 2 + 7)
      .fill({ color: '#050a2e', alpha: 0.62 })
    roundButton(kind, size).draw(into)
    if (draw) draw(group(into, size / 2, size / 2))
  },
})

/** Two arrows in a circle. They mean that the gun fires by itself. */
export function turningArrows(into: Container, colour = '#fff') {
  const arrows = shape(into)
  for (const start of [0, Math.PI]) {
    arrows
      .moveTo(Math.cos(start + 0.3) * 21, Math.sin(start + 0.3) * 21)
      .arc(0, 0, 21, start + 0.3, start + 2.6)
      .stroke({ width: 6.5, color: colour, cap: 'round' })
    const [x, y] = [Math.cos(start + 2.85), Math.sin(start + 2.85)]
    arrows.poly([x * 21 - y * 13, y * 21 + x * 13, x * 32, y * 32, x * 10, y * 10]).fill(colour)
  }
}

type Sign = (into: Container, alpha: number) => void

export const loudspeaker: Sign = (into, alpha) => void raisedIcon(into, 'speaker-high-volume', 24, 24, 44, { alpha })

export const notes: Sign = (into, alpha) => {
  const inside = group(into, 24, 24)
  inside.alpha = alpha
  for (const [down, colour] of [
    [3, '#0a0c33'],
    [0, '#ffd979'],
  ] as const)
    shape(inside)
      .ellipse(-10, 12 + down, 7, 5.5)
      .ellipse(11, 8 + down, 7, 5.5)
      .poly([
        -6,
        12 + down,
        -6,
        -13 + down,
        18,
        -18 + down,
        18,
        8 + down,
        14.5,
        8 + down,
        14.5,
        -10 + down,
        -2.5,
        -6 + down,
        -2.5,
        12 + down,
      ])
      .fill(colour)
}

/** When the sound is off, a line crosses the sign. */
export const soundSign = (sign: Sign, on: boolean): Drawing => ({
  width: 48,
  height: 48,
  pad: 6,
  draw: into => {
    sign(into, on ? 1 : 0.55)
    if (on) return
    const line = (width: number, colour: string) =>
      shape(into).moveTo(7, 41).lineTo(41, 7).stroke({ width, color: colour, cap: 'round' })
    line(10, '#12153f')
    line(5.5, '#ff6a55')
  },
})
