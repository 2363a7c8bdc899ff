/**
 * Creates a canvas with a WebGL context for the stage. The page calls it before the scripts have arrived, so this file
 * imports nothing.
 */
export function openCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  // The same size as the stage will use: another size would need a new buffer.
  const sharpness = Math.min(devicePixelRatio, 2)
  canvas.width = Math.round(innerWidth * sharpness)
  canvas.height = Math.round(innerHeight * sharpness)
  canvas.getContext('webgl2', { alpha: false, antialias: false, stencil: true, powerPreference: 'high-performance' })
  return canvas
}
