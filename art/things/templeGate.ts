import type { Container } from 'pixi.js'
import { around, down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { dice, halfLand, land } from '../kit/landscape'
import { glow, rays } from '../kit/light'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

const gold = down('#fff3bd', '#ffc95a', '#b0640f')

const redTiles = ['#d8552c', '#8f1f22', '#4a0c16'] as const

/** A roof with corners that turn up. The point is the middle of its lower edge. */
export function roof(
  into: Container,
  x: number,
  y: number,
  wide: number,
  high: number,
  colours: readonly string[] = redTiles,
) {
  const outline = () =>
    shape(into)
      .moveTo(x - wide / 2, y - high * 0.5)
      .quadraticCurveTo(x - wide * 0.36, y - high * 0.2, x - wide * 0.29, y - high)
      .lineTo(x + wide * 0.29, y - high)
      .quadraticCurveTo(x + wide * 0.36, y - high * 0.2, x + wide / 2, y - high * 0.5)
      .quadraticCurveTo(x + wide * 0.42, y, x + wide * 0.32, y)
      .lineTo(x - wide * 0.32, y)
      .quadraticCurveTo(x - wide * 0.42, y, x - wide / 2, y - high * 0.5)
      .closePath()
  outline().fill(down(...colours))
  const tiles = shape(into)
  for (let i = -8; i <= 8; i++)
    tiles.moveTo(x + i * wide * 0.033, y - high * 0.94).lineTo(x + i * wide * 0.039, y - high * 0.06)
  tiles.stroke({ width: high * 0.05, color: '#ffb45a', alpha: 0.3 })
  outline().stroke({ width: high * 0.07, fill: gold, join: 'round' })
  shape(into)
    .roundRect(x - wide * 0.31, y - high * 1.1, wide * 0.62, high * 0.18, high * 0.09)
    .fill(gold)
}

function lantern(into: Container, x: number, y: number, size: number, cord: number) {
  shape(into)
    .rect(x - size * 0.012, y - cord, size * 0.024, cord - size * 0.4)
    .fill('#ffc95a')
  glow(into, { x, y, width: size * 2.6, colour: '#ff8a2a', alpha: 0.6 })
  raisedIcon(into, 'red-paper-lantern', x, y, size)
}

/** The gate of a temple, 560 wide and 500 high. The point is the middle of its lower edge. */
function gate(into: Container, x: number, y: number, scale: number) {
  const inside = group(into, x, y, { scale })
  glow(inside, { x: 0, y: -170, width: 760, height: 620, colour: '#ffb347', alpha: 0.6 })
  for (const [at, high] of [
    [-222, 270],
    [-96, 340],
    [96, 340],
    [222, 270],
  ] as const) {
    shape(inside)
      .rect(at - 15, -high, 30, high)
      .fill(down('#e2502e', '#b32a26', '#6a1219'))
    shape(inside)
      .rect(at - 10, -high, 6, high)
      .fill({ color: '#ffd9a0', alpha: 0.3 })
    shape(inside)
      .roundRect(at - 24, -30, 48, 30, 5)
      .fill(gold)
  }
  for (const [at, wide, up] of [
    [-159, 158, 258],
    [159, 158, 258],
    [0, 226, 326],
  ] as const) {
    shape(inside)
      .rect(at - wide / 2, -up, wide, 44)
      .fill(down('#1f8a72', '#0c4a44'))
    shape(inside)
      .rect(at - wide / 2, -up, wide, 44)
      .stroke({ width: 4, fill: gold })
  }
  roof(inside, -176, -268, 240, 62)
  roof(inside, 176, -268, 240, 62)
  roof(inside, 0, -346, 370, 80)
  shape(inside).roundRect(-38, -334, 76, 60, 8).fill('#7c1a1c').stroke({ width: 5, fill: gold })
  raisedIcon(inside, 'coin', 0, -304, 44)
  for (const at of [-159, 159]) lantern(inside, at, -170, 62, 50)
}

/** A cloud as in old pictures: round parts with a golden line in each. */
function cloud(into: Container, x: number, y: number, scale: number, alpha = 1) {
  const inside = group(into, x, y, { scale })
  inside.alpha = alpha
  const heads = [
    [-118, 4, 34],
    [-66, -22, 50],
    [4, -44, 66],
    [74, -18, 48],
    [124, 6, 32],
  ] as const
  const body = (wider: number) => {
    const drawing = shape(inside)
    for (const [at, up, size] of heads) drawing.circle(at, up, size + wider)
    return drawing.roundRect(-170 - wider, 6 - wider, 340 + 2 * wider, 34 + 2 * wider, 17 + wider)
  }
  body(4).fill('#ffd065')
  body(0).fill('#b93a28')
  for (const [at, up, size] of heads) {
    shape(inside)
      .circle(at, up, size - 1)
      .fill(down('#f58a42', '#c8412a', '#b93a28'))
    const curl = shape(inside).moveTo(at + size * 0.62, up)
    for (let i = 1; i <= 30; i++) {
      const [turn, far] = [(i / 30) * 8.6, size * (0.62 - i * 0.017)]
      curl.lineTo(at + Math.cos(turn) * far, up - Math.sin(turn) * far)
    }
    curl.stroke({ width: 3.5, color: '#ffd98a', alpha: 0.85, cap: 'round' })
  }
  shape(inside).roundRect(-168, 14, 336, 24, 12).fill(down('#b93a28', '#8f2422'))
}

function sun(into: Container, x: number, y: number, size: number) {
  rays(into, { x, y, width: size * 7, colour: '#ffb85a', alpha: 0.3 })
  glow(into, { x, y, width: size * 5.4, colour: '#ffb347', alpha: 0.7 })
  shape(into)
    .circle(x, y, size)
    .fill(around(0.5, 0.45, 0.55, [0, '#fff6cf'], [0.7, '#ffd667'], [1, '#ffae42']))
}

function sparks(into: Container, count: number, wide: number, high: number, size: number) {
  const random = dice(8)
  for (let i = 0; i < count; i++)
    shape(into)
      .circle(random() * wide, random() * high, size * (0.4 + random()))
      .fill({ color: '#ffe6a0', alpha: 0.2 + random() * 0.5 })
}

const { left, top, width, height } = land

/** The temple of the god of wealth on New Year's Eve. There is a gate at the side, where no reels cover it. */
export const temple = halfLand(into => {
  shape(into)
    .rect(left, top, width, height)
    .fill(
      down([0, '#3a0713'], [0.22, '#7c1a1c'], [0.5, '#c8412a'], [0.7, '#ee8a3a'], [0.78, '#a32c24'], [1, '#3a0713']),
    )
  sun(into, 1337, 190, 140)
  sparks(group(into, left, top), 90, width, height * 0.7, 2)
  for (const [x, y, scale, alpha] of [
    [60, 420, 0.8, 0.55],
    [420, 300, 1, 0.5],
    [800, 440, 0.9, 0.5],
    [1090, 300, 0.7, 0.6],
    [1500, 290, 0.8, 0.7],
  ] as const)
    cloud(into, x, y, scale, alpha)
  gate(into, 1330, 690, 0.95)
  gate(into, 560, 640, 0.8)
  shape(into)
    .rect(left, 632, width, top + height - 632)
    .fill(down('#a8342a', '#5a0f18', '#2a040d'))
  for (const [x, y, scale] of [
    [-60, 660, 1.1],
    [250, 690, 0.9],
    [560, 676, 1],
    [900, 694, 1.1],
    [1170, 724, 0.9],
    [1490, 700, 1.1],
  ] as const)
    cloud(into, x, y, scale)
  soft(into, 30)
    .rect(left - 60, 740, width + 120, 260)
    .fill({ color: '#2a040d', alpha: 0.75 })
  shape(into).rect(left, top, width, 260).fill(down('rgba(42,4,13,.85)', 'rgba(42,4,13,0)'))
  for (const [x, y, size] of [
    [36, 150, 84],
    [1142, 120, 74],
    [1526, 150, 92],
  ] as const)
    lantern(into, x, y, size, y - top)
})

const upright = { width: 1400, height: 3060 }

/** The same evening for upright windows. The roofs of the gate can be seen above the reels. */
export const uprightTemple: Drawing = {
  width: upright.width / 2,
  height: upright.height / 2,
  pad: 0,
  draw: whole => {
    const into = group(whole, 0, 0, { scale: 0.5 })
    const { width, height } = upright
    shape(into)
      .rect(0, 0, width, height)
      .fill(
        down([0, '#3a0713'], [0.14, '#7c1a1c'], [0.34, '#d84f2c'], [0.5, '#ee8a3a'], [0.58, '#a32c24'], [1, '#2a040d']),
      )
    sun(into, 700, 520, 230)
    sparks(into, 120, width, 1500, 4)
    for (const [x, y, scale, alpha] of [
      [180, 620, 1.3, 0.6],
      [1220, 560, 1.4, 0.6],
      [90, 1000, 1.5, 0.6],
      [1320, 1040, 1.5, 0.6],
    ] as const)
      cloud(into, x, y, scale, alpha)
    gate(into, 700, 1620, 2.4)
    for (const [x, y, scale] of [
      [240, 1700, 2],
      [1180, 1720, 2.1],
      [700, 1780, 2],
      [120, 1960, 1.7],
      [1290, 1990, 1.8],
    ] as const)
      cloud(into, x, y, scale)
    shape(into)
      .rect(0, 1700, width, height - 1700)
      .fill(down([0, 'rgba(42,4,13,0)'], [0.3, 'rgba(42,4,13,.7)'], [1, 'rgba(42,4,13,.95)']))
    shape(into).rect(0, 0, width, 600).fill(down('rgba(42,4,13,.8)', 'rgba(42,4,13,0)'))
    for (const [x, y, size] of [
      [110, 560, 170],
      [1290, 560, 170],
    ] as const)
      lantern(into, x, y, size, y)
  },
}
