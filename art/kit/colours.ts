import { Color } from 'pixi.js'
import type { Stop } from './gradient'

/** The same colour, but partly transparent. */
export function fade(colour: string, alpha: number) {
  const { red, green, blue } = new Color(colour)
  return `rgba(${Math.round(red * 255)},${Math.round(green * 255)},${Math.round(blue * 255)},${alpha})`
}

export const white = (alpha: number) => fade('#ffffff', alpha)

/** Mixes two colours: 0 is the first, 1 the second. */
export function mix(from: string, to: string, share: number) {
  const [a, b] = [new Color(from), new Color(to)]
  const between = (x: number, y: number) => x + (y - x) * share
  return new Color([between(a.red, b.red), between(a.green, b.green), between(a.blue, b.blue)]).toHex()
}

export const goldRim: Stop[] = [
  [0, '#fff3bd'],
  [0.12, '#ffd065'],
  [0.5, '#c77a1b'],
  [0.88, '#e9a53a'],
  [1, '#8f4c0e'],
]

export const panelBody: Stop[] = [
  [0, '#3a3fa8'],
  [0.16, '#2a2e88'],
  [0.42, '#1e2169'],
  [0.8, '#1b1d5f'],
  [1, '#15174c'],
]

export const lacquer: Stop[] = [
  [0, '#e8493f'],
  [0.45, '#bb2433'],
  [1, '#7c1230'],
]

/** The colour of shadows. */
export const shade = '#02031a'
