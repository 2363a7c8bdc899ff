import { DOMAdapter } from 'pixi.js'

/** The stage's canvas and its WebGL context. Undefined on old devices: there PixiJS creates its own. */
export function openContext() {
  const canvas = document.createElement('canvas')
  // The same size as the stage will use: another size would need a new buffer.
  const sharpness = Math.min(devicePixelRatio, 2)
  canvas.width = Math.round(innerWidth * sharpness)
  canvas.height = Math.round(innerHeight * sharpness)
  const options = { alpha: false, antialias: false, stencil: true, powerPreference: 'high-performance' } as const
  const context = canvas.getContext('webgl2', options) as WebGL2RenderingContext | null
  if (!context) return {}
  withoutCompressed(context)
  sendInBands(context)
  answerQuestions(context)
  return { canvas, context }
}

/** PixiJS asks for each kind of compressed pictures, and each question waits for the graphics card. There are none. */
function withoutCompressed(context: WebGL2RenderingContext) {
  const getExtension = context.getExtension.bind(context) as (name: string) => unknown
  const answer = (name: string) => (name.includes('compress') ? null : getExtension(name))
  context.getExtension = answer as typeof context.getExtension
}

/** Rows of a picture that are sent at once. */
const band = 32

/**
 * Sends large pictures to the graphics card in bands. The browser needs memory for everything that is sent in one call,
 * and new memory takes a slow phone longer than the copying.
 */
function sendInBands(context: WebGL2RenderingContext) {
  type Numbers = [number, number, number, number, number, number, number, number]
  const send = context.texImage2D.bind(context) as (...order: unknown[]) => void
  const sendBands = (...order: unknown[]) => {
    const picture = order.at(-1)
    if (!(picture instanceof ImageBitmap)) return send(...order)
    const [target, level, , width, height, , format, type] = order as Numbers
    send(...order.slice(0, -1), null)
    for (let row = 0; row < height; row += band) {
      context.pixelStorei(context.UNPACK_SKIP_ROWS, row)
      const rows = Math.min(band, height - row)
      context.texSubImage2D(target, level, 0, row, width, rows, format, type, picture)
    }
    context.pixelStorei(context.UNPACK_SKIP_ROWS, 0)
  }
  context.texImage2D = sendBands as typeof context.texImage2D
}

/**
 * PixiJS opens an extra context only to ask what the graphics card can do, closes it, and opens another for the next
 * question. On a slow phone each one costs a tenth of a second. The stage's context can answer the same questions.
 */
function answerQuestions(context: WebGL2RenderingContext) {
  const asked = new Proxy(context, {
    get(_, name) {
      // If this extension existed, PixiJS would use it to close the context after its question.
      if (name === 'getExtension') return () => null
      const value: unknown = Reflect.get(context, name, context)
      return typeof value === 'function' ? value.bind(context) : value
    },
  })
  const adapter = DOMAdapter.get()
  DOMAdapter.set({
    ...adapter,
    createCanvas(width, height) {
      const canvas = adapter.createCanvas(width, height)
      const open = canvas.getContext.bind(canvas) as (kind: string, options?: object) => unknown
      const getContext = (kind: string, options?: object) => (kind === 'webgl' ? asked : open(kind, options))
      return Object.assign(canvas, { getContext })
    },
  } as typeof adapter)
}
