import type { Container } from 'pixi.js'
import { mix, shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'

const colours = {
  '100': ['#c9d0f5', '#6f78b8'],
  '500': ['#ffb3d6', '#c93a86'],
  '1K': ['#8fa0ff', '#3b48c8'],
  '5K': ['#7de8ff', '#1583c9'],
  '10K': ['#7cf0bd', '#0e936b'],
  '50K': ['#ffb877', '#dd5f16'],
  '100K': ['#ff8f8f', '#c11f38'],
  '500K': ['#e09bff', '#7d28d0'],
  '1M': ['#ffe58a', '#cc861a'],
  '5M': ['#ffffff', '#8e93b8'],
  '10M': ['#5a5f9e', '#15183f'],
  '50M': ['#8f6a24', '#2b1a04'],
  /** For amounts that have no chip. They are written on it. */
  blank: ['#a9bad6', '#475a80'],
} as const
export type ChipValue = keyof typeof colours
export const chipValues = Object.keys(colours) as ChipValue[]

const fontSizes = [34, 34, 34, 29, 25]

function edgeMarks(into: Container) {
  const marks = shape(into)
  const half = 0.2
  for (let i = 0; i < 8; i++) {
    const angle = (i / 8) * Math.PI * 2 + Math.PI / 8
    const [from, to] = [angle - half, angle + half]
    marks
      .moveTo(50 + Math.cos(from) * 49, 50 + Math.sin(from) * 49)
      .arc(50, 50, 49, from, to)
      .lineTo(50 + Math.cos(angle + half * 0.9) * 38, 50 + Math.sin(angle + half * 0.9) * 38)
      .arc(50, 50, 38, angle + half * 0.9, angle - half * 0.9, true)
      .closePath()
  }
  marks.fill({ color: '#fffaf0', alpha: 0.95 })
}

/** A chip in a square of 100. */
export function chipFace(into: Container, value: ChipValue) {
  const [light, dark] = colours[value]
  const pale = value === '5M'
  shape(into)
    .circle(50, 55, 49)
    .fill(mix(dark, '#000000', 0.45))
  shape(into).circle(50, 50, 49).fill(down(light, dark))
  edgeMarks(into)
  shape(into)
    .circle(50, 50, 36.5)
    .fill(mix(dark, '#000000', 0.25))
  shape(into)
    .circle(50, 50, 34.5)
    .fill(down(mix(light, dark, 0.35), dark))
  shape(into)
    .circle(50, 50, 34.5)
    .stroke({ width: 1.6, color: white(0.45) })
  if (value !== 'blank')
    write(
      into,
      value,
      { x: 50, y: 51 },
      {
        fontSize: fontSizes[value.length]!,
        fill: pale ? '#20245e' : '#ffffff',
        letterSpacing: -0.5,
        dropShadow: below(2, pale ? '#ffffff' : '#000000', 0.45),
      },
    )
  shape(into)
    .moveTo(10, 38)
    .bezierCurveTo(18, 10, 54, 2, 78, 12)
    .bezierCurveTo(54, 14, 28, 22, 10, 38)
    .closePath()
    .fill(white(0.35))
}

/** A chip. The point is its middle. */
export const chip = (into: Container, value: ChipValue, x: number, y: number, size: number) =>
  chipFace(group(into, x - size / 2, y - size / 2, { scale: size / 100 }), value)

export const chipOnTable = (value: ChipValue): Drawing => ({
  width: 80,
  height: 80,
  pad: 10,
  draw: into => {
    soft(into, 4).circle(40, 47, 37).fill({ color: shade, alpha: 0.6 })
    chip(into, value, 40, 40, 80)
  },
})
