import { BlurFilter } from 'pixi.js'
import { down } from '../kit/gradient'
import { dice, type Hill, halfLand, hill } from '../kit/landscape'
import { glow } from '../kit/light'
import { group, shape } from '../kit/shape'
import type { Drawing } from '../sheet'
import { bubble, coral, reef, weed } from './reef'

/** The reef of the fishing game, but a little darker, because the reels stand in front of it. */
export const palace = halfLand(into => {
  reef(into)
  shape(into).rect(-200, -160, 1800, 380).fill(down('rgba(3,14,58,.85)', 'rgba(3,14,58,0)'))
  shape(into).rect(-200, 500, 1800, 500).fill(down('rgba(3,12,50,0)', 'rgba(3,12,50,.75)'))
})

const upright = { width: 1400, height: 3060, floor: 1560 }

const rocks: Hill[] = [
  [40, 480, 900],
  [310, 300, 520],
  [1120, 280, 560],
  [1370, 440, 980],
]
const corals = ['#d8663f', '#d04f86', '#7c56d8', '#2f9fb0'] as const

/** The same water for upright windows, which always show its middle. */
export const uprightPalace: Drawing = {
  width: upright.width / 2,
  height: upright.height / 2,
  pad: 0,
  draw: whole => {
    const into = group(whole, 0, 0, { scale: 0.5 })
    const { width, height, floor } = upright
    const random = dice(5)
    shape(into)
      .rect(0, 0, width, height)
      .fill(
        down([0, '#0b3f9a'], [0.2, '#1169c4'], [0.45, '#1c93d8'], [0.52, '#1769bd'], [0.7, '#0a2d7d'], [1, '#061448']),
      )
    glow(into, { x: 700, y: 1100, width: 1900, height: 1300, colour: '#7fe9ff', alpha: 0.4 })
    const shafts = group(into, 0, 0)
    for (let i = 0; i < 12; i++) {
      const x = 60 + i * 115 + random() * 60
      const [wide, lean] = [30 + random() * 70, (x - 700) * 0.4]
      shape(shafts)
        .poly([x, 0, x + wide, 0, x + 2 * wide + lean, 1700, x - wide + lean, 1700])
        .fill(down([0, `rgba(190,250,255,${0.1 + random() * 0.14})`], [1, 'rgba(150,235,255,0)']))
    }
    shafts.filters = [new BlurFilter({ strength: 10, quality: 4 })]
    shafts.blendMode = 'add'
    const far = shape(into)
    for (const each of rocks) hill(far, each, floor)
    far.fill(down('#1561bd', '#0c3d94'))
    shape(into)
      .rect(0, floor, width, height - floor)
      .fill(down([0, '#1c5db2'], [0.2, '#0b2f80'], [1, '#050f3a']))
    for (let i = 0; i < 10; i++) {
      const x = (i < 5 ? 30 : 990) + (i % 5) * 90
      weed(into, x, floor + 60 + random() * 40, 220 + random() * 260, '#1d8f7c', i + 3)
    }
    for (const [i, colour] of corals.entries())
      coral(into, i % 2 ? 1240 - i * 60 : 130 + i * 60, floor + 90, 190 + 30 * i, colour, i + 9)
    for (let i = 0; i < 26; i++) bubble(into, random() * width, random() * floor, 5 + random() * 15)
    shape(into).rect(0, 0, width, 700).fill(down('rgba(3,14,58,.75)', 'rgba(3,14,58,0)'))
  },
}
