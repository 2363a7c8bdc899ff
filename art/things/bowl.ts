import { type Container, type Graphics, GraphicsPath } from 'pixi.js'
import { shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

function lotus(into: Container, x: number, y: number, scale: number) {
  const flower = group(into, x, y, { scale })
  for (let petal = -2; petal <= 2; petal++)
    shape(group(flower, 0, 10, { turn: (petal * Math.PI) / 5 }))
      .ellipse(0, -19, 8, 19)
      .fill({ color: '#2f55c8', alpha: 0.78 })
  shape(flower).ellipse(0, 13, 14, 5).fill('#234099')
}

/** The porcelain bowl that covers the dice. It stands upside down, in a box of 320 x 240. */
export function bowlFace(into: Container) {
  const stroke = (path: string, width: number, color: string, alpha = 1) =>
    shape(into).path(new GraphicsPath(path)).stroke({ width, color, alpha })

  shape(into).ellipse(160, 194, 146, 24).fill({ color: '#3b4a86', alpha: 0.35 })
  shape(into)
    .path(new GraphicsPath('M18 182C22 70 92 24 160 24C228 24 298 70 302 182C262 214 58 214 18 182Z'))
    .fill(around(0.36, 0.28, 0.95, [0, '#ffffff'], [0.45, '#e6ecfb'], [0.8, '#a9b8e6'], [1, '#7484c4']))
  shape(into).ellipse(160, 27, 46, 12).fill('#8796d2')
  shape(into).ellipse(160, 23, 46, 11).fill(down('#ffffff', '#c3cef0'))
  stroke('M24 158C70 190 250 190 296 158', 5, '#e3a032')
  stroke('M28 146C74 177 246 177 292 146', 2.5, '#2f55c8', 0.8)
  lotus(into, 78, 104, 0.72)
  lotus(into, 160, 114, 1)
  lotus(into, 242, 104, 0.72)
  shape(into).path(new GraphicsPath('M44 140C52 84 86 50 120 44C90 70 66 104 60 146Z')).fill(white(0.65))
}

/** The bowl with this width. The point is its middle. */
export function bowl(into: Container, x: number, y: number, wide: number, turn = 0) {
  const scale = wide / 320
  const inside = group(into, x, y, { turn, scale })
  bowlFace(group(inside, -160, -120))
}

/** The plate. The point is its middle. */
export function plate(into: Container, x: number, y: number, wide: number) {
  const inside = group(into, x, y, { scale: wide / 148 })
  shape(inside).ellipse(0, 3.5, 74, 27).fill('#3a1208')
  shape(inside).ellipse(0, -3.5, 74, 27).fill(down('#ffffff', '#b9c6e8'))
  shape(inside).ellipse(0, -5.5, 58, 19).fill(down('#c5d2f2', '#f4f7ff'))
}

/** An ellipse: how far it lies below the middle of the rim, and its half width and half height. */
type Round = readonly [down: number, across: number, up: number]

interface DishSize {
  width: number
  height: number
  pad: number
  /** From the top of the drawing to the middle of the rim. */
  rim: number
  shadow: Round
  side: Round
  top: Round
  /** The blue line. */
  line: Round
  /** The place for coins or dice. */
  hollow: Round
  colours: { shadow: number; side: string; hollow: readonly [string, string] }
}

/** The plate that is seen when the bowl is lifted. */
export const dishBelowBowl = ({ width, height, pad, rim, colours, ...size }: DishSize): Drawing => ({
  width,
  height,
  pad,
  draw: into => {
    const round = (layer: Graphics, [lower, across, up]: Round) => layer.ellipse(width / 2, rim + lower, across, up)
    round(soft(into, 6), size.shadow).fill({ color: '#05061f', alpha: colours.shadow })
    round(shape(into), size.side).fill(colours.side)
    round(shape(into), size.top).fill(down('#ffffff', '#aebbe8'))
    round(shape(into), size.line).stroke({ width: 2, color: '#2f55c8', alpha: 0.55 })
    round(shape(into), size.hollow).fill(down(...colours.hollow))
  },
})

/** One of the four coins on the plate, seen from the side. */
export function plateCoin(into: Container, x: number, y: number, red: boolean) {
  shape(into)
    .ellipse(x, y + 4, 18, 9.5)
    .fill(red ? '#7c1230' : '#a9a4c4')
  shape(into)
    .ellipse(x, y, 18, 9.5)
    .fill(red ? down('#ff7a66', '#d8283c') : down('#ffffff', '#ebe7f6'))
}

/** Large enough to hide the coins on the plate or three dice. */
export const bowlOnTable: Drawing = {
  width: 232,
  height: 160,
  pad: 4,
  draw: into => bowl(into, 116, 80, 248),
}

export const plateOnTable: Drawing = {
  width: 288,
  height: 112,
  pad: 12,
  draw: into => {
    soft(into, 6).ellipse(144, 68, 138, 48).fill({ color: shade, alpha: 0.6 })
    plate(into, 144, 56, 288)
  },
}

export const coinOnPlate = (red: boolean): Drawing => ({
  width: 56,
  height: 36,
  draw: into => plateCoin(group(into, 28, 15, { scale: 1.5 }), 0, 0, red),
})
