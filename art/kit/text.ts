import { CanvasTextMetrics, type Container, Text, type TextStyleOptions } from 'pixi.js'

const headFont = 'Baloo 2'

// PixiJS measures a line with these letters. They have two accents and a dot below, so every Vietnamese capital fits.
CanvasTextMetrics.METRICS_STRING = '|ẪỔỘgy'

/** Because of that space the letters would stand too low, so they are moved up. */
const lift = 0.06

interface Place {
  x: number
  y: number
  /** If the text is wider, it gets smaller. */
  maxWidth?: number
}

/** Writes a text in the heaviest heading font. The point is its middle. */
export function write(into: Container, text: string, { x, y, maxWidth }: Place, style: TextStyleOptions) {
  const drawing = new Text({
    text: text.normalize('NFC'),
    style: { fontFamily: headFont, fontWeight: '800', align: 'center', ...style, padding: 6 },
    resolution: 4,
  })
  drawing.anchor.set(0.5)
  drawing.position.set(x, y - Number(drawing.style.fontSize) * lift)
  if (maxWidth && drawing.width > maxWidth) drawing.scale.set(maxWidth / drawing.width)
  into.addChild(drawing)
  return drawing
}

/** A shadow straight below, because all light comes from above. */
export const below = (distance: number, color: string, alpha = 1, blur = 0) => ({
  color,
  alpha,
  angle: Math.PI / 2,
  distance,
  blur,
})
