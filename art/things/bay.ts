import type { Container } from 'pixi.js'
import { around, down, type Stop } from '../kit/gradient'
import { dice, type Hill, hill, land, margin } from '../kit/landscape'
import { glow } from '../kit/light'
import { group, shape } from '../kit/shape'
import type { Drawing } from '../sheet'

const { left, top, width, height } = land

const horizon = 590
const moon = { x: 864, y: 58 }

/** Steep hills of limestone, from the farthest to the nearest. */
const ranges: { colours: readonly Stop[]; alpha: number; hills: readonly Hill[] }[] = [
  {
    colours: ['#55348a', '#8a4684'],
    alpha: 0.55,
    hills: [
      [-110, 240, 140],
      [60, 250, 190],
      [230, 210, 130],
      [420, 260, 215],
      [610, 180, 120],
      [800, 240, 165],
      [1010, 200, 110],
      [1210, 270, 205],
      [1390, 230, 150],
      [1530, 240, 190],
    ],
  },
  {
    colours: ['#2a2268', '#4a2c76'],
    alpha: 0.9,
    hills: [
      [-20, 260, 250],
      [150, 170, 150],
      [330, 150, 110],
      [520, 200, 170],
      [1120, 170, 140],
      [1290, 230, 260],
      [1420, 180, 190],
    ],
  },
  {
    colours: ['#12123f', '#1d1a52'],
    alpha: 1,
    hills: [
      [-160, 260, 250],
      [-40, 230, 330],
      [110, 150, 190],
      [1330, 190, 260],
      [1440, 190, 370],
      [1560, 260, 280],
    ],
  },
]

function sky(into: Container, random: () => number) {
  shape(into)
    .rect(left, top, width, horizon - top + 10)
    .fill(down([0, '#060824'], [0.15, '#080a2b'], [0.46, '#15164f'], [0.71, '#33206f'], [0.88, '#6b2f7c'], '#b4527a'))
  for (let i = 0; i < 200; i++)
    shape(into)
      .circle(left + random() * width, top + random() * random() * 540, 0.6 + random() * 1.5)
      .fill({ color: '#e8ecff', alpha: 0.25 + random() * 0.6 })
  glow(into, { x: moon.x, y: 120, width: 860, height: 560, colour: '#6a63ff', alpha: 0.26 })
  glow(into, { ...moon, width: 360, colour: '#ffd9a0', alpha: 0.5 })
  shape(into)
    .circle(moon.x, moon.y, 36)
    .fill(around(0.38, 0.35, 0.75, [0, '#fffdf0'], [0.6, '#ffeab8'], [1, '#f6c37a']))
  for (const [x, y, radius] of [
    [-12, -8, 6],
    [11, 8, 8],
    [8, -16, 4],
  ] as const)
    shape(into)
      .circle(moon.x + x, moon.y + y, radius)
      .fill({ color: '#e9b56d', alpha: 0.28 })
}

function water(into: Container, random: () => number) {
  const foot = top + height
  shape(into)
    .rect(left, horizon, width, foot - horizon)
    .fill(down([0, '#5c2f74'], [0.08, '#33235f'], [0.33, '#161648'], [0.65, '#090a2a'], '#070823'))
  const line = (x: number, y: number, length: number, color: string, alpha: number) =>
    shape(into)
      .roundRect(x - length / 2, y, length, 1.6, 0.8)
      .fill({ color, alpha })
  for (let i = 0; i < 90; i++) {
    const away = 4 + random() * random() * 170
    const x = moon.x + (random() - 0.5) * (160 + away * 1.6)
    line(
      x,
      horizon + away,
      (20 + random() * 90) * (1 + away / 120),
      '#ffd79a',
      0.1 + 0.25 * random() * (1 - away / 200),
    )
  }
  for (let i = 0; i < 170; i++)
    line(left + random() * width, horizon + 6 + random() * 280, 30 + random() * 120, '#b9a3ff', 0.05 + 0.08 * random())
}

const lanterns: readonly (readonly [x: number, y: number, scale: number])[] = [
  [-90, 650, 1.1],
  [90, 690, 1.3],
  [210, 640, 1],
  [330, 612, 0.7],
  [470, 668, 1.2],
  [600, 622, 0.75],
  [740, 690, 1.35],
  [860, 616, 0.7],
  [930, 655, 1.05],
  [1130, 628, 0.8],
  [1235, 676, 1.25],
  [1480, 640, 1],
  [560, 790, 1.7],
  [900, 830, 2],
]

function floatingLantern(into: Container, x: number, y: number, scale: number) {
  const inside = group(into, x, y, { scale })
  glow(inside, { x: 0, y: 0, width: 120, height: 100, colour: '#ff9a3c', alpha: 0.7 })
  shape(inside).roundRect(-9, -9, 18, 14, 4).fill(down('#fff0b8', '#ff9d3a'))
  shape(inside).ellipse(0, 6, 15, 4).fill('#ff6d7d')
  glow(inside, { x: 0, y: 24, width: 26, height: 60, colour: '#ffb057', alpha: 0.5 })
}

function skyLantern(into: Container, x: number, y: number, scale: number) {
  const inside = group(into, x, y, { scale })
  glow(inside, { x: 0, y: 0, width: 70, colour: '#ff9b45', alpha: 0.55 })
  shape(inside).roundRect(-7, -10, 14, 18, 5).fill(down('#ffcf7a', '#ff7b3a'))
}

/** A bay at night with lanterns. The lobby's tiles and bars leave its moon and its mountains free, so keep their places. */
export function nightBay(into: Container) {
  const random = dice(7)
  sky(into, random)
  for (const { colours, alpha, hills } of ranges) {
    const range = shape(into)
    for (const each of hills) hill(range, each, horizon)
    range.fill(down(...colours)).alpha = alpha
  }
  glow(into, { x: 700, y: horizon - 6, width: 1700, height: 190, colour: '#ff9c66', alpha: 0.42 })
  water(into, random)
  for (const lantern of lanterns) floatingLantern(into, ...lantern)
  for (let i = 0; i < 26; i++) {
    const [x, y, scale] = [left + 60 + random() * (width - 120), top + 40 + random() * 530, 0.35 + random() * 0.8]
    // The lobby's tabs and ticker lie there. A lantern would be seen through them.
    const isBehindTabs = x > 300 && y > 90 && y < 190
    skyLantern(into, x, isBehindTabs ? y + 110 : y, scale)
  }
}

export const bay: Drawing = {
  width,
  height,
  pad: 0,
  draw: into => nightBay(group(into, margin.x, margin.y)),
}
