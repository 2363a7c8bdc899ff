import type { Graphics } from 'pixi.js'
import type { Drawing } from '../sheet'
import { group } from './shape'

/** The part that is visible in a window of the usual shape. Wider and higher windows also show the margin. */
export const view = { width: 1398, height: 786 }
export const margin = { x: 153, y: 107 }
export const land = {
  left: -margin.x,
  top: -margin.y,
  width: view.width + 2 * margin.x,
  height: view.height + 2 * margin.y,
}

/** A landscape that is drawn at half its size. For water and sky that is good enough. */
export const halfLand = (draw: Drawing['draw']): Drawing => ({
  width: land.width / 2,
  height: land.height / 2,
  pad: 0,
  draw: into => draw(group(into, -land.left / 2, -land.top / 2, { scale: 0.5 })),
})

/** Random numbers that are the same at every run, so that the pictures do not change. */
export function dice(seed: number) {
  let state = seed
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}

export type Hill = readonly [x: number, width: number, height: number]

/** A steep hill of limestone. Its foot is at this height. */
export function hill(graphics: Graphics, [x, wide, high]: Hill, foot: number) {
  const at = (across: number, up: number) => [x + across * wide, foot - up * high] as const
  graphics
    .moveTo(...at(-0.55, 0))
    .bezierCurveTo(...at(-0.46, 0.25), ...at(-0.44, 0.62), ...at(-0.3, 0.8))
    .bezierCurveTo(...at(-0.2, 1.08), ...at(-0.02, 1.04), ...at(0.06, 0.93))
    .bezierCurveTo(...at(0.18, 0.9), ...at(0.3, 0.74), ...at(0.34, 0.52))
    .bezierCurveTo(...at(0.42, 0.36), ...at(0.46, 0.14), ...at(0.55, 0))
    .closePath()
}
