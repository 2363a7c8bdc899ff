import { type ColorSource, FillGradient } from 'pixi.js'

/** A colour, or a colour with its place from 0 to 1. Colours without a place stand at equal distances. */
export type Stop = string | readonly [place: number, colour: string]

const spread = (stops: readonly Stop[]) =>
  stops.map((stop, i) => {
    const [offset, color] = typeof stop === 'string' ? [i / (stops.length - 1), stop] : stop
    return { offset, color: color as ColorSource }
  })

/** A gradient from the top to the bottom of the shape. */
export const down = (...stops: Stop[]) =>
  new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    colorStops: spread(stops),
    textureSpace: 'local',
  })

/** A gradient from the left to the right of the shape. */
export const across = (...stops: Stop[]) =>
  new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 1, y: 0 },
    colorStops: spread(stops),
    textureSpace: 'local',
  })

/** A gradient from a point outwards. The point and the radius are shares of the shape's size. */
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
