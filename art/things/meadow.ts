import { BlurFilter, type Container } from 'pixi.js'
import { mix, shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { icon } from '../kit/icon'
import { dice, land } from '../kit/landscape'
import { glow } from '../kit/light'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

const { left, top, width, height } = land
const [right, foot] = [left + width, top + height]

/** A round tree in moonlight. */
function tree(into: Container, x: number, y: number, size: number, colour: string, seed: number) {
  const random = dice(seed)
  const inside = group(into, x, y, { scale: size / 100 })
  shape(inside)
    .moveTo(-6, 0)
    .quadraticCurveTo(-2, -30, -4, -56)
    .lineTo(4, -56)
    .quadraticCurveTo(2, -30, 7, 0)
    .closePath()
    .fill(mix(colour, '#0a0626', 0.5))
  const clumps = [
    [0, -96, 22],
    [-17, -88, 19],
    [18, -86, 20],
    [-31, -70, 18],
    [32, -70, 19],
    [-20, -58, 17],
    [20, -56, 18],
    [0, -66, 30],
  ] as const
  const crown = shape(inside)
  const places = clumps.map(
    ([dx, dy, r]) => [dx + random() * 5, dy + random() * 6, r * (0.92 + random() * 0.2)] as const,
  )
  for (const place of places) crown.circle(...place).fill(colour)
  for (const [cx, cy, r] of places.slice(0, 5))
    shape(inside)
      .circle(cx, cy, r)
      .fill(down([0, mix(colour, '#c8e8ff', 0.3)], [0.5, colour], [1, colour]))
}

/** The forest repeats after this length. Four pieces are as long as the road. */
export const woodsLength = 1055

/** A row of trees. Its right end fits its left end. */
function row(into: Container, y: number, size: number, count: number, colour: string, seed: number, blur = 0) {
  const random = dice(seed)
  const trees = group(into, 0, 0)
  for (let i = 0; i < count; i++) {
    const [x, low, tall] = [((i + random() * 0.5) * woodsLength) / count, random() * 14, 0.75 + random() * 0.5]
    for (const turn of [-woodsLength, 0, woodsLength])
      if (Math.abs(x + turn - woodsLength / 2) < woodsLength / 2 + size)
        tree(trees, x + turn, y + low, size * tall, colour, seed + i * 31 + 400)
  }
  if (blur) trees.filters = [new BlurFilter({ strength: blur, quality: 3 })]
}

/** A mushroom on which the bunny lands. (0, 0) is the top of its cap. */
export function toadstool(
  into: Container,
  x: number,
  y: number,
  state: 'fresh' | 'under' | 'left' = 'fresh',
  scale = 1,
) {
  const inside = group(into, x, y, { scale })
  const sunk = state === 'under' ? 9 : 0
  const [light, red, dark] = state === 'left' ? ['#b8a2e8', '#7a62c0', '#3a2a78'] : ['#ff9a80', '#ec3f4a', '#8a1238']
  soft(inside, 5).ellipse(0, 88, 46, 9).fill({ color: '#050a20', alpha: 0.6 })
  shape(inside)
    .moveTo(-15, 34)
    .quadraticCurveTo(-13, 66, -23, 88)
    .quadraticCurveTo(0, 96, 23, 88)
    .quadraticCurveTo(13, 66, 15, 34)
    .closePath()
    .fill(down('#b99ad0', '#fff4e2', '#d3b8dc'))
  const cap = group(inside, 0, sunk)
  if (sunk) cap.scale.set(1.08, 0.84)
  shape(cap)
    .moveTo(-54, 36)
    .bezierCurveTo(-56, 10, -34, 0, 0, 0)
    .bezierCurveTo(34, 0, 56, 10, 54, 36)
    .bezierCurveTo(46, 50, -46, 50, -54, 36)
    .closePath()
    .fill(down([0, light], [0.35, red], [1, dark]))
  shape(cap)
    .ellipse(0, 41, 40, 6.5)
    .fill({ color: '#ffe9d8', alpha: state === 'left' ? 0.35 : 0.75 })
  for (const [dx, dy, w, h] of [
    [-28, 17, 10, 7],
    [2, 11, 13, 7.5],
    [32, 20, 8.5, 6.5],
    [-8, 29, 7, 4.5],
    [18, 31, 6, 4],
  ] as const)
    shape(cap)
      .ellipse(dx, dy, w, h)
      .fill({ color: '#fff6e6', alpha: state === 'left' ? 0.5 : 0.95 })
  shape(cap).ellipse(-4, 5, 34, 4).fill(white(0.35))
}

/** The sky does not move behind the forest. */
export function nightSky(into: Container) {
  const random = dice(21)
  shape(into)
    .rect(left, top, width, height)
    .fill(
      down([0, '#0c1046'], [0.2, '#1a1c70'], [0.42, '#4a37a6'], [0.6, '#9a58bd'], [0.72, '#ef8f9f'], [0.76, '#ffc49a']),
    )
  for (let i = 0; i < 90; i++)
    shape(into)
      .circle(left + random() * width, top + random() * 380, 0.7 + random() * 1.5)
      .fill({ color: '#fff8e0', alpha: 0.25 + random() * 0.55 })
  glow(into, { x: 430, y: 236, width: 680, colour: '#c9b6ff', alpha: 0.55 })
  shape(into)
    .circle(430, 236, 58)
    .fill(around(0.4, 0.35, 0.7, [0, '#fffdf0'], [0.6, '#ffeec2'], [1, '#f0c98e']))
  for (const [x, y, r] of [
    [414, 222, 9],
    [452, 246, 12],
    [428, 264, 7],
    [456, 212, 5],
  ] as const)
    shape(into).circle(x, y, r).fill({ color: '#e0b87a', alpha: 0.35 })
  const clouds = soft(into, 7)
  for (const [x, y, w] of [
    [330, 330, 190],
    [420, 342, 140],
    [720, 300, 170],
    [800, 314, 130],
    [120, 250, 150],
  ] as const)
    clouds.ellipse(x, y, w * 0.6, w * 0.1).fill({ color: '#e8b8e8', alpha: 0.3 })

  const far = soft(into, 2)
  far.moveTo(left - 40, 560)
  for (let x = left - 40; x <= right + 40; x += 20) far.lineTo(x, 490 - Math.sin(x / 190) * 44 - Math.sin(x / 83) * 16)
  far
    .lineTo(right + 40, foot + 40)
    .lineTo(left - 40, foot + 40)
    .closePath()
    .fill(down('#7a52b4', '#4a3a9c'))
}

const woodsTop = 400

/** Trees and grass that move past while the bunny hops. */
export const woods: Drawing = {
  width: woodsLength,
  height: foot - woodsTop,
  pad: 0,
  draw: into => {
    const inside = group(into, 0, -woodsTop)
    const random = dice(21)
    row(inside, 566, 104, 17, '#5a48b0', 5, 1.2)
    shape(inside).rect(0, 470, woodsLength, 200).fill(down('rgba(240,170,220,0)', 'rgba(236,160,214,.36)'))
    row(inside, 652, 150, 11, '#3a4aa2', 14)
    shape(inside).rect(0, 540, woodsLength, 130).fill(down('rgba(150,120,220,0)', 'rgba(190,140,226,.4)'))

    const ground = (x: number) => 664 - Math.sin((x / woodsLength) * 2 * Math.PI) * 8
    const grass = shape(inside).moveTo(0, foot)
    for (let x = 0; x <= woodsLength; x += 5) grass.lineTo(x, ground(x))
    grass
      .lineTo(woodsLength, foot)
      .closePath()
      .fill(down([0, '#5fe0a4'], [0.06, '#27a583'], [0.35, '#12706f'], [1, '#08304e']))
    for (let i = 0; i < 130; i++) {
      const x = 8 + random() * (woodsLength - 20)
      const y = ground(x) + 4 + random() * 90
      const long = 7 + random() * 12
      shape(inside)
        .moveTo(x - 2, y)
        .quadraticCurveTo(x, y - long * 0.6, x + 4, y - long)
        .quadraticCurveTo(x + 3, y - long * 0.4, x + 2, y)
        .closePath()
        .fill({ color: mix('#7af0b0', '#0c5c66', (y - 656) / 118), alpha: 0.8 })
    }
  },
}

/** A paper lantern that rises into the night. */
export function lantern(into: Container, x: number, y: number, size: number) {
  glow(into, { x, y, width: size * 4.4, colour: '#ff9a3a', alpha: 0.75 })
  shape(into)
    .roundRect(x - size * 0.4, y - size * 0.5, size * 0.8, size, size * 0.22)
    .fill(down('#ffb45a', '#ffd98a', '#fff3c0'))
  shape(into)
    .roundRect(x - size * 0.26, y + size * 0.42, size * 0.52, size * 0.12, 2)
    .fill('#e8742a')
}

const frontHeight = 90

/** Grass and flowers in front of everything. They move past, too. */
export const front: Drawing = {
  width: woodsLength,
  height: frontHeight,
  pad: 0,
  draw: into => {
    const random = dice(77)
    const blades = shape(into)
    const step = woodsLength / 117
    for (let i = 0; i < 117; i++) {
      const [x, high, lean] = [i * step, 26 + random() * 44, (random() - 0.4) * 26]
      for (const turn of [-woodsLength, 0, woodsLength])
        if (Math.abs(x + turn - woodsLength / 2) < woodsLength / 2 + 30)
          blades
            .moveTo(x + turn - 7, frontHeight)
            .quadraticCurveTo(x + turn - 2, frontHeight - high * 0.5, x + turn + lean, frontHeight - high)
            .quadraticCurveTo(x + turn + 5, frontHeight - high * 0.4, x + turn + 8, frontHeight)
            .closePath()
    }
    blades.fill(down('#16807a', '#06283f'))
    for (const [name, x, y, size, turn] of [
      ['tulip', 120, 46, 54, -0.12],
      ['blossom', 248, 62, 46, 0.1],
      ['tulip', 646, 60, 48, 0.1],
      ['blossom', 832, 66, 44, -0.1],
    ] as const)
      icon(into, name, x, y, size, { turn })
  },
}

export function littleChest(into: Container, x: number, y: number, size: number, golden: boolean, open = false) {
  const inside = group(into, x, y, { scale: size / 100 })
  const [light, body, dark, band] = golden
    ? ['#fff0a8', '#ffbd3a', '#c56a10', '#d9303f']
    : ['#e0a060', '#a8622e', '#5a2a12', '#ffc54a']
  soft(inside, 4).ellipse(0, 40, 44, 7).fill({ color: shade, alpha: 0.6 })
  shape(inside)
    .roundRect(-46, -6, 92, 46, 9)
    .fill(mix(dark, '#000000', 0.5))
  shape(inside).roundRect(-43, -5, 86, 42, 7).fill(down(body, dark))
  if (open) {
    shape(inside)
      .roundRect(-45, -42, 90, 34, 15)
      .fill(mix(dark, '#000000', 0.5))
    shape(inside)
      .roundRect(-41, -38, 82, 30, 12)
      .fill(down(mix(dark, '#000000', 0.35), '#1c0a06'))
    shape(inside)
      .roundRect(-43, -40, 86, 32, 13)
      .stroke({ width: 4, fill: down(light, body) })
  } else {
    shape(inside)
      .roundRect(-48, -40, 96, 38, 18)
      .fill(mix(dark, '#000000', 0.5))
    shape(inside)
      .roundRect(-45, -37, 90, 33, 15)
      .fill(down(light, body, dark))
    shape(inside).ellipse(0, -30, 36, 4.5).fill(white(0.45))
  }
  for (const side of [-1, 1])
    shape(inside)
      .roundRect(side * 30 - 6, -6, 12, 43, 3)
      .fill(band)
  shape(inside)
    .roundRect(-47, -8, 94, 7, 3.5)
    .fill(golden ? '#fff3bd' : '#ffc54a')
  shape(inside)
    .roundRect(-10, -14, 20, 25, 5)
    .fill('#5a2a08')
    .roundRect(-8, -12, 16, 21, 4)
    .fill(golden ? '#d9303f' : '#ffd065')
  shape(inside)
    .circle(0, -3, 3.2)
    .fill(golden ? '#fff3bd' : '#5a2a08')
    .rect(-1.4, -2, 2.8, 8)
    .fill(golden ? '#fff3bd' : '#5a2a08')
}
