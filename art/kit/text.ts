import { CanvasTextMetrics, type Container, Text, type TextStyleOptions } from 'pixi.js'

const headFont = 'Baloo 2'

// A line has to leave space for capitals with two marks and a dot below.
CanvasTextMetrics.METRICS_STRING = '|ẪỔỘgy'

/** That space lets letters sit a little low. */
const lift = 0.06

interface Place {
  x: number
  y: number
  /** A longer text is made smaller. */
  maxWidth?: number
}

/** A text around the point, in the heaviest heading letters. */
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

/** A shadow straight below, as all light comes from above. */
export const below = (distance: number, color: string, alpha = 1, blur = 0) => ({
  color,
  alpha,
  angle: Math.PI / 2,
  distance,
  blur,
})
