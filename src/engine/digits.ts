import { addSheet, type SheetData } from './frames'
import { colour } from './widgets/colours'
import { headingFont } from './widgets/textStyles'

/** All characters that a number can contain. */
const letters = [...'0123456789.,+-:/%xXKMBZOLms']

type Size = 'large' | 'small'
/** `number` is gold. The others are white, and labels colour them: `plain` has an outline, and `flat` has none. */
type Look = 'number' | 'plain' | 'flat'

/**
 * Size in which the digits are drawn. Labels scale them. Large digits look soft when they are made small, so there are
 * two sets.
 */
const sizes: Record<Size, number> = { large: 54, small: 28 }
const largestSmall = 34

const pad = 4
const shadow = 2
const outline = { large: 8, small: 5 }

const gold = [
  [0, '#fffbe6'],
  [0.38, '#ffefb0'],
  [0.62, '#ffc94d'],
  [1, '#ffb02e'],
] as const

/** Pixels per unit. */
let sharpness = 1

/** The sets that are drawn already, and the width of their widest digit. */
const drawn = new Map<string, number>()

/** Call it when the font of the digits is loaded. `scale` is the number of pixels per unit. */
export function openDigits(scale: number) {
  sharpness = scale
}

/** Finds the set of digits for a label: how much to scale it, and how the names of its pictures begin. */
export function digitsFor(labelSize: number, tint: string | null) {
  const size = labelSize < largestSmall ? 'small' : 'large'
  const look: Look = !tint ? 'number' : tint === colour.onGold ? 'flat' : 'plain'
  return { scale: labelSize / sizes[size], size, look, name: `${size}-${look}-` } as const
}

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
  letter: string
  middle: number
  foot: number
}

function drawLetter(context: CanvasRenderingContext2D, size: Size, look: Look, { letter, middle, foot }: Place) {
  if (look === 'plain') {
    context.strokeStyle = '#1a0b20d8'
    context.lineWidth = outline[size]
    context.strokeText(letter, middle, foot)
  }
  if (look !== 'number') {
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
  context.shadowOffsetY = shadow * sharpness
  context.shadowBlur = shadow * sharpness
  context.fillText(letter, middle, foot)
  context.shadowColor = 'transparent'
}

/** Draws a set of digits as pictures. */
function draw(size: Size, look: Look, name: string): number {
  const canvas = document.createElement('canvas')
  // Without this option a phone would first prepare its graphics card for this one picture.
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  const font = `800 ${sizes[size]}px ${headingFont}`
  context.font = font
  const widths = letters.map(letter => context.measureText(letter).width)
  const { height, baseline } = lineOf(size)
  const cellOf = (width: number) => Math.ceil(width) + 2 * pad + 1
  canvas.width = sharpness * widths.reduce((sum, width) => sum + cellOf(width), 0)
  canvas.height = sharpness * Math.ceil(height)
  context.scale(sharpness, sharpness)
  // A canvas forgets its font when its size changes.
  Object.assign(context, { font, textAlign: 'center', textBaseline: 'alphabetic', lineJoin: 'round' })

  const frames: SheetData['frames'] = {}
  let at = 0
  letters.forEach((letter, i) => {
    const width = widths[i]! + 2 * pad
    drawLetter(context, size, look, { letter, middle: at + width / 2, foot: baseline })
    const [x, w, h] = [at, width, height].map(units => units * sharpness) as [number, number, number]
    frames[name + letter] = { x, y: 0, w, h, pad }
    at += cellOf(widths[i]!)
  })
  addSheet({ scale: sharpness, frames }, canvas)
  return Math.max(...widths.slice(0, 10))
}

/** Draws the digits of a label when they are first needed. Returns the width of the widest one. */
export function drawDigits({ size, look, name }: ReturnType<typeof digitsFor>): number {
  const widest = drawn.get(name) ?? draw(size, look, name)
  drawn.set(name, widest)
  return widest
}
