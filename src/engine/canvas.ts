/** A canvas with the stage's WebGL context. The page also opens it before any script has come, so this stands alone. */
export function openCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  // As large as the stage will want it: another size means another buffer.
  const sharpness = Math.min(devicePixelRatio, 2)
  canvas.width = Math.round(innerWidth * sharpness)
  canvas.height = Math.round(innerHeight * sharpness)
  canvas.getContext('webgl2', { alpha: false, antialias: false, stencil: true, powerPreference: 'high-performance' })
  return canvas
}
