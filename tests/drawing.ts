import type { Page } from 'playwright'

export interface Drawing {
  /** Frames in which anything was drawn. */
  frames: number
  /** Draw calls of the busiest frame. */
  calls: number
  /** Pictures sent to the graphics card in the frame that sent most. */
  uploads: number
  /** Pixels of all pictures sent so far. */
  pixels: number
  /** WebGL contexts opened so far. */
  contexts: number
}

declare global {
  interface Window {
    drawing: Drawing
  }
}

/**
 * Runs in the page before its own scripts: counts what they ask of the graphics card, and has nothing drawn, since nobody
 * looks, and drawing without a graphics card would take most of the processor.
 */
export function countInPage() {
  const drawing: Drawing = { frames: 0, calls: 0, uploads: 0, pixels: 0, contexts: 0 }
  window.drawing = drawing
  let calls = 0
  let uploads = 0
  const card = WebGL2RenderingContext.prototype as unknown as Record<string, (...args: unknown[]) => unknown>
  for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'])
    card[name] = () => void calls++
  card.generateMipmap = card.clear = () => {}
  for (const name of ['texImage2D', 'texSubImage2D']) {
    const makeRoom = card[name]!
    card[name] = function (...args: unknown[]) {
      // Without pixels it only makes room.
      const picture = args.at(-1) as { width?: number; height?: number } | null
      if (!picture) return makeRoom.apply(this, args)
      uploads++
      drawing.pixels += (picture.width ?? 0) * (picture.height ?? 0)
    }
  }
  const page = HTMLCanvasElement.prototype as unknown as { getContext: (kind: string, options?: object) => unknown }
  const { getContext } = page
  const known = new WeakSet<object>()
  page.getContext = function (kind, options) {
    const context = getContext.call(this, kind, options)
    if (kind.startsWith('webgl') && !known.has(this)) drawing.contexts++
    known.add(this)
    return context
  }
  const frame = () => {
    if (calls > 0) drawing.frames++
    drawing.calls = Math.max(drawing.calls, calls)
    drawing.uploads = Math.max(drawing.uploads, uploads)
    calls = uploads = 0
    requestAnimationFrame(frame)
  }
  requestAnimationFrame(frame)
}

export const countDrawing = (page: Page) => page.addInitScript(countInPage)

/** What is drawn from now on, for so many seconds. */
export async function drawingFor(page: Page, seconds: number): Promise<Drawing> {
  await page.evaluate(() => void Object.assign(window.drawing, { frames: 0, calls: 0, uploads: 0 }))
  await page.waitForTimeout(seconds * 1000)
  return page.evaluate(() => window.drawing)
}
