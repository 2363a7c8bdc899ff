import { down, type Stop } from '../kit/gradient'
import { icon } from '../kit/icon'
import { dice, type Hill, halfLand, hill } from '../kit/landscape'
import { glow, rays } from '../kit/light'
import { group, shape } from '../kit/shape'
import type { Drawing } from '../sheet'

const sky: readonly Stop[] = [
  [0, '#2a0716'],
  [0.4, '#7a1020'],
  [0.75, '#d9481f'],
  [1, '#ffb45c'],
]
const water = down([0, '#b5391c'], [0.3, '#6b1226'], [1, '#1d0616'])
const far = down('#8c1d28', '#c2401f')
const near = down('#4a0c1c', '#1f0612')

/** Lotus flowers on the water. They get larger towards the front. */
function lotus(
  into: Parameters<Drawing['draw']>[0],
  flowers: readonly (readonly [x: number, y: number, size: number])[],
) {
  for (const [x, y, size] of flowers) {
    shape(into)
      .ellipse(x, y + size * 0.32, size * 0.72, size * 0.16)
      .fill('#0f4a3a')
    icon(into, 'lotus', x, y, size)
  }
}

const hills: Hill[] = [
  [-60, 420, 300],
  [210, 280, 180],
  [1160, 320, 220],
  [1430, 420, 340],
]
const shores: Hill[] = [
  [-90, 330, 460],
  [1480, 330, 480],
]

/** A lake below red clouds. */
export const lake = halfLand(into => {
  const horizon = 540
  shape(into)
    .rect(-160, -110, 1720, horizon + 114)
    .fill(down(...sky))
  rays(into, { x: 699, y: horizon - 30, width: 2200, alpha: 0.16 })
  glow(into, { x: 699, y: horizon - 20, width: 1500, height: 760, colour: '#ffd98a', alpha: 0.55 })
  const back = shape(into)
  for (const each of hills) hill(back, each, horizon)
  back.fill(far)
  shape(into).rect(-160, horizon, 1720, 360).fill(water)
  const random = dice(21)
  for (let i = 0; i < 130; i++) {
    const length = 30 + random() * 140
    shape(into)
      .roundRect(-160 + random() * 1700, horizon + 6 + random() * random() * 300, length, 1.8, 0.9)
      .fill({ color: '#ffdf9a', alpha: 0.06 + 0.18 * random() })
  }
  const front = shape(into)
  for (const each of shores) hill(front, each, 900)
  front.fill(near)
  lotus(into, [
    [150, 640, 60],
    [1090, 630, 54],
    [1290, 690, 84],
    [60, 735, 100],
  ])
  shape(into).rect(-160, -110, 1720, 300).fill(down('rgba(26,4,16,.75)', 'rgba(26,4,16,0)'))
})

const upright = { width: 1400, height: 3060, horizon: 1480 }
const towers: Hill[] = [
  [30, 480, 900],
  [320, 300, 560],
  [1130, 280, 600],
  [1380, 440, 960],
]

/** The same lake for upright windows. */
export const uprightLake: Drawing = {
  width: upright.width / 2,
  height: upright.height / 2,
  pad: 0,
  draw: whole => {
    const into = group(whole, 0, 0, { scale: 0.5 })
    const { width, height, horizon } = upright
    shape(into)
      .rect(0, 0, width, horizon + 4)
      .fill(down(...sky))
    glow(into, { x: 700, y: horizon - 60, width: 1900, height: 1300, colour: '#ffd98a', alpha: 0.45 })
    const back = shape(into)
    for (const each of towers) hill(back, each, horizon)
    back.fill(far)
    shape(into)
      .rect(0, horizon, width, height - horizon)
      .fill(water)
    lotus(into, [
      [170, 1640, 130],
      [1200, 1700, 150],
      [330, 2260, 190],
      [1130, 2520, 220],
    ])
    shape(into).rect(0, 0, width, 700).fill(down('rgba(26,4,16,.75)', 'rgba(26,4,16,0)'))
  },
}
