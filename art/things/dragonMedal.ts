import type { Container, FillInput } from 'pixi.js'
import { shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { rays } from '../kit/light'
import { shape, soft, star } from '../kit/shape'
import type { Drawing } from '../sheet'

const seal = { width: 144, height: 144 }

function disc(into: Container, face: FillInput) {
  soft(into, 6).circle(72, 80, 64).fill({ color: shade, alpha: 0.7 })
  shape(into).circle(72, 75, 68).fill('#5a2a05')
  shape(into)
    .circle(72, 71, 68)
    .fill(down('#fff3bd', '#ffc95a', '#b0640f'))
  shape(into).circle(72, 71, 58).fill('#5a2a05')
  shape(into).circle(72, 71, 56).fill(face)
}

/** A dragon on a gold and red medal around the point, 120 wide. */
export function dragonMedal(into: Container, x: number, y: number) {
  shape(into)
    .circle(x, y + 4, 60)
    .fill('#5a2a05')
  shape(into)
    .circle(x, y, 60)
    .fill(down('#fff0b0', '#ffc23d', '#c7721a'))
  shape(into)
    .circle(x, y, 51)
    .fill(around(0.5, 0.4, 0.7, '#f4574a', '#7c1230'))
  star(shape(into), { x, y, outer: 47, inner: 22, points: 12 }, { color: '#ffd979', alpha: 0.45 })
  raisedIcon(into, 'dragon', x, y - 4, 116)
}

/** A dragon's seal with a gold rim, to be turned over. */
export const dragonSeal: Drawing = {
  ...seal,
  pad: 12,
  draw: into => {
    disc(into, around(0.5, 0.35, 0.75, '#ff8a6a', '#c22c36', '#6a0f26'))
    raisedIcon(into, 'dragon-face', 72, 70, 88)
    shape(into)
      .ellipse(72, 34, 40, 16)
      .fill(down(white(0.4), white(0)))
  },
}

/** Its back, on which lies what it brings. */
export const turnedSeal: Drawing = {
  ...seal,
  pad: 12,
  draw: into => {
    disc(into, around(0.5, 0.45, 0.7, '#fff3bd', '#ffb32e', '#a8540b'))
    rays(into, { x: 72, y: 70, width: 118, alpha: 0.4 })
  },
}
