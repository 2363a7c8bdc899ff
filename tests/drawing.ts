import type { Page } from 'playwright'

export interface Drawing {
  /** How many frames were drawn. Frames without any change do not count. */
  frames: number
  /** The draw calls of the frame that had most. */
  calls: number
  /** The pictures that were sent to the graphics card, in the frame that had most. */
  uploads: number
  /** The pixels of all pictures so far. */
  pixels: number
  /** The WebGL contexts that were opened so far. */
  contexts: number
}

declare global {
  interface Window {
    drawing: Drawing
  }
}

/**
 * Runs in the page before its own scripts. It counts the calls to the graphics card and draws nothing: nobody sees it,
 * and without a graphics card it would need most of the processor time.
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
  for (const [name, sizeAt] of [
    ['texImage2D', 3],
    ['texSubImage2D', 4],
  ] as const) {
    const makeRoom = card[name]!
    card[name] = function (...args: unknown[]) {
      // A call without pixels only reserves memory.
      const picture = args.at(-1) as { width?: number; height?: number } | null
      if (!picture) return makeRoom.apply(this, args)
      uploads++
      // A call with 9 values names the size itself, as it may send only a part of the picture.
      const [width, height] = args.length === 9 ? args.slice(sizeAt) : [picture.width, picture.height]
      drawing.pixels += Number(width ?? 0) * Number(height ?? 0)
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

/** Returns what the page draws in the next seconds. It draws at least once, also when nothing moves. */
export async function drawingFor(page: Page, seconds: number): Promise<Drawing> {
  await page.evaluate(() => {
    Object.assign(window.drawing, { frames: 0, calls: 0, uploads: 0 })
    // The client rests while nothing changes, but any key makes it draw the next frame.
    document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Shift' }))
  })
  await page.waitForTimeout(seconds * 1000)
  await page.waitForFunction(() => window.drawing.frames > 0)
  return page.evaluate(() => window.drawing)
}
