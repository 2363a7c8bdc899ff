import { type Container, GraphicsPath } from 'pixi.js'
import { down } from '../kit/gradient'
import { group, shape, star } from '../kit/shape'
import type { Drawing } from '../sheet'

/** The lines of each sign, in a square of 40. (0, 0) is its middle. */
const lines = {
  left: 'M8 -14L-8 0L8 14',
  right: 'M-8 -14L8 0L-8 14',
  up: 'M-14 8L0 -8L14 8',
  down: 'M-14 -8L0 8L14 -8',
  plus: 'M-13 0L13 0M0 -13L0 13',
  minus: 'M-13 0L13 0',
  cross: 'M-11.5 -11.5L11.5 11.5M11.5 -11.5L-11.5 11.5',
  tick: 'M-13 1L-4 11L14 -10',
  'arrow-up': 'M0 15L0 -15M-12 -3L0 -15L12 -3',
  'arrow-down': 'M0 -15L0 15M-12 3L0 15L12 3',
  'arrow-left': 'M15 0L-15 0M-3 -12L-15 0L-3 12',
  'arrow-right': 'M-15 0L15 0M3 -12L15 0L3 12',
}
export type SignName = keyof typeof lines

/** Draws a sign in one colour. The point is its middle. */
export function drawSign(into: Container, name: SignName, x: number, y: number, { width = 7, colour = '#fff' } = {}) {
  const path = new GraphicsPath(lines[name])
  return shape(group(into, x, y))
    .path(path)
    .stroke({ width, color: colour, cap: 'round', join: 'round' })
}

const sign = (name: SignName): Drawing => ({
  width: 40,
  height: 40,
  draw: into => void drawSign(into, name, 20, 20),
})

export const signs = Object.fromEntries(
  (Object.keys(lines) as SignName[]).map(name => [`sign-${name}` as const, sign(name)]),
)

/** The small triangle on a button that opens a menu. */
export const caret: Drawing = {
  width: 20,
  height: 16,
  draw: into => {
    shape(into).poly([3, 3, 17, 3, 10, 13]).fill('#fff').stroke({ width: 4, color: '#fff', join: 'round' })
  },
}

/** The round mark of a message: a success or an error. */
export const mark = (good: boolean): Drawing => ({
  width: 40,
  height: 40,
  draw: into => {
    shape(into)
      .circle(20, 20, 20)
      .fill(good ? down('#7cf2c0', '#12a577') : down('#ff9c84', '#d4303a'))
    if (good) {
      const tick = new GraphicsPath('M11 21L17 28L30 13')
      shape(into).path(tick).stroke({ width: 5, color: '#fff', cap: 'round', join: 'round' })
    } else shape(into).roundRect(17, 9, 6, 14, 3).fill('#fff').circle(20, 28, 3.6).fill('#fff')
  },
})

/** The small gold star at both sides of a title. */
export const titleStar: Drawing = {
  width: 18,
  height: 18,
  draw: into => {
    star(shape(into), { x: 9, y: 9, outer: 9, inner: 4, points: 4 }, '#ffd979')
  },
}

/** The cross of a close button, with its shadow. */
export function closingCross(into: Container) {
  drawSign(into, 'cross', 36, 37, { width: 7.6, colour: 'rgba(90,13,31,.5)' })
  drawSign(into, 'cross', 36, 34, { width: 7.6 })
}

export function boldPlus(into: Container) {
  shape(into).roundRect(17, 24.5, 26, 7, 3).fill('#fff').roundRect(26.5, 15, 7, 26, 3).fill('#fff')
}

/** The icon for copying: one sheet over another. */
export const copySign = (colour: string): Drawing => ({
  width: 40,
  height: 40,
  draw: into => {
    shape(into).roundRect(8, 6.5, 17, 19, 4).stroke({ width: 3.2, color: colour, alpha: 0.7 })
    shape(into).roundRect(15.5, 13, 20, 22, 5).fill(colour)
  },
})

/** The same in lines, for the button beside a long code. */
export const copyLines: Drawing = {
  width: 40,
  height: 40,
  draw: into => {
    const line = { width: 3.6, color: '#b4bbee' }
    shape(into)
      .path(new GraphicsPath('M14 9V8Q14 5 17 5H31Q34 5 34 8V22Q34 25 31 25H30'))
      .stroke({ ...line, cap: 'round' })
    shape(into).roundRect(6, 14, 20, 21, 4).stroke(line)
  },
}
