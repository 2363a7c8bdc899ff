import type { Graphics } from 'pixi.js'
import { isGold, makeOf } from '../../src/games/tables/phixe/rules'
import { placeAt, ring } from '../../src/games/tables/phixe/track'
import { mix, shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { icon } from '../kit/icon'
import { glow } from '../kit/light'
import { clipped, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'
import { box, felts, gate, gateWon, outline } from './liveTable'

const emblems = {
  LABO: { icon: 'tiger-face', colours: ['#5fe0b0', '#0a6a58'] },
  FERARY: { icon: 'high-voltage', colours: ['#ff7a66', '#a3162f'] },
  MEC: { icon: 'gem-stone', colours: ['#5a78e8', '#14205f'] },
  BMW: { icon: 'crown', colours: ['#c08bff', '#4f22a8'] },
} as const
const rimOf = (car: number) =>
  isGold(car) ? (['#ffe9a0', '#ffb52e', '#c06a0c'] as const) : (['#ffffff', '#dfe3f8', '#9aa2cf'] as const)

/** The sign of a car's make. It is on the track, on the betting areas and in the list of results. */
export const medal = (car: number): Drawing => ({
  width: 64,
  height: 64,
  pad: 6,
  draw: into => {
    const emblem = emblems[makeOf(car)]
    soft(into, 3).circle(32, 36, 30).fill({ color: shade, alpha: 0.6 })
    shape(into)
      .circle(32, 32, 32)
      .fill(down(...rimOf(car)))
    shape(into).circle(32, 32, 25.5).fill('#0a0c33')
    shape(into)
      .circle(32, 32, 24)
      .fill(down(...emblem.colours))
    icon(into, emblem.icon, 32, 32, 37)
    shape(into).ellipse(32, 15, 15, 6).fill(white(0.28))
  },
})

const gateSize = { width: 154, height: 102 }
const corners = box(gateSize.width, gateSize.height, 18)

/** The betting area of a car, in the colours of its make. */
export function carGate(car: number): Drawing {
  const { width, height } = gateSize
  const [light, dark] = emblems[makeOf(car)].colours
  const ground = gate(width, height, { corners, colours: [mix(dark, '#2d338c', 0.25), mix(dark, '#0a0c33', 0.62)] })
  return {
    ...ground,
    draw: into => {
      ground.draw(into)
      glow(into, { x: 113, y: 35, width: 120, height: 90, colour: light, alpha: 0.35 })
      shape(into)
        .roundRect(1.5, 1.5, width - 3, height - 3, 18)
        .stroke({ width: 3.5, fill: down(...rimOf(car)) })
    },
  }
}

export const carGateWon = gateWon(gateSize.width, gateSize.height, corners)

/** The race track: a road around a lawn. */
export const track: Drawing = {
  width: 1000,
  height: 590,
  pad: 30,
  draw: into => {
    const perSlot = 8
    const way = Array.from({ length: ring.length * perSlot }, (_, i) => placeAt(i / perSlot))
    const path = way.flatMap(({ x, y }) => [500 + x, 295 - y])
    const road = (layer: Graphics, width: number, color: string, alpha = 1) =>
      layer.poly(path).stroke({ width, color, alpha, join: 'round' })
    const low = soft(into, 12)
    low.y = 14
    road(low, 104, '#010214', 0.75)
    const { cloth } = felts.jade
    shape(into)
      .poly(path)
      .fill(around(0.5, 0.45, 0.6, [0, cloth[0]], [0.6, cloth[1]], [1, cloth[2]]))
    const stripes = shape(clipped(into, 0, 0, 1000, 590, 290))
    for (let x = 150; x < 850; x += 100) stripes.rect(x, 60, 50, 470)
    stripes.fill({ color: '#8af5c8', alpha: 0.07 })
    road(shape(into), 102, '#3a1a06')
    road(shape(into), 99, '#e9a53a')
    road(shape(into), 92, '#f4efe2')
    // The red marks on the white edge of the road.
    const marks = shape(into)
    for (let i = 0; i < way.length; i += 4) {
      const next = (i + 2) % way.length
      marks.moveTo(path[2 * i]!, path[2 * i + 1]!).lineTo(path[2 * next]!, path[2 * next + 1]!)
    }
    marks.stroke({ width: 92, color: '#d8333f' })
    road(shape(into), 80, '#0d0f30')
    road(shape(into), 77, '#363c6b')
    road(shape(into), 60, '#3e4578')
  },
}

const gold = down('#fff3bd', '#ffbd3a', '#b9701c')

/** A car seen from above. It drives to the right. */
export const car: Drawing = {
  width: 124,
  height: 66,
  pad: 60,
  draw: into => {
    const body = down('#ff9a80', '#f0413c', '#a3162f')
    glow(into, { x: 152, y: 33, width: 130, height: 76, colour: '#ffe9a8', alpha: 0.75 })
    soft(into, 5).roundRect(4, 12, 116, 54, 22).fill({ color: '#02031a', alpha: 0.85 })
    shape(into).rect(24, 10, 5, 46).rect(90, 10, 4, 46).fill('#8f97d8')
    for (const [x, wide] of [
      [12, 30],
      [78, 26],
    ] as const)
      for (const y of [0, 51]) {
        shape(into).roundRect(x, y, wide, 15, 5).fill('#05061f')
        shape(into)
          .roundRect(x + 1, y + 1, wide - 2, 12, 4)
          .fill(down('#6a70a8', '#23264f'))
      }
    shape(into).roundRect(0, 8, 13, 50, 5).fill(gold)
    shape(into).roundRect(106, 12, 11, 42, 5).fill(gold)
    shape(into)
      .poly(
        outline([
          [8, 19, 6],
          [34, 12, 12],
          [70, 15, 20],
          [123, 27, 4],
          [123, 39, 4],
          [70, 51, 20],
          [34, 54, 12],
          [8, 47, 6],
        ]),
      )
      .fill(body)
    shape(into).poly([10, 28, 122, 30, 122, 36, 10, 38]).fill(down('#fffbe6', '#ffd065'))
    shape(into).ellipse(56, 33, 19, 12).fill('#0a0c33')
    shape(into)
      .circle(54, 33, 9.5)
      .fill(down('#ffffff', '#9fd0ff', '#264fd2'))
    shape(into).ellipse(44, 18, 22, 2.5).fill(white(0.55))
  },
}
