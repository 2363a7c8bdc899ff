import type { Container } from 'pixi.js'
import { white } from '../kit/colours'
import { down } from '../kit/gradient'
import { clipped, group, shape, star } from '../kit/shape'
import type { Drawing } from '../sheet'

const [width, height] = [54, 36]
const middle = { x: width / 2, y: height / 2 }

const flag = (paint: (into: Container) => void): Drawing => ({
  width,
  height,
  pad: 2,
  draw: into => {
    paint(clipped(into, 0, 0, width, height, 7))
    shape(into)
      .roundRect(0, 0, width, height, 7)
      .fill(down([0, white(0.28)], [0.45, white(0)]))
      .roundRect(0.75, 0.75, width - 1.5, height - 1.5, 6.25)
      .stroke({ width: 1.5, color: '#ffffff', alpha: 0.4 })
  },
})

/** Stripes of the same height, from top to bottom. */
function stripes(into: Container, ...colours: string[]) {
  const each = height / colours.length
  for (const [i, colour] of colours.entries())
    shape(into)
      .rect(0, i * each, width, each + 0.5)
      .fill(colour)
}

const striped = (...colours: string[]) => flag(into => stripes(into, ...colours))

const belarus = flag(into => {
  shape(into).rect(0, 0, width, height).fill('#d22730').rect(0, 24, width, 12).fill('#00966e')
  shape(into).rect(0, 0, 8, height).fill('#ffffff')
  for (let y = 3; y < height; y += 6) star(shape(into), { x: 4, y, outer: 3.4, inner: 1.4, points: 4 }, '#d22730')
})

const japan = flag(into => {
  shape(into).rect(0, 0, width, height).fill('#ffffff').circle(middle.x, middle.y, 10.5).fill('#c8102e')
})

const czechia = flag(into => {
  stripes(into, '#ffffff', '#d7141a')
  shape(into).poly([0, 0, middle.x, middle.y, 0, height]).fill('#11457e')
})

const taiwan = flag(into => {
  shape(into).rect(0, 0, width, height).fill('#e3102b').rect(0, 0, middle.x, middle.y).fill('#0a2a9c')
  star(shape(into), { x: 13.5, y: 9, outer: 7.4, inner: 4.4, points: 12 }, '#ffffff')
  shape(into).circle(13.5, 9, 4).fill('#ffffff').circle(13.5, 9, 4).stroke({ width: 0.9, color: '#0a2a9c' })
})

/** Four groups of three bars. A bar can have a gap in the middle. */
const trigrams = [
  { x: -1, y: -1, broken: [false, false, false] },
  { x: 1, y: 1, broken: [true, true, true] },
  { x: 1, y: -1, broken: [true, false, true] },
  { x: -1, y: 1, broken: [false, true, false] },
]

const korea = flag(into => {
  shape(into).rect(0, 0, width, height).fill('#ffffff')
  const heart = group(into, middle.x, middle.y, { turn: 0.59 })
  shape(heart).circle(0, 0, 9).fill('#0f4fa8')
  shape(heart).arc(0, 0, 9, Math.PI, 0).fill('#cd2e3a').circle(-4.5, 0, 4.5).fill('#cd2e3a')
  shape(heart).circle(4.5, 0, 4.5).fill('#0f4fa8')
  for (const { x, y, broken } of trigrams) {
    const bars = group(into, middle.x + x * 17, middle.y + y * 10.5, { turn: (x * y > 0 ? -1 : 1) * 0.98 })
    broken.forEach((isBroken, i) => {
      const top = (i - 1) * 2.6 - 0.8
      if (isBroken) shape(bars).rect(-4, top, 3.5, 1.6).rect(0.5, top, 3.5, 1.6).fill('#111111')
      else shape(bars).rect(-4, top, 8, 1.6).fill('#111111')
    })
  }
})

/** In the order in which the client numbers them. */
export const flags = [
  belarus,
  striped('#ffffff', '#1c57c4', '#d52b1e'),
  striped('#2f74e0', '#ffd500'),
  striped('#16161a', '#dd1020', '#ffce00'),
  japan,
  striped('#ffffff', '#dc143c'),
  taiwan,
  czechia,
  korea,
]
