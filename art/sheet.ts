import type { Container } from 'pixi.js'
import type { FrameData } from '../src/engine/frames'

/** A picture of a sheet; all lengths in design units. */
export interface Drawing {
  width: number
  height: number
  /** Space on each side for shadows and light; 1 for a clean edge, if nothing else is said. 0 is for what is cut off straight. */
  pad?: number
  /** White light to be tinted and shown large. */
  light?: boolean
  /**
   * Borders that keep their size when the picture is stretched, from its own edge: all four, or left and right, top and
   * foot. With 0 at top and foot the picture takes another height as a whole.
   */
  borders?: number | readonly [across: number, down: number] | readonly [number, number, number, number]
  /** Draws from (0, 0) to (width, height), y down. */
  draw: (into: Container) => void
}

export interface Sheet {
  /** Pixels a unit. */
  scale: number
  /** Of the encoder, 0 to 100. */
  quality: number
  drawings: Record<string, Drawing>
}

/** What the browser hands back. */
export interface DrawnSheet {
  width: number
  height: number
  /** Four bytes a pixel, in base64. */
  colours: string
  scale: number
  quality: number
  frames: Record<string, FrameData>
}

declare global {
  interface Window {
    drawSheet: (name: string) => Promise<DrawnSheet>
  }
}

/** The same drawing for each key, named after it. */
export const each = <Key extends string | number>(keys: readonly Key[], name: string, make: (key: Key) => Drawing) =>
  Object.fromEntries(keys.map(key => [`${name}-${key}`, make(key)]))

/** Without this space the outermost pixels of a round thing would look cut. */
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
