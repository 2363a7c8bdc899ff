import type { Container } from 'pixi.js'
import { across, down } from '../kit/gradient'
import { dice, type Hill, hill, land, margin } from '../kit/landscape'
import { glow } from '../kit/light'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

const horizon = 540
const { left, top, width, height } = land

const far: Hill[] = [
  [-120, 300, 240],
  [40, 380, 300],
  [250, 240, 170],
  [1180, 260, 190],
  [1370, 360, 330],
  [1560, 280, 210],
]
const near: Hill[] = [
  [-60, 330, 480],
  [1460, 330, 500],
]

/** A bay of pirates at night. What should be seen lies beside the reels, which cover the middle. */
function draw(into: Container) {
  const random = dice(11)
  shape(into)
    .rect(left, top, width, horizon - top + 4)
    .fill(down([0, '#031026'], [0.17, '#04162f'], [0.52, '#0a3f5c'], [0.78, '#1f7f86'], [1, '#7fb59a']))
  for (let i = 0; i < 110; i++)
    shape(into)
      .circle(left + random() * width, top + random() * 370, 0.6 + random() * 1.3)
      .fill({ color: '#e8fbff', alpha: 0.25 + random() * 0.5 })
  glow(into, { x: 699, y: 520, width: 1900, height: 420, colour: '#ffc27a', alpha: 0.3 })
  const hills = shape(into)
  for (const each of far) hill(hills, each, horizon)
  hills.fill(down('#0b3b52', '#145a66'))

  shape(into)
    .rect(left, horizon, width, top + height - horizon)
    .fill(down([0, '#12606c'], [0.25, '#0a3c50'], [0.75, '#03182a'], [1, '#020f1c']))
  for (let i = 0; i < 150; i++) {
    const length = 30 + random() * 130
    shape(into)
      .roundRect(left + random() * width - length / 2, horizon + 6 + random() * random() * 300, length, 1.6, 0.8)
      .fill({ color: '#ffd9a0', alpha: 0.05 + 0.14 * random() })
  }
  const shores = shape(into)
  for (const each of near) hill(shores, each, top + height + 20)
  shores.fill(down('#062638', '#02101f'))
  shape(into).rect(left, top, width, 217).fill(down('rgba(2,10,24,.8)', 'rgba(2,10,24,0)'))
}

/** Drawn at half its size, because it has no sharp parts. */
export const cove: Drawing = {
  width: width / 2,
  height: height / 2,
  pad: 0,
  draw: into => draw(group(into, margin.x / 2, margin.y / 2, { scale: 0.5 })),
}

/** The size for upright windows. Every such window shows its middle. */
const upright = { width: 1400, height: 3060, horizon: 1440 }

/** Rocks on both sides. Their tops can be seen above the reels. */
const towers: Hill[] = [
  [60, 460, 860],
  [330, 300, 610],
  [1130, 260, 570],
  [1350, 420, 930],
]

function drawUpright(into: Container) {
  const { width, height, horizon } = upright
  const random = dice(7)
  shape(into)
    .rect(0, 0, width, horizon + 4)
    .fill(down([0, '#030d20'], [0.3, '#041a33'], [0.72, '#0b4560'], [1, '#1f7f86']))
  for (let i = 0; i < 190; i++)
    shape(into)
      .circle(random() * width, random() * 1000, 1 + random() * 2)
      .fill({ color: '#e8fbff', alpha: 0.25 + random() * 0.5 })
  glow(into, { x: 980, y: 400, width: 1000, colour: '#7fe0e0', alpha: 0.45 })
  shape(into).circle(980, 400, 84).fill(down('#fffbe8', '#ffe2a0'))
  glow(into, { x: 700, y: horizon, width: 1900, height: 900, colour: '#ffc27a', alpha: 0.32 })
  const far = shape(into)
  for (const each of towers) hill(far, each, horizon)
  far.fill(down('#0a3048', '#12596a'))

  shape(into)
    .rect(0, horizon, width, height - horizon)
    .fill(down([0, '#12606c'], [0.14, '#0a3f55'], [0.34, '#052338'], [0.7, '#03121f'], [1, '#020d18']))
  soft(into, 60)
    .poly([560, horizon, 840, horizon, 1060, height - 500, 340, height - 500])
    .fill(across('rgba(127,224,224,0)', 'rgba(127,224,224,.2)', 'rgba(127,224,224,0)'))
  for (let i = 0; i < 170; i++) {
    const length = 50 + random() * 190
    shape(into)
      .roundRect(random() * width - length / 2, horizon + 300 + random() * random() * 1100, length, 3, 1.5)
      .fill({ color: '#9fe8ee', alpha: 0.04 + 0.1 * random() })
  }
}

/** For upright windows. The wide picture would show little more than a bright sky there, and much too large. */
export const uprightCove: Drawing = {
  width: upright.width / 4,
  height: upright.height / 4,
  pad: 0,
  draw: into => drawUpright(group(into, 0, 0, { scale: 0.25 })),
}
