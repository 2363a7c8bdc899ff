import { type ColorSource, FillGradient } from 'pixi.js'

/** A colour, or a colour at a place from 0 to 1. Bare colours are spread evenly. */
export type Stop = string | readonly [place: number, colour: string]

const spread = (stops: readonly Stop[]) =>
  stops.map((stop, i) => {
    const [offset, color] = typeof stop === 'string' ? [i / (stops.length - 1), stop] : stop
    return { offset, color: color as ColorSource }
  })

/** From the top to the foot of the shape. */
export const down = (...stops: Stop[]) =>
  new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    colorStops: spread(stops),
    textureSpace: 'local',
  })

/** From the left to the right of the shape. */
export const across = (...stops: Stop[]) =>
  new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 1, y: 0 },
    colorStops: spread(stops),
    textureSpace: 'local',
  })

/** From a point outwards; the point and the radius are shares of the shape's size. */
export const around = (x: number, y: number, radius: number, ...stops: Stop[]) =>
  new FillGradient({
    type: 'radial',
    center: { x, y },
    innerRadius: 0,
    outerCenter: { x, y },
    outerRadius: radius,
    colorStops: spread(stops),
    textureSpace: 'local',
    textureSize: 512,
  })
