import { addSheet, type SheetData } from './frames'
import { headingFont } from './widgets/textStyles'

/** What numbers are written with. */
const letters = [...'0123456789.,+-:/%xXKMBZOL']

/** Design units of the drawn letters; labels scale them. */
export const digitSize = 54

const scale = 2
const pad = 4
const height = 1.3 * digitSize
const capital = 0.64 * digitSize
/** Figures stand in the middle of their line, like the capitals of a text beside them. */
const baseline = pad + (height + capital) / 2

const gold = [
  [0, '#fffbe6'],
  [0.38, '#ffefb0'],
  [0.62, '#ffc94d'],
  [1, '#ffb02e'],
] as const

type Set = 'number' | 'plain'

function drawLetter(context: CanvasRenderingContext2D, set: Set, letter: string, middle: number, foot: number) {
  if (set === 'plain') {
    context.strokeStyle = '#1a0b20d8'
    context.lineWidth = 8
    context.strokeText(letter, middle, foot)
    context.fillStyle = '#ffffff'
    context.fillText(letter, middle, foot)
    return
  }
  // The gradient of a text runs over its whole line.
  const fill = context.createLinearGradient(0, foot - 1.2 * capital, 0, foot + 0.35 * capital)
  for (const [stop, colour] of gold) fill.addColorStop(stop, colour)
  context.fillStyle = fill
  context.shadowColor = '#1d0d02b3'
  context.shadowOffsetY = 2 * scale
  context.shadowBlur = 2 * scale
  context.fillText(letter, middle, foot)
  context.shadowColor = 'transparent'
}

/**
 * Draws the letters of running numbers once, when the font is there: gold ones, and white ones to be tinted. All digits
 * are equally wide, so that a counting number does not shake.
 */
export async function drawDigits() {
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')!
  const font = `800 ${digitSize}px "${headingFont}"`
  context.font = font
  const widest = Math.max(...letters.slice(0, 10).map(digit => context.measureText(digit).width))
  const widths = letters.map((letter, i) => (i < 10 ? widest : context.measureText(letter).width))
  const cells = widths.map(width => Math.ceil(width) + 2 * pad + 1)

  canvas.width = scale * cells.reduce((sum, cell) => sum + cell, 0)
  canvas.height = scale * 2 * (height + 2 * pad)
  context.scale(scale, scale)
  Object.assign(context, { font, textAlign: 'center', textBaseline: 'alphabetic', lineJoin: 'round' })

  const frames: SheetData['frames'] = {}
  ;(['number', 'plain'] as const).forEach((set, line) => {
    const top = line * (height + 2 * pad)
    let left = 0
    letters.forEach((letter, i) => {
      const width = widths[i]! + 2 * pad
      drawLetter(context, set, letter, left + width / 2, top + baseline)
      const [x, y, w, h] = [left, top, width, height + 2 * pad].map(units => units * scale) as [
        number,
        number,
        number,
        number,
      ]
      frames[`${set}-${letter}`] = { x, y, w, h, pad }
      left += cells[i]!
    })
  })
  addSheet({ scale, frames }, await createImageBitmap(canvas))
}
