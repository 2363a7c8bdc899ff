import { type Container, GraphicsPath } from 'pixi.js'
import { white } from '../kit/colours'
import { down } from '../kit/gradient'
import { group, shape } from '../kit/shape'
import { below, write } from '../kit/text'

/** The portal's coin with a Z. The point is its middle. */
export function coin(into: Container, x: number, y: number, size: number) {
  const inside = group(into, x, y, { scale: size / 128 })
  shape(inside).circle(0, 2, 60).fill('#8a4409')
  shape(inside)
    .circle(0, -1, 60)
    .fill(down('#fff2b0', '#ffc23d', '#e08a1a'))
  shape(inside).circle(0, -1, 50).fill(down('#d47d14', '#f2a62a'))
  shape(inside)
    .circle(0, 0.5, 48)
    .fill(down('#ffd45c', '#ffb32e', '#ffcb58'))
  write(
    inside,
    'Z',
    { x: 0, y: 5 },
    {
      fontSize: 84,
      fill: down([0.2, '#fffbe0'], [0.75, '#ffe9a0']),
      dropShadow: below(4, '#9a4c08'),
    },
  )
  const gloss = new GraphicsPath('M-50 -12C-44 -48 -2 -62 32 -48C2 -44 -30 -30 -50 -12Z')
  shape(inside).path(gloss).fill(white(0.5))
}
