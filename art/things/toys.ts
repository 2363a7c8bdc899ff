import { type Container, GraphicsPath } from 'pixi.js'
import { mix, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { glow } from '../kit/light'
import { group, shape, star } from '../kit/shape'
import { write } from '../kit/text'

/** The gourd of Bầu Cua. The point is its middle. */
export function gourd(into: Container, x: number, y: number, size: number, turn = 0) {
  const inside = group(group(into, x, y, { turn, scale: size / 128 }), -64, -64)
  const fill = (path: string, colours: ReturnType<typeof down>) =>
    shape(inside).path(new GraphicsPath(path)).fill(colours)
  fill(
    'M64 20C84 20 92 36 86 50C82 58 84 60 92 68C110 88 98 122 64 122C30 122 18 88 36 68C44 60 46 58 42 50C36 36 44 20 64 20Z',
    around(0.36, 0.42, 0.75, [0, '#ffe27a'], [0.45, '#ffad33'], [1, '#d95a12']),
  )
  fill('M62 22C60 10 70 2 84 6L82 13C74 11 69 15 69 22Z', down('#8ee06a', '#2f9a4c'))
  fill('M40 58C54 66 74 66 88 58C86 64 88 66 90 68C72 76 54 76 38 68C42 64 42 62 40 58Z', down('#f0384d', '#b01630'))
  shape(inside).ellipse(46, 88, 8, 14).fill(white(0.45))
  shape(inside).ellipse(53, 36, 5, 8).fill(white(0.5))
}

/** A lottery ball. The point is its middle. */
export function lotteryBall(into: Container, number: string, x: number, y: number, size: number, colour: string) {
  const inside = group(into, x, y, { scale: size / 104 })
  shape(inside)
    .circle(0, 0, 48)
    .fill(around(0.35, 0.3, 0.85, [0, mix(colour, '#ffffff', 0.55)], [0.45, colour], [1, mix(colour, '#000020', 0.45)]))
  shape(inside).circle(0, 0, 28).fill(down('#ffffff', '#e6e2f4'))
  write(inside, number, { x: 0, y: 1 }, { fontSize: 36, fill: '#1a1d4d' })
  shape(inside).ellipse(-14, -32, 15, 7).fill(white(0.6))
}

const fields = ['#ef4b3c', '#ffbd3a', '#22c98f', '#4a8cff', '#9a5cf5', '#ff7eb0', '#22c98f', '#ffbd3a']

/** A wheel of fortune. The point is its middle. */
export function wheel(into: Container, x: number, y: number, size: number, turn = 0) {
  const inside = group(into, x, y, { turn, scale: size / 256 })
  const step = (Math.PI * 2) / fields.length
  const at = (angle: number, radius: number) => [Math.cos(angle) * radius, Math.sin(angle) * radius] as const
  shape(inside).circle(0, 6, 122).fill('#5a2a05')
  shape(inside)
    .circle(0, 0, 122)
    .fill(down('#ffeaa0', '#f0a12d', '#c56d10'))
  fields.forEach((colour, i) => {
    shape(inside)
      .moveTo(0, 0)
      .arc(0, 0, 106, i * step, (i + 1) * step)
      .closePath()
      .fill(colour)
  })
  glow(inside, { x: 0, y: 0, width: 190, alpha: 0.35 })
  shape(inside).circle(0, 0, 101).stroke({ width: 10, color: '#1a0530', alpha: 0.18 })
  const spokes = shape(inside)
  fields.forEach((_, i) => {
    spokes.moveTo(0, 0).lineTo(...at(i * step, 106))
  })
  spokes.stroke({ width: 3, color: '#fff3cf', alpha: 0.9 })
  for (let i = 0; i < 16; i++)
    shape(inside)
      .circle(...at((i * step) / 2, 114), 5)
      .fill(i % 2 ? '#fffbe0' : '#ff7a4a')
  shape(inside).circle(0, 2, 32).fill('#7a3606')
  shape(inside).circle(0, -1, 32).fill(down('#fff2b8', '#f3a62e'))
  star(shape(inside), { x: 0, y: -1, outer: 20, inner: 9, points: 5 }, '#b3202f')
}
