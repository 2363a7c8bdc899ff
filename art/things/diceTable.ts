import { type Container, type Graphics, Matrix } from 'pixi.js'
import { goldRim, panelBody, shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft, star } from '../kit/shape'
import { write } from '../kit/text'
import { type Drawing, each } from '../sheet'
import { bowlFace, dishBelowBowl } from './bowl'
import { type ChipValue, chipFace } from './chips'
import { dieFace, dieOnTable, type Pips, pips } from './dice'

const table = { width: 1196, height: 470, top: 26 } as const
const dial = { x: 598, y: 208, radius: 212 } as const

const wings = [
  { side: -1, colours: ['#f4604a', '#b51f38', '#5a0d30'] },
  { side: 1, colours: ['#4f9dff', '#2552cc', '#131f70'] },
] as const

function frame(into: Container) {
  const { width, height, top } = table
  const inner = (inset: number) =>
    shape(into).roundRect(inset, top + inset, width - 2 * inset, height - top - 2 * inset, 34 - inset)
  soft(into, 12)
    .roundRect(8, top + 14, width - 16, height - top - 12, 34)
    .fill({ color: shade, alpha: 0.75 })
  inner(0).fill('#3a1a06')
  inner(1.5).fill(down(...goldRim))
  inner(5).fill('#0a0c33')
  inner(6.5).fill(down(...panelBody))
  inner(8).stroke({ width: 2, fill: down('rgba(200,208,255,.5)', 'rgba(160,170,255,.12)') })
}

/** The red half and the blue half, on which players bet. */
function halves(into: Container) {
  const [border, width] = [16, 582]
  const height = table.height - table.top - 2 * border
  for (const { side, colours } of wings) {
    const x = side < 0 ? border : table.width - border - width
    const y = table.top + border
    const middle = side < 0 ? x + 179 : x + width - 179
    shape(into)
      .roundRect(x, y, width, height, 24)
      .fill(down(...colours))
    const inside = clipped(into, x, y, width, height, 24)
    rays(inside, { x: middle, y: y + 128, width: 900, alpha: 0.12 })
    glow(inside, { x: middle, y: y + 105, width: 540, height: 380, colour: colours[0], alpha: 0.65 })
    shape(into)
      .roundRect(x + 1, y + 1, width - 2, height - 2, 23)
      .stroke({ width: 2, fill: down('rgba(255,255,255,.6)', 'rgba(255,255,255,.08)') })
  }
}

/** The place for past results. */
function footBar(into: Container) {
  const [x, y, width, height] = [36, 407, table.width - 72, 50]
  shape(into)
    .roundRect(x, y, width, height, height / 2)
    .fill({ color: '#0b0a2c', alpha: 0.82 })
  shape(into)
    .roundRect(x + 1, y + 1, width - 2, height - 2, height / 2 - 1)
    .stroke({ width: 2, fill: down('rgba(3,4,24,.7)', 'rgba(160,165,255,.28)') })
}

function dialFace(into: Container) {
  const { x, y, radius } = dial
  soft(into, 7)
    .circle(x, y + 9, radius - 2)
    .fill({ color: shade, alpha: 0.7 })
  shape(into).circle(x, y, radius).fill('#3a1a06')
  shape(into)
    .circle(x, y, radius - 1.5)
    .fill(down(...goldRim))
  shape(into)
    .circle(x, y, radius - 9)
    .fill('#0a0c33')
  shape(into)
    .circle(x, y, radius - 11)
    .fill(around(0.5, 0.42, 0.6, [0, '#5a3fd0'], [0.5, '#2b2388'], [1, '#12103f']))
  const ticks = shape(into)
  for (let i = 0; i < 48; i++) {
    const angle = (i / 48) * Math.PI * 2
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)]
    ticks.moveTo(x + dx * (radius - 44), y + dy * (radius - 44)).lineTo(x + dx * (radius - 34), y + dy * (radius - 34))
  }
  ticks.stroke({ width: 3, color: '#ffd979', alpha: 0.35 })
  star(shape(into), { x, y: y - 14, outer: 128, inner: 58, points: 14 }, { color: '#ffd979', alpha: 0.1 })
  shape(into)
    .circle(x, y, radius - 22)
    .stroke({ width: 12, color: '#05061f', alpha: 0.55 })
}

export const diceTable: Drawing = {
  width: table.width,
  height: table.height,
  pad: 30,
  draw: into => {
    frame(into)
    halves(into)
    footBar(into)
    dialFace(into)
  },
}

/**
 * One half without the dial and the past results. Only the left half is drawn, because the client mirrors it for the
 * right. It is drawn at half its size.
 */
const halfShape = (draw: (into: Container, outline: (inset: number) => Graphics) => void): Drawing => {
  const [border, width] = [16, 582]
  const height = 361
  return {
    width: width / 2,
    height: height / 2,
    pad: 8,
    draw: into => {
      const half = group(into, 0, 0, { scale: 0.5 })
      const outline = (inset: number) =>
        shape(half).roundRect(inset, inset, width - 2 * inset, height - 2 * inset, 24 - inset)
      draw(half, outline)
      const hole = shape(half).circle(dial.x - border, dial.y - table.top - border, dial.radius + 1)
      hole.fill('#fff').blendMode = 'erase'
    },
  }
}

/** White, because the client colours it. */
export const halfCover = halfShape((_into, outline) => outline(0).fill('#fff'))

export const halfRim = halfShape((into, outline) => {
  soft(into, 6).roundRect(2, 2, 578, 357, 24).stroke({ width: 12, color: '#ffb83a', alpha: 0.8 })
  outline(2.5).stroke({ width: 5, fill: down('#fffbe0', '#ffc53f') })
})

export const diceBowl: Drawing = {
  width: 216,
  height: 152,
  pad: 2,
  draw: into => bowlFace(group(into, -10.4, -8.9, { scale: 0.74 })),
}

export const dicePlate = dishBelowBowl({
  width: 268,
  height: 70,
  pad: 14,
  rim: 32,
  shadow: [12, 130, 30],
  side: [6, 134, 31],
  top: [0, 134, 31],
  line: [0, 122, 26],
  hollow: [-3, 112, 22],
  colours: { shadow: 0.65, side: '#8794c9', hollow: ['#c3cff1', '#f4f7ff'] },
})

/** A die that rolls. Three of its sides are visible. */
const rollingDie = (turn: number, faces: readonly [Pips, Pips, Pips]): Drawing => ({
  width: 72,
  height: 72,
  pad: 8,
  draw: into => {
    const cube = group(into, 36, 36, { turn })
    const edge = 39
    const [across, up] = [edge * Math.cos(Math.PI / 6), edge / 2]
    shape(cube)
      .roundPoly(0, 0, edge + 2, 6, 10)
      .fill('#b9b2da')
    const sides = [
      new Matrix(across, -up, across, up, -across, -up),
      new Matrix(across, up, 0, edge, -across, -up),
      new Matrix(across, -up, 0, edge, 0, 0),
    ]
    for (const [i, side] of sides.entries()) {
      const face = group(cube, 0, 0)
      face.setFromMatrix(side.append(new Matrix(0.01, 0, 0, 0.01)))
      dieFace(face, faces[i]!)
      shape(face)
        .roundRect(0, 0, 100, 98, 24)
        .fill({ color: '#26205e', alpha: [0, 0.12, 0.26][i]! })
    }
  },
})

export const diceFaces = {
  ...each(pips, 'taixiu-die', dieOnTable),
  'taixiu-roll-1': rollingDie(0.3, [5, 1, 3]),
  'taixiu-roll-2': rollingDie(1.2, [2, 6, 4]),
  'taixiu-roll-3': rollingDie(2.4, [4, 5, 1]),
  'taixiu-roll-4': rollingDie(4, [6, 3, 2]),
}

export const diceChip = (value: ChipValue): Drawing => ({
  width: 92,
  height: 92,
  pad: 8,
  draw: into => {
    soft(into, 4).circle(46, 54, 42).fill({ color: shade, alpha: 0.6 })
    chipFace(group(into, 1.5, 0, { scale: 0.89 }), value)
  },
})

const sides = {
  tai: { letter: 'T', colours: ['#ff8a70', '#c3203a'] },
  xiu: { letter: 'X', colours: ['#9fd0ff', '#2a5be0'] },
} as const

/** A past result as a ball. It has the letter of its side, or space for a number. */
export const resultBall = (side: keyof typeof sides, size: number, isNamed: boolean): Drawing => ({
  width: size,
  height: size,
  draw: into => {
    const middle = size / 2
    const { colours, letter } = sides[side]
    shape(into)
      .circle(middle, middle, middle)
      .fill(down(...colours))
    shape(into)
      .circle(middle, middle, middle - 1)
      .stroke({ width: 2, color: white(0.45) })
    if (isNamed) write(into, letter, { x: middle, y: middle + 1 }, { fontSize: size * 0.68, fill: '#ffffff' })
  },
})

export const markGlow: Drawing = {
  width: 60,
  height: 60,
  pad: 0,
  draw: into => void glow(into, { x: 30, y: 30, width: 60, colour: '#ffc53f' }),
}

/** The icon of the button for players who uncover the dice themselves. */
export const bowlSign: Drawing = {
  width: 44,
  height: 44,
  draw: into => {
    const inside = group(into, 0, 0)
    shape(inside).ellipse(22, 36, 20, 6).fill(down('#ffffff', '#aebbe8'))
    dieFace(group(inside, 10, 20, { scale: 0.14 }), 1)
    dieFace(group(inside, 22, 21, { scale: 0.13 }), 5)
    const lifted = group(inside, 22, 13, { scale: 0.105, turn: -0.3 })
    bowlFace(group(lifted, -160, -130))
  },
}

/** The places of the stars around the middle of a ball. With seven stars, one lies in the middle. */
function starPlaces(count: number) {
  const outer = count === 1 ? 0 : Math.min(count, 6)
  const ring = Array.from({ length: outer }, (_, i) => {
    const angle = (i / outer) * Math.PI * 2 - Math.PI / 2
    return { x: 17 + Math.cos(angle) * 8, y: 17.5 + Math.sin(angle) * 8 }
  })
  return outer < count ? [...ring, { x: 17, y: 17.5 }] : ring
}

/** One of the seven balls of a streak. The first has one star, the last has seven. */
export const streakBall = (stars: number, isWon: boolean): Drawing => ({
  width: 34,
  height: 34,
  draw: into => {
    const colours = isWon ? ['#fff3b0', '#ffab1f', '#c4560a'] : ['#cfe4ff', '#5a86f0', '#2a2f9a']
    shape(into)
      .circle(17, 17, 17)
      .fill(around(0.38, 0.32, 0.75, ...colours))
    for (const place of starPlaces(stars))
      star(shape(into), { ...place, outer: 4, inner: 1.8, points: 5 }, isWon ? '#b3142c' : '#ffffff')
    shape(into).ellipse(12, 8.5, 6.5, 3.8).fill(white(0.7))
  },
})

/** Shown in place of a ball that the streak has not reached. */
export const streakSocket: Drawing = {
  width: 34,
  height: 34,
  draw: into => {
    shape(into).circle(17, 17, 15).fill({ color: '#080a2b', alpha: 0.6 })
    shape(into)
      .circle(17, 17, 15)
      .stroke({ width: 2, fill: down('rgba(255,224,138,.2)', 'rgba(255,224,138,.55)') })
  },
}
