import type { Container } from 'pixi.js'
import { mix, shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

interface Look {
  top: string
  middle: string
  foot: string
  /** The edge below the button. A pressed button sinks onto it. */
  lip: string
}

const looks = {
  gold: { top: '#fff0a8', middle: '#ffc53f', foot: '#f79a1c', lip: '#a8540b' },
  azure: { top: '#8fb9ff', middle: '#4c7dff', foot: '#2f55e0', lip: '#172c8f' },
  jade: { top: '#6ff0b8', middle: '#18a97a', foot: '#0b7f63', lip: '#04463a' },
  red: { top: '#ff9c84', middle: '#f0503f', foot: '#cf2b36', lip: '#741427' },
  night: { top: '#4d55c4', middle: '#353b9c', foot: '#272c7c', lip: '#12153f' },
  off: { top: '#6a6f99', middle: '#525780', foot: '#454a70', lip: '#272a4a' },
} satisfies Record<string, Look>

export type ButtonKind = keyof typeof looks
export const buttonKinds = Object.keys(looks) as ButtonKind[]

const sunk = ({ top, middle, foot, lip }: Look): Look => ({
  top: mix(top, lip, 0.3),
  middle: mix(middle, lip, 0.2),
  foot: mix(foot, lip, 0.12),
  lip,
})

/** A button that can be stretched to any size. */
export function button(kind: ButtonKind, pressed = false): Drawing {
  const [width, height, radius, lipHeight] = [64, 84, 28, 8]
  const { top, middle, foot, lip } = pressed ? sunk(looks[kind]) : looks[kind]
  const y = pressed ? lipHeight - 2 : 0
  const faceHeight = height - lipHeight

  const draw = (into: Container) => {
    soft(into, 5)
      .roundRect(2, 6, width - 4, height - 4, radius)
      .fill({ color: shade, alpha: 0.55 })
    shape(into)
      .roundRect(0, y || 1, width, height - (y || 1), radius)
      .fill(lip)
    shape(into)
      .roundRect(0, y, width, faceHeight, radius)
      .fill(down([0, top], [0.12, mix(top, middle, 0.45)], [0.5, middle], [1, foot]))
    shape(into)
      .roundRect(1.25, y + 1.25, width - 2.5, faceHeight - 2.5, radius - 1.25)
      .stroke({ width: 2.5, fill: down([0, white(0.85)], [0.3, white(0.25)], [1, white(0.1)]) })
    shape(into)
      .roundRect(6, y + 5, width - 12, faceHeight * 0.42, Math.min(radius - 5, faceHeight * 0.21))
      .fill(down(white(0.36), white(0.03)))
  }
  return { width, height, pad: 14, borders: [radius + 2, 0], draw }
}

/** A round button. `sign` draws around its middle. */
export function roundButton(kind: ButtonKind, size: number, sign?: (into: Container) => void): Drawing {
  const radius = size / 2
  const { top, middle, foot, lip } = looks[kind]
  const draw = (into: Container) => {
    soft(into, 5)
      .circle(radius, radius + 5, radius - 1)
      .fill({ color: shade, alpha: 0.55 })
    shape(into)
      .circle(radius, radius + 1, radius - 1)
      .fill(lip)
    shape(into)
      .circle(radius, radius - 2, radius - 2)
      .fill(down(top, middle, foot))
    shape(into)
      .circle(radius, radius - 2, radius - 3.25)
      .stroke({ width: 2.5, fill: down(white(0.8), white(0.08)) })
    shape(into)
      .ellipse(radius, radius * 0.52, radius * 0.62, radius * 0.34)
      .fill(down(white(0.45), white(0.04)))
    sign?.(into)
  }
  return { width: size, height: size, pad: 12, draw }
}

/** The square button behind an icon. */
export function iconButton(size: number, pressed = false): Drawing {
  const radius = size * 0.3
  const draw = (into: Container) => {
    soft(into, 5)
      .roundRect(2, 6, size - 4, size - 4, radius)
      .fill({ color: shade, alpha: 0.5 })
    shape(into)
      .roundRect(0, 0, size, size, radius)
      .fill(pressed ? down('#2a3084', '#1c2068', '#1a1d60') : down('#3b42ab', '#23277a', '#1a1d60'))
    shape(into)
      .roundRect(1, 1, size - 2, size - 2, radius - 1)
      .stroke({ width: 2, fill: down('rgba(190,200,255,.75)', 'rgba(120,130,230,.25)') })
    if (pressed) return
    shape(into)
      .roundRect(5, 4, size - 10, size * 0.4, radius * 0.7)
      .fill(down(white(0.16), white(0.02)))
  }
  return { width: size, height: size, pad: 12, draw }
}
