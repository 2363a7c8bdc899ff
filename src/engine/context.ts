import { DOMAdapter } from 'pixi.js'
import { openCanvas } from './canvas'

declare global {
  /** Opened by the page while the scripts were on their way, since it takes a phone a good while. Null once it is taken. */
  var earlyCanvas: HTMLCanvasElement | null | undefined
}

/** The stage's canvas and its WebGL context. None on old devices, where PixiJS finds a way itself. */
export function openContext() {
  const canvas = globalThis.earlyCanvas ?? openCanvas()
  globalThis.earlyCanvas = null
  const context = canvas.getContext('webgl2')
  if (!context) return {}
  answerQuestions(context)
  return { canvas, context }
}

/**
 * PixiJS opens a context of its own only to ask what the graphics card can do, closes it, and opens another for its next
 * question. Each takes a slow phone a tenth of a second, and the stage's context knows the answers, too.
 */
function answerQuestions(context: WebGL2RenderingContext) {
  const asked = new Proxy(context, {
    get(_, name) {
      // With this extension PixiJS would close the context when it has its answer.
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
