import { addSheet, type SheetData } from './frames'
import { headingFont } from './widgets/textStyles'

/** All characters that a number can contain. */
const letters = [...'0123456789.,+-:/%xXKMBZOLms']

type Size = 'large' | 'small'
type Set = 'number' | 'plain'

/**
 * Size in which the digits are drawn. Labels scale them. Large digits look soft when they are made small, so there are
 * two sets.
 */
const sizes: Record<Size, number> = { large: 54, small: 28 }
const largestSmall = 34

const pad = 4
const shadow = 2
const outline = { large: 8, small: 5 }

/** Width of the widest digit, as a share of the size. */
let widest = 0

const gold = [
  [0, '#fffbe6'],
  [0.38, '#ffefb0'],
  [0.62, '#ffc94d'],
  [1, '#ffb02e'],
] as const

/** Finds the set of digits for a label: how much to scale it, and how the names of its pictures begin. */
export function digitsFor(labelSize: number, isPlain: boolean) {
  const size = labelSize < largestSmall ? 'small' : 'large'
  return {
    scale: labelSize / sizes[size],
    name: nameOf(size, isPlain ? 'plain' : 'number'),
    widest: widest * sizes[size],
  }
}

const nameOf = (size: Size, set: Set) => `${size}-${set}-`

/**
 * Height of a line, and the place of the digits in it: in the middle, level with the capital letters of a text beside
 * them.
 */
function lineOf(size: Size) {
  const height = 1.3 * sizes[size]
  const capital = 0.64 * sizes[size]
  return { height: height + 2 * pad, capital, baseline: pad + (height + capital) / 2 }
}

interface Place {
  size: Size
  set: Set
  letter: string
  middle: number
  foot: number
}

function drawLetter(context: CanvasRenderingContext2D, { size, set, letter, middle, foot }: Place, scale: number) {
  if (set === 'plain') {
    context.strokeStyle = '#1a0b20d8'
    context.lineWidth = outline[size]
    context.strokeText(letter, middle, foot)
    context.fillStyle = '#ffffff'
    context.fillText(letter, middle, foot)
    return
  }
  // In PixiJS the colour gradient of a text covers the whole line, not only the letters.
  const { capital } = lineOf(size)
  const fill = context.createLinearGradient(0, foot - 1.2 * capital, 0, foot + 0.35 * capital)
  for (const [stop, colour] of gold) fill.addColorStop(stop, colour)
  context.fillStyle = fill
  context.shadowColor = '#1d0d02b3'
  context.shadowOffsetY = shadow * scale
  context.shadowBlur = shadow * scale
  context.fillText(letter, middle, foot)
  context.shadowColor = 'transparent'
}

/**
 * Draws the digits as pictures, once, when the font is loaded: gold ones, and white ones that labels can colour.
 * `scale` is the number of pixels per unit.
 */
export function drawDigits(scale: number) {
  const canvas = document.createElement('canvas')
  // Without this option a phone would first prepare its graphics card for this one picture.
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  const fontOf = (size: Size) => `800 ${sizes[size]}px "${headingFont}"`
  const widthsOf = (size: Size) => {
    context.font = fontOf(size)
    return letters.map(letter => context.measureText(letter).width)
  }
  const widths = { large: widthsOf('large'), small: widthsOf('small') }
  const cellOf = (width: number) => Math.ceil(width) + 2 * pad + 1
  const lengthOf = (size: Size) => widths[size].reduce((sum, width) => sum + cellOf(width), 0)
  widest = Math.max(...widths.large.slice(0, 10)) / sizes.large

  // The small digits need only half the width, so gold and white ones share one line of the sheet.
  const small = 2 * lineOf('large').height
  const lines = [
    { size: 'large', set: 'number', top: 0, left: 0 },
    { size: 'large', set: 'plain', top: lineOf('large').height, left: 0 },
    { size: 'small', set: 'number', top: small, left: 0 },
    { size: 'small', set: 'plain', top: small, left: lengthOf('small') },
  ] as const
  canvas.width = scale * Math.max(lengthOf('large'), 2 * lengthOf('small'))
  canvas.height = scale * Math.ceil(small + lineOf('small').height)
  context.scale(scale, scale)

  const frames: SheetData['frames'] = {}
  for (const { size, set, top, left } of lines) {
    const { height, baseline } = lineOf(size)
    Object.assign(context, { font: fontOf(size), textAlign: 'center', textBaseline: 'alphabetic', lineJoin: 'round' })
    let at = left
    letters.forEach((letter, i) => {
      const width = widths[size][i]! + 2 * pad
      drawLetter(context, { size, set, letter, middle: at + width / 2, foot: top + baseline }, scale)
      const [x, y, w, h] = [at, top, width, height].map(units => units * scale) as [number, number, number, number]
      frames[nameOf(size, set) + letter] = { x, y, w, h, pad }
      at += cellOf(widths[size][i]!)
    })
  }
  addSheet({ scale, frames }, canvas)
}
