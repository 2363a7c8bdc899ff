import type { Container } from 'pixi.js'
import { around, down, type Stop } from '../kit/gradient'
import { dice, type Hill, halfLand, hill, land } from '../kit/landscape'
import { glow, rays } from '../kit/light'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'
import { roof } from './templeGate'

const gold = down('#fff3bd', '#ffc95a', '#b0640f')
const stone = down('#d9c48a', '#8f8a5c', '#4a5c44')
const jadeTiles = ['#4fd09a', '#157a5c', '#063f3d'] as const

const sky: readonly Stop[] = [
  [0, '#04231f'],
  [0.2, '#0d5247'],
  [0.45, '#3f9c6c'],
  [0.68, '#b9dd7c'],
  [0.82, '#fff0b4'],
  [1, '#ffe08a'],
]

/** Light that lies in the valleys, so that each ridge stands clear of the one behind it. */
const mist = (into: Container, y: number, high: number, alpha: number, [left, wide]: readonly [number, number]) =>
  shape(into)
    .rect(left, y, wide, high)
    .fill(down('rgba(226,246,190,0)', `rgba(226,246,190,${alpha})`))

type Point = readonly [x: number, y: number]

/** A wall with battlements from tower to tower, as a dragon's back, on the ridge that carries it. */
function rampart(into: Container, towers: readonly Point[], high: number, foot: number) {
  const [first, last] = [towers[0]!, towers.at(-1)!]
  shape(into)
    .poly([...towers.flat(), last[0], foot, first[0], foot])
    .fill(down('#4fae74', '#1c7a58', '#12624e'))
  // Spurs run down from the towers.
  for (const [x, y] of towers)
    shape(into)
      .moveTo(x, y)
      .quadraticCurveTo(x + high * 2, y + (foot - y) * 0.5, x + high * 5, foot)
      .lineTo(x - high * 0.6, foot)
      .quadraticCurveTo(x + high * 0.4, y + (foot - y) * 0.5, x, y)
      .fill(down('rgba(6,63,61,.5)', 'rgba(6,63,61,0)'))
  towers.slice(1).forEach((to, at) => {
    const from = towers[at]!
    const length = Math.hypot(to[0] - from[0], to[1] - from[1])
    const wall = group(into, ...from, { turn: Math.atan2(to[1] - from[1], to[0] - from[0]) })
    const [merlon, gap] = [high * 0.34, high * 0.24]
    const teeth = shape(wall)
    for (let x = 0; x < length; x += merlon + gap) teeth.rect(x, -high * 1.2, merlon, high * 0.26)
    teeth.fill('#e8d79c')
    shape(wall)
      .rect(0, -high, length, high * 1.5)
      .fill(stone)
    shape(wall)
      .rect(0, -high, length, high * 0.1)
      .fill({ color: '#fff3c4', alpha: 0.6 })
  })
}

/** A watchtower with a lit window; the point is the middle of its foot, 1 is 130 high. */
function tower(into: Container, [x, y]: Point, scale: number) {
  const inside = group(into, x, y, { scale })
  glow(inside, { x: 0, y: -70, width: 260, colour: '#ffd667', alpha: 0.45 })
  shape(inside).poly([-36, 24, -28, -78, 28, -78, 36, 24]).fill(stone)
  shape(inside).poly([8, 24, 8, -78, 28, -78, 36, 24]).fill({ color: '#1c4034', alpha: 0.35 })
  shape(inside).rect(-26, -104, 52, 28).fill(down('#b3382c', '#6a1b1c'))
  roof(inside, 0, -96, 108, 38, jadeTiles)
  shape(inside)
    .moveTo(-9, -22)
    .lineTo(-9, -42)
    .quadraticCurveTo(0, -56, 9, -42)
    .lineTo(9, -22)
    .closePath()
    .fill(down('#fff6cf', '#ffae42'))
}

/** A war flag on its pole; the point is the pole's foot, 1 is 320 high. */
function banner(into: Container, [x, y]: Point, scale: number) {
  const inside = group(into, x, y, { scale })
  shape(inside).rect(-4, -320, 8, 330).fill(down('#ffe9a8', '#b0640f'))
  shape(inside).circle(0, -324, 10).fill(gold)
  const cloth = () =>
    shape(inside)
      .moveTo(4, -304)
      .bezierCurveTo(30, -318, 50, -294, 84, -306)
      .bezierCurveTo(92, -230, 74, -170, 88, -96)
      .lineTo(48, -126)
      .lineTo(6, -88)
      .closePath()
  cloth().fill(down('#f0503f', '#b0202f', '#6a1219'))
  cloth().stroke({ width: 5, fill: gold, join: 'round' })
  shape(inside).circle(45, -214, 25).stroke({ width: 5, fill: gold })
  shape(inside)
    .moveTo(45, -229)
    .bezierCurveTo(62, -222, 58, -204, 45, -207)
    .bezierCurveTo(34, -210, 31, -198, 42, -196)
    .stroke({ width: 6, color: '#ffe08a', cap: 'round' })
}

/** A pine with flat, wide branches; the point is its foot, 1 is 200 high. */
function pine(into: Container, [x, y]: Point, scale: number, colours: readonly [string, string]) {
  const inside = group(into, x, y, { scale })
  shape(inside).poly([-6, 0, -2, -190, 3, -190, 8, 0]).fill('#12261a')
  for (const [at, up, wide] of [
    [6, -60, 72],
    [-10, -96, 62],
    [8, -130, 48],
    [-4, -162, 34],
    [2, -190, 20],
  ] as const)
    shape(inside)
      .moveTo(at - wide, up + 8)
      .quadraticCurveTo(at - wide * 0.5, up - 30, at, up - 30)
      .quadraticCurveTo(at + wide * 0.6, up - 28, at + wide, up + 8)
      .quadraticCurveTo(at, up + 18, at - wide, up + 8)
      .fill(down(...colours))
}

function sun(into: Container, x: number, y: number, size: number) {
  rays(into, { x, y, width: size * 8, colour: '#fff0b4', alpha: 0.22 })
  glow(into, { x, y, width: size * 6, colour: '#ffe9a0', alpha: 0.7 })
  shape(into)
    .circle(x, y, size)
    .fill(around(0.5, 0.45, 0.55, [0, '#fffdf0'], [0.7, '#fff0b4'], [1, '#ffdc8a']))
}

function ridge(into: Container, hills: readonly Hill[], foot: number, ...colours: Stop[]) {
  for (const each of hills) {
    const body = shape(into)
    hill(body, each, foot)
    body.fill(down(...colours))
  }
}

const dark = ['#12513c', '#04201a'] as const
const { left, top, width, height } = land
const across = [left, width] as const

/** Jade mountains in the morning mist. A wall with watchtowers winds over them; war flags stand at its foot. */
export const pass = halfLand(into => {
  shape(into)
    .rect(left, top, width, height)
    .fill(down(...sky))
  // The sun is large, so that it is behind the medal beside the reels in windows of every shape.
  sun(into, 1274, 150, 156)
  ridge(
    into,
    [
      [-70, 300, 420],
      [180, 240, 330],
      [480, 300, 400],
      [760, 260, 320],
      [1050, 220, 330],
      [1360, 280, 350],
      [1560, 240, 420],
    ],
    700,
    '#a5d28a',
    '#6fb98a',
  )
  mist(into, 420, 280, 0.75, across)
  const wall: readonly Point[] = [
    [left - 40, 470],
    [30, 520],
    [330, 590],
    [660, 500],
    [960, 570],
    [1160, 400],
    [1338, 500],
    [1514, 392],
    [1620, 440],
  ]
  rampart(into, wall, 34, 720)
  for (const at of wall.slice(1, -1)) tower(into, at, 1)
  mist(into, 540, 160, 0.5, across)
  shape(into)
    .rect(left, 700, width, top + height - 700)
    .fill(down('#2f8f5a', '#0a3a2c'))
  ridge(
    into,
    [
      [-120, 520, 190],
      [330, 560, 110],
      [820, 620, 130],
      [1300, 640, 190],
    ],
    800,
    '#1f7a52',
    '#0a3a2c',
  )
  const random = dice(5)
  for (let x = left; x < left + width; x += 62)
    pine(into, [x + random() * 40, 760 + random() * 60], 0.5 + random() * 0.4, dark)
  for (const x of [-120, 1116, 1478]) banner(into, [x, 815], 1)
  soft(into, 30)
    .rect(left - 60, 770, width + 120, 260)
    .fill({ color: '#031a15', alpha: 0.8 })
  shape(into).rect(left, top, width, 260).fill(down('rgba(3,26,21,.85)', 'rgba(3,26,21,0)'))
})

const upright = { width: 1400, height: 3060 }
const wide = [0, upright.width] as const

/** The same pass for windows that stand: the wall comes down between the peaks to the reels. */
export const uprightPass: Drawing = {
  width: upright.width / 2,
  height: upright.height / 2,
  pad: 0,
  draw: whole => {
    const into = group(whole, 0, 0, { scale: 0.5 })
    shape(into)
      .rect(0, 0, upright.width, upright.height)
      .fill(
        down(
          [0, '#04231f'],
          [0.13, '#0d5247'],
          [0.26, '#3f9c6c'],
          [0.38, '#b9dd7c'],
          [0.46, '#fff0b4'],
          [0.6, '#ffe08a'],
          [1, '#0a3a2c'],
        ),
      )
    sun(into, 700, 640, 170)
    ridge(
      into,
      [
        [120, 460, 1100],
        [480, 380, 760],
        [960, 420, 820],
        [1300, 480, 1180],
      ],
      1700,
      '#a5d28a',
      '#6fb98a',
    )
    mist(into, 1000, 700, 0.7, wide)
    const wall: readonly Point[] = [
      [-60, 1000],
      [210, 1130],
      [560, 1350],
      [930, 1300],
      [1210, 1080],
      [1460, 980],
    ]
    rampart(into, wall, 64, 1720)
    for (const at of wall.slice(1, -1)) tower(into, at, 2)
    mist(into, 1400, 300, 0.5, wide)
    shape(into)
      .rect(0, 1700, upright.width, upright.height - 1700)
      .fill(down('#2f8f5a', '#0a3a2c', '#031a15'))
    const random = dice(9)
    for (let row = 0; row < 4; row++)
      for (let x = -40; x < 1440; x += 170)
        pine(into, [x + random() * 110, 1900 + row * 260 + random() * 80], 1.3 + row * 0.25, dark)
    shape(into)
      .rect(0, 1900, upright.width, upright.height - 1900)
      .fill(down('rgba(3,26,21,0)', 'rgba(3,26,21,.9)'))
    for (const x of [250, 985]) banner(into, [x, 2720], 1.7)
    shape(into).rect(0, 0, upright.width, 600).fill(down('rgba(3,26,21,.8)', 'rgba(3,26,21,0)'))
  },
}
