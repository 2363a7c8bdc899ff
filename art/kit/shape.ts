import { BlurFilter, Container, type FillInput, Graphics } from 'pixi.js'

/** Adds a layer above everything that is already drawn. */
export function shape(into: Container) {
  const graphics = new Graphics()
  into.addChild(graphics)
  return graphics
}

/** Adds a layer that is visible only inside this rounded rectangle. */
export function clipped(into: Container, x: number, y: number, width: number, height: number, radius: number) {
  const inside = new Container()
  const mask = new Graphics().roundRect(x, y, width, height, radius).fill('#fff')
  inside.addChild(mask)
  inside.mask = mask
  into.addChild(inside)
  return inside
}

/** Adds a layer with its own place, angle and scale. */
export function group(into: Container, x: number, y: number, { turn = 0, scale = 1 } = {}) {
  const inside = new Container()
  inside.position.set(x, y)
  inside.rotation = turn
  inside.scale.set(scale)
  into.addChild(inside)
  return inside
}

/** Adds a shape with a soft edge, such as a shadow. */
export function soft(into: Container, blur: number) {
  const graphics = shape(into)
  graphics.filters = [new BlurFilter({ strength: blur, quality: 6 })]
  return graphics
}

/** A star with this many rays. The first one points upwards. */
export function star(
  graphics: Graphics,
  { x, y, outer, inner, points }: { x: number; y: number; outer: number; inner: number; points: number },
  fill: FillInput,
) {
  const corners: number[] = []
  for (let i = 0; i < points * 2; i++) {
    const angle = (i / points) * Math.PI - Math.PI / 2
    const radius = i % 2 ? inner : outer
    corners.push(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius)
  }
  return graphics.poly(corners).fill(fill)
}
