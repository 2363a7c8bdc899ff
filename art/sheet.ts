import type { Container } from 'pixi.js'
import type { FrameData } from '../src/engine/frames'

/** One picture of a sheet. All lengths are in design units. */
export interface Drawing {
  width: number
  height: number
  /**
   * Space on each side for shadows and light. Without it, it is 1, so that the edge looks clean. Use 0 for pictures
   * with straight edges.
   */
  pad?: number
  /** True for white light that the client colours and shows very large. */
  light?: boolean
  /**
   * Borders that keep their size when the picture is stretched. One number is for all sides, two are for left and right
   * and for top and bottom. If those at the top and bottom are 0, another height scales the whole picture.
   */
  borders?: number | readonly [across: number, down: number] | readonly [number, number, number, number]
  /** Draws from (0, 0) to (width, height). y grows downwards. */
  draw: (into: Container) => void
}

export interface Sheet {
  /** Pixels per unit. */
  scale: number
  /** Pixels per unit of the smaller file for phones. Usually 1. A soft background needs less. */
  small?: number
  /** The quality of the picture file, from 0 to 100. */
  quality: number
  drawings: Record<string, Drawing>
}

/** What the browser returns. */
export interface DrawnSheet {
  width: number
  height: number
  /** Four bytes for each pixel, in base64. */
  colours: string
  scale: number
  small?: number
  quality: number
  frames: Record<string, FrameData>
}

declare global {
  interface Window {
    drawSheet: (name: string) => Promise<DrawnSheet>
  }
}

/** Makes a drawing for each key. Its name ends with the key. */
export const each = <Key extends string | number>(keys: readonly Key[], name: string, make: (key: Key) => Drawing) =>
  Object.fromEntries(keys.map(key => [`${name}-${key}`, make(key)]))

/** Without this space, the outermost pixels of round pictures would look cut off. */
export const smallestPad = 1

export function sliceOf({ borders, pad = smallestPad }: Drawing) {
  if (borders === undefined) return undefined
  const [left, top, right, bottom] =
    typeof borders === 'number'
      ? [borders, borders, borders, borders]
      : borders.length === 2
        ? [borders[0], borders[1], borders[0], borders[1]]
        : borders
  return [left, top, right, bottom].map(border => border && border + pad)
}
