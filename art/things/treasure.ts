import type { Container } from 'pixi.js'
import { shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { icon, raisedIcon } from '../kit/icon'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft, star } from '../kit/shape'
import type { Drawing, Sheet } from '../sheet'
import { cardBack, cardSize } from './cards'
import { coin } from './coin'

const wood = down('#c47a3a', '#8a4a20', '#5a2a12')
const iron = down('#fff0b0', '#ffc54a', '#b0640f')

const chest = { width: 168, height: 150 }
const lidHeight = 62
const bodyTop = 70

function chestBody(into: Container) {
  shape(into).roundRect(12, bodyTop, 144, 74, 12).fill('#2c1206')
  shape(into).roundRect(15, bodyTop, 138, 71, 10).fill(wood)
  for (const y of [92, 115])
    shape(into)
      .rect(15, bodyTop + y - 70, 138, 2.5)
      .fill({ color: '#2c1206', alpha: 0.45 })
  for (const x of [15, 131]) shape(into).roundRect(x, bodyTop, 22, 71, 6).fill(iron)
}

function lock(into: Container) {
  shape(into).roundRect(66, 62, 36, 42, 9).fill('#5a2a08')
  shape(into).roundRect(68, 64, 32, 38, 7).fill(iron)
  shape(into).circle(84, 79, 5.5).fill('#5a2a08').roundRect(81.5, 80, 5, 13, 2).fill('#5a2a08')
}

const shadowOf = (into: Container) => soft(into, 8).ellipse(84, 142, 74, 12).fill({ color: shade, alpha: 0.75 })

export const closedChest: Drawing = {
  ...chest,
  pad: 14,
  draw: into => {
    shadowOf(into)
    chestBody(into)
    shape(into).roundRect(8, 14, 152, lidHeight, 30).fill('#2c1206')
    const lid = clipped(into, 11, 17, 146, lidHeight - 5, 28)
    shape(lid)
      .rect(11, 17, 146, lidHeight)
      .fill(down('#e09a52', '#a25c2a', '#6e3616'))
    shape(lid).rect(11, 38, 146, 2.5).fill({ color: '#2c1206', alpha: 0.4 })
    for (const x of [15, 131]) shape(lid).rect(x, 17, 22, lidHeight).fill(iron)
    shape(lid)
      .ellipse(84, 20, 76, 13)
      .fill(down(white(0.42), white(0.02)))
    shape(into).roundRect(8, 66, 152, 10, 5).fill(iron)
    lock(into)
  },
}

function openLid(into: Container) {
  shape(into).roundRect(14, 8, 140, 58, 24).fill('#2c1206')
  shape(into).roundRect(18, 12, 132, 54, 20).fill(down('#6e3616', '#3c1a0a'))
  shape(into)
    .roundRect(16, 10, 136, 56, 22)
    .stroke({ width: 5, fill: down('#fff0b0', '#b0640f') })
}

export const fullChest: Drawing = {
  ...chest,
  pad: 26,
  draw: into => {
    shadowOf(into)
    openLid(into)
    soft(into, 12).ellipse(84, 60, 74, 44).fill({ color: '#ffcf5a', alpha: 0.75 })
    for (const [x, y, size] of [
      [44, 66, 40],
      [124, 66, 40],
      [66, 54, 46],
      [104, 54, 46],
      [84, 66, 48],
    ] as const)
      coin(into, x, y, size)
    icon(into, 'gem-stone', 50, 50, 34, { turn: -0.3 })
    chestBody(into)
    shape(into).roundRect(8, 66, 152, 10, 5).fill(iron)
    lock(into)
  },
}

export const emptyChest: Drawing = {
  ...chest,
  pad: 14,
  draw: into => {
    const old = group(into, 0, 0)
    shadowOf(old)
    openLid(old)
    shape(old).roundRect(18, 52, 132, 26, 8).fill('#140804')
    icon(old, 'spider-web', 50, 40, 46, { alpha: 0.9 })
    chestBody(old)
    shape(old).roundRect(8, 66, 152, 10, 5).fill(iron)
    shape(old).roundRect(12, bodyTop, 144, 74, 12).fill({ color: '#0a0c2a', alpha: 0.4 })
  },
}

const door = { width: 176, height: 300 }

/** An arch as wide as the door. `inset` makes it smaller on all sides. */
function arch(into: Container, inset: number) {
  const [left, right, foot, top] = [inset, door.width - inset, door.height, inset]
  const spring = 92
  return shape(into)
    .moveTo(left, foot)
    .lineTo(left, spring)
    .bezierCurveTo(left, top + 8, left + 34, top, door.width / 2, top)
    .bezierCurveTo(right - 34, top, right, top + 8, right, spring)
    .lineTo(right, foot)
    .closePath()
}

function stones(into: Container) {
  soft(into, 8)
    .ellipse(door.width / 2, door.height, 92, 12)
    .fill({ color: shade, alpha: 0.8 })
  arch(into, 0).fill('#0c1830')
  arch(into, 2).fill(down('#8fa8c8', '#56708f', '#33475f'))
  arch(into, 14).fill('#0b1424')
}

export const closedDoor: Drawing = {
  ...door,
  pad: 16,
  draw: into => {
    stones(into)
    arch(into, 17).fill(down('#c98446', '#8a4a20', '#4e2410'))
    for (const x of [53, 88, 123])
      shape(into)
        .rect(x - 1.5, 24, 3, door.height - 24)
        .fill({ color: '#2c1206', alpha: 0.5 })
    for (const y of [104, 216]) shape(into).roundRect(17, y, 142, 18, 4).fill(iron)
    shape(into).circle(126, 168, 13).stroke({ width: 6, color: '#5a2a08' })
    shape(into).circle(126, 166, 13).stroke({ width: 5, color: '#ffd065' })
  },
}

export const openDoor: Drawing = {
  ...door,
  pad: 16,
  draw: into => {
    stones(into)
    arch(into, 17).fill(around(0.5, 0.5, 0.7, [0, '#fffbe0'], [0.4, '#ffd45c'], [1, '#c8620f']))
    const inside = clipped(into, 20, 40, door.width - 40, door.height - 40, 30)
    rays(inside, { x: 88, y: 150, width: 420, alpha: 0.35 })
  },
}

interface CaveLook {
  /** From the ceiling to the floor. */
  air: readonly [string, string, string]
  light: string
  stone: readonly [roof: string, floor: string]
  rim: string
}

/** A cave with the light of its gold. The client puts chests or doors in front of it. It is drawn at half its size. */
const cave = ({ air, light, stone: [roof, floor], rim }: CaveLook): Drawing => ({
  width: 578,
  height: 290,
  draw: into => {
    const inside = clipped(into, 0, 0, 578, 290, 12)
    shape(inside)
      .rect(0, 0, 578, 290)
      .fill(down(...air))
    glow(inside, { x: 289, y: 170, width: 980, height: 520, colour: light, alpha: 0.42 })
    const stone = soft(inside, 3)
    for (let i = 0; i < 17; i++) {
      const [x, length] = [i * 36 - 4, 26 + ((i * 37) % 41)]
      stone.poly([x - 20, -6, x + 22, -6, x + 3, length])
    }
    stone.fill(roof)
    soft(inside, 3).ellipse(289, 300, 380, 62).fill(floor)
    shape(inside).roundRect(0.75, 0.75, 576.5, 288.5, 12).stroke({ width: 1.5, color: rim, alpha: 0.35 })
  },
})

/** A board below the chests, with space for the amounts. */
export const shelf: Drawing = {
  width: 120,
  height: 58,
  pad: 12,
  borders: [30, 0],
  draw: into => {
    soft(into, 6).roundRect(4, 10, 112, 50, 10).fill({ color: shade, alpha: 0.7 })
    shape(into).roundRect(0, 0, 120, 56, 9).fill('#1e0c05')
    shape(into)
      .roundRect(2, 2, 116, 51, 7)
      .fill(down('#8a4e26', '#5a2c14', '#3a1a0c'))
    shape(into).roundRect(2, 2, 116, 11, 6).fill(down('#d8935a', '#a4622f'))
    for (const x of [13, 107]) shape(into).circle(x, 33, 4).fill('#ffd065')
  },
}

const tall = 1.6
const card = { width: Math.round(cardSize.width * tall), height: Math.round(cardSize.height * tall) }

const lying = (draw: (into: Container) => void): Drawing => ({
  ...card,
  pad: 16,
  draw: into => {
    soft(into, 8)
      .roundRect(4, 10, card.width - 8, card.height - 6, 18)
      .fill({ color: shade, alpha: 0.7 })
    draw(group(into, 0, 0, { scale: tall }))
  },
})

function face(into: Container, colours: readonly [string, string, string], light: string) {
  const { width, height } = cardSize
  shape(into)
    .roundRect(0, 0, width, height, 12)
    .fill(down(...colours))
  const inside = clipped(into, 0, 0, width, height, 12)
  rays(inside, { x: width / 2, y: height / 2, width: 260, colour: light, alpha: 0.4 })
  glow(inside, { x: width / 2, y: height / 2, width: 150, colour: light, alpha: 0.5 })
  shape(into)
    .roundRect(2, 2, width - 4, height - 4, 10)
    .stroke({ width: 4, fill: down('#fff6d0', '#ffc95a', '#b0640f') })
}

export const hiddenCard = lying(cardBack)

export const winningCard = lying(into => {
  face(into, ['#8af5c8', '#17a67c', '#06443f'], '#e8ffe0')
  coin(into, cardSize.width / 2, cardSize.height / 2, 74)
  star(shape(into), { x: 22, y: 24, outer: 11, inner: 5, points: 4 }, '#fff3bd')
  star(shape(into), { x: 90, y: 132, outer: 11, inner: 5, points: 4 }, '#fff3bd')
})

export const losingCard = lying(into => {
  face(into, ['#5a5f9e', '#2a2e68', '#12143a'], '#8f97ff')
  raisedIcon(into, 'skull-and-crossbones', cardSize.width / 2, cardSize.height / 2, 78)
})

/**
 * The bonus cave of a slot, in a sheet of its own. The picture is large and dark: with the usual quality, squares would be
 * visible in it.
 */
export const caveSheet = (game: string, look: CaveLook): Sheet => ({
  scale: 1.5,
  quality: 100,
  drawings: { [`${game}-bonus`]: cave(look) },
})
