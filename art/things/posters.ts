import type { Container } from 'pixi.js'
import { shade } from '../kit/colours'
import { down, type Stop } from '../kit/gradient'
import { icon, raisedIcon } from '../kit/icon'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'
import { nightBay } from './bay'
import { coin } from './coin'
import { die } from './dice'

interface Poster {
  width: number
  height: number
  colours: readonly Stop[]
  /** What is drawn on `inside` is cut at the edge. What is drawn on `above` can reach over it. */
  picture: (inside: Container, above: Container) => void
}

/** A high picture with a gold edge. */
function poster({ width, height, colours, picture }: Poster): Drawing {
  const draw = (into: Container) => {
    soft(into, 8)
      .roundRect(4, 12, width - 8, height - 8, 30)
      .fill({ color: shade, alpha: 0.65 })
    shape(into)
      .roundRect(0, 0, width, height, 30)
      .fill(down(...colours))
    picture(clipped(into, 0, 0, width, height, 30), into)
    shape(into)
      .roundRect(1.5, 1.5, width - 3, height - 3, 28.5)
      .stroke({ width: 3, fill: down([0, '#fff6d0'], [0.3, '#ffc95a'], [1, '#c9701c']) })
  }
  return { width, height, pad: 20, draw }
}

/** A lantern that hangs on a string. */
export function lantern(into: Container, x: number, y: number, size: number) {
  shape(into)
    .rect(x - 1, 0, 2, y - size * 0.4)
    .fill('#ffd98a')
  glow(into, { x, y, width: size * 2.4, colour: '#ffb04a', alpha: 0.6 })
  icon(into, 'red-paper-lantern', x, y, size)
}

/** The large tile of the dice game. The client shows numbers below the dice. */
export const featured = poster({
  width: 232,
  height: 476,
  colours: ['#ff8152', '#cb2641', '#5c0a34', '#2b0a38'],
  picture: (inside, above) => {
    const x = 116
    rays(inside, { x, y: 190, width: 640, colour: '#ffd08a', alpha: 0.36 })
    glow(inside, { x, y: 190, width: 360, colour: '#ffc46a', alpha: 0.75 })
    shape(above).ellipse(x, 270, 96, 34).fill('#3a0a1e')
    shape(above).ellipse(x, 262, 96, 34).fill(down('#ffe9a0', '#d98a1e'))
    shape(above).ellipse(x, 259, 82, 26).fill(down('#8c1530', '#d83a45'))
    die(above, 5, x - 38, 226, 78, -0.2)
    die(above, 6, x + 40, 232, 78, 0.18)
    die(above, 1, x + 2, 164, 78, 0.04)
    write(
      above,
      'Tài Xỉu',
      { x, y: 62 },
      {
        fontSize: 50,
        fill: down([0, '#fffbe6'], [0.38, '#ffefb0'], [0.62, '#ffc94d'], [1, '#ffb02e']),
        dropShadow: below(3, '#3d0613', 0.85, 2),
      },
    )
  },
})

/** The portal's own banner. Its button lies over the lower part. */
export const banner = poster({
  width: 272,
  height: 552,
  colours: ['#c9a0ff', '#7a3fe6', '#3a1690', '#1b0a4c'],
  picture: (inside, above) => {
    const x = 136
    rays(inside, { x, y: 262, width: 760, colour: '#ffd0ff', alpha: 0.4 })
    glow(inside, { x, y: 262, width: 420, colour: '#ffb8f0', alpha: 0.75 })
    lantern(inside, 38, 60, 62)
    lantern(inside, 236, 46, 76)
    raisedIcon(above, 'wrapped-gift', x, 290, 184)
    coin(above, 52, 352, 62)
    coin(above, 224, 346, 74)
    coin(above, 94, 390, 46)
    coin(above, 186, 396, 52)
    write(above, 'NẠP LẦN ĐẦU', { x, y: 116 }, { fontSize: 28, fill: '#fff3cf', dropShadow: below(3, '#2a1164') })
    write(
      above,
      'X2',
      { x, y: 172 },
      {
        fontSize: 96,
        fill: down([0.3, '#fffdf0'], [0.5, '#ffe38a'], [0.75, '#ffae2b']),
        dropShadow: below(6, '#3a1172'),
      },
    )
  },
})

/** The picture beside the forms of the login popup. A question and a button lie over the lower part. */
export const loginArt: Drawing = {
  width: 330,
  height: 502,
  draw: into => {
    const [x, y] = [165, 196]
    const inside = clipped(into, 0, 0, 330, 502, 24)
    nightBay(group(inside, -500, -110, { scale: 0.72 }))
    shape(inside)
      .rect(0, 0, 330, 502)
      .fill(down('rgba(10,10,50,0)', 'rgba(10,10,50,.25)', 'rgba(10,10,50,.9)'))
    glow(inside, { x, y, width: 420, colour: '#ffb04a', alpha: 0.55 })
    rays(inside, { x, y, width: 520, colour: '#ffd98a', alpha: 0.28 })
    coin(inside, x, y, 170)
    coin(inside, x - 96, 262, 62)
    coin(inside, x + 100, 250, 76)
    raisedIcon(inside, 'red-paper-lantern', 50, 74, 76)
    raisedIcon(inside, 'red-paper-lantern', 284, 60, 60)
    shape(into).roundRect(1, 1, 328, 500, 23).stroke({ width: 2, color: '#8f97ff', alpha: 0.45 })
  },
}
