import { type Container, GraphicsPath } from 'pixi.js'
import { goldRim, shade, white } from '../kit/colours'
import { around, down, type Stop } from '../kit/gradient'
import { icon, raisedIcon } from '../kit/icon'
import { rays } from '../kit/light'
import { clipped, group, shape, soft, star } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'
import { coin } from './coin'

interface Metal {
  rim: Stop[]
  /** The colours behind the number. */
  field: [string, string, string]
  leaf: [string, string]
  number: [string, string]
}

/** A better metal after every third level. */
const metals: readonly Metal[] = [
  {
    rim: ['#ffe0c2', '#d98a52', '#8a4218', '#c87a42', '#5d270b'],
    field: ['#c46a3a', '#8a3d1c', '#53200d'],
    leaf: ['#f0b083', '#8f4a22'],
    number: ['#fff1e2', '#ffc79a'],
  },
  {
    rim: ['#ffffff', '#ccd4f4', '#7b86ba', '#bcc5ea', '#4f578c'],
    field: ['#7f8cc9', '#4d5896', '#2c3468'],
    leaf: ['#eef1ff', '#7d88bf'],
    number: ['#ffffff', '#d5dcfb'],
  },
  {
    rim: goldRim,
    field: ['#f0682f', '#b92a33', '#6b1030'],
    leaf: ['#ffe694', '#d5821a'],
    number: ['#fffbe6', '#ffc94d'],
  },
  {
    rim: goldRim,
    field: ['#35d9a4', '#0c8c6b', '#04433d'],
    leaf: ['#ffe694', '#d5821a'],
    number: ['#fffbe6', '#ffd668'],
  },
  {
    rim: goldRim,
    field: ['#c07bff', '#6f34d6', '#2d1173'],
    leaf: ['#fff0b0', '#e08f1c'],
    number: ['#fffbe6', '#ffd668'],
  },
]

const levelsEach = 3
const shieldPath =
  'M0 -45C13 -36 28 -33 41 -33L41 6C41 28 21 43 0 53C-21 43 -41 28 -41 6L-41 -33C-28 -33 -13 -36 0 -45Z'

const shield = (into: Container, scale: number) =>
  shape(group(into, 0, 0, { scale })).path(new GraphicsPath(shieldPath))

/** A branch with leaves at both sides. It gets longer with every level. */
function laurel(into: Container, leaves: number, [light, dark]: Metal['leaf']) {
  for (const side of [-1, 1])
    for (let i = 0; i < leaves; i++) {
      const angle = 2.62 - i * 0.36
      const leaf = group(into, side * Math.sin(angle) * 51, 4 - Math.cos(angle) * 50, {
        turn: side * (angle - 0.62),
      })
      const path = new GraphicsPath('M0 13C-11 5 -9 -8 0 -17C9 -8 11 5 0 13Z')
      shape(leaf).path(path).fill(down(light, dark)).stroke({ width: 1.6, color: '#2a1204', alpha: 0.55 })
    }
}

/** The badge of a VIP level: a shield with its number. Higher levels have more decoration. */
export const vipBadge = (level: number): Drawing => ({
  width: 132,
  height: 132,
  pad: 6,
  draw: into => {
    const tier = Math.floor((level - 1) / levelsEach)
    const step = (level - 1) % levelsEach
    const { rim, field, leaf, number } = metals[tier]!
    const middle = group(into, 66, 68)
    const shadow = soft(group(middle, 0, 7), 6)
    shadow.path(new GraphicsPath(shieldPath)).fill({ color: shade, alpha: 0.7 })
    laurel(middle, 3 + step, leaf)
    shield(middle, 1.06).fill('#2c1206')
    shield(middle, 1.02).fill(down(...rim))
    shield(middle, 0.86).fill('#1a0a12')
    shield(middle, 0.82).fill(down(...field))
    shield(middle, 0.77).stroke({ width: 1.6, color: '#fff3cf', alpha: 0.35 })
    const gloss = new GraphicsPath('M0 -34C11 -27 22 -25 32 -25L32 -2C12 6 -12 6 -32 -2L-32 -25C-22 -25 -11 -27 0 -34Z')
    shape(middle)
      .path(gloss)
      .fill(down(white(0.34), white(0.03)))
    write(
      middle,
      String(level),
      { x: 0, y: 5, maxWidth: 58 },
      { fontSize: 54, fill: down([0.2, number[0]], [0.8, number[1]]), dropShadow: below(3.5, '#16060f', 0.75) },
    )
    if (tier >= 2) raisedIcon(middle, 'crown', 0, -46, 40)
    else star(shape(middle), { x: 0, y: -42, outer: 12, inner: 5.4, points: 5 }, down('#fff7d0', '#ffb02e'))
  },
})

/** The ground behind the player's own level: gold light at the left, and a dark part that can be stretched. */
export const vipStage: Drawing = {
  width: 440,
  height: 172,
  borders: [380, 40, 30, 40],
  draw: into => {
    const inside = clipped(into, 0, 0, 440, 172, 26)
    shape(inside)
      .rect(0, 0, 440, 172)
      .fill(down([0, '#5a35bd'], [0.5, '#3a2492'], [1, '#1f1c69']))
    const light = around(0.5, 0.5, 0.5, [0, '#ffc445'], [0.35, 'rgba(255,150,40,.75)'], [1, 'rgba(200,80,60,0)'])
    shape(inside).circle(104, 88, 250).fill(light)
    rays(inside, { x: 104, y: 88, width: 560, colour: '#ffd873', alpha: 0.42 })
    for (const [x, y, size] of [
      [20, 26, 5],
      [28, 142, 4],
      [190, 22, 5],
    ] as const)
      star(shape(inside), { x, y, outer: size * 1.8, inner: size * 0.5, points: 4 }, white(0.7))
    shape(into)
      .roundRect(1.25, 1.25, 437.5, 169.5, 24.75)
      .stroke({ width: 2.5, fill: down('#ffe7a0', '#c98024') })
  },
}

const tile = (fill: Stop[], rim: Stop[], rimWidth: number): Drawing => ({
  width: 72,
  height: 200,
  pad: 14,
  borders: [28, 64],
  draw: into => {
    soft(into, 6).roundRect(2, 7, 68, 196, 24).fill({ color: shade, alpha: 0.6 })
    shape(into)
      .roundRect(0, 0, 72, 200, 24)
      .fill(down(...fill))
    shape(into)
      .roundRect(rimWidth / 2, rimWidth / 2, 72 - rimWidth, 200 - rimWidth, 24 - rimWidth / 2)
      .stroke({ width: rimWidth, fill: down(...rim) })
  },
})

/** The ground of a benefit: one for later, one that can be taken now, and one that the player has. */
export const vipTiles = {
  'vip-tile': tile(['#3b41a8', '#282d86', '#1f2370'], ['rgba(200,208,255,.55)', 'rgba(120,130,230,.25)'], 2),
  'vip-tile-ready': tile(['#7a45d8', '#4a2aa8', '#2c2184'], goldRim, 3.5),
  'vip-tile-done': tile(['#1c2062', '#171a52', '#13164a'], ['rgba(110,120,210,.4)', 'rgba(110,120,210,.2)'], 2),
}

/** The line that connects the levels. `done` is for the part that the player has reached. */
export const vipRoad = (done: boolean): Drawing => ({
  width: 24,
  height: 14,
  borders: [9, 2],
  draw: into => {
    shape(into)
      .roundRect(0, 0, 24, 14, 7)
      .fill(done ? down('#fff0a8', '#ffc53f', '#f08a1a') : down('#080a2b', '#10134a'))
    shape(into)
      .roundRect(1, 1, 22, 12, 6)
      .stroke({ width: 2, color: done ? '#fff6cf' : '#5a63cc', alpha: done ? 0.6 : 0.7 })
  },
})

function scratchCard(into: Container, x: number, y: number, turn: number, colours: [string, string]) {
  const card = group(into, x, y, { turn })
  soft(card, 4).roundRect(-50, -28, 100, 66, 9).fill({ color: shade, alpha: 0.55 })
  shape(card)
    .roundRect(-50, -33, 100, 66, 9)
    .fill(down(...colours))
  shape(card)
    .roundRect(-49, -32, 98, 64, 8)
    .stroke({ width: 2, fill: down(white(0.8), white(0.15)) })
  shape(card).roundRect(-41, 8, 58, 15, 4).fill(down('#f4f4fb', '#a6abc8'))
  return card
}

/** Phone cards with a bonus. */
export const vipCards: Drawing = {
  width: 170,
  height: 112,
  pad: 6,
  draw: into => {
    scratchCard(into, 68, 50, -0.22, ['#6fe0ff', '#1763c9'])
    const front = scratchCard(into, 96, 62, 0.08, ['#ff9d6b', '#c4253f'])
    write(
      front,
      '25%',
      { x: -2, y: -12 },
      { fontSize: 34, fill: down('#fffbe6', '#ffd668'), dropShadow: below(2, '#5a0d24') },
    )
    coin(into, 148, 88, 40)
  },
}

/** The prize of a quarter of the year: a cup with coins. */
export const vipPrize: Drawing = {
  width: 170,
  height: 112,
  pad: 6,
  draw: into => {
    raisedIcon(into, 'trophy', 85, 52, 104)
    coin(into, 34, 88, 42)
    coin(into, 136, 86, 46)
    coin(into, 62, 98, 28)
    icon(into, 'sparkles', 136, 24, 34)
  },
}

/** Money that a player can borrow. */
export const vipLoan: Drawing = {
  width: 170,
  height: 112,
  pad: 6,
  draw: into => {
    raisedIcon(into, 'money-bag', 78, 54, 104)
    coin(into, 128, 84, 50)
    coin(into, 40, 94, 32)
  },
}
