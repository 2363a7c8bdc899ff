/*
 * Uploads a bitmap through the texImage2D that openContext replaces and reads the texture back, so
 * a lost or misplaced band shows as different bytes.
 */
import { expect, it } from 'vitest'
import { openContext } from './context'

it('sends every row of a picture to the graphics card', async () => {
  // 100 is no multiple of the band of 32 rows: bands begin at 0, 32, 64 and 96, and the last has
  // only 4 rows.
  const [width, height] = [3, 100]
  const rows = new ImageData(width, height)
  // Red holds the row number: at byte 12, 12 / 4 / 3 gives row 1.
  for (let at = 0; at < rows.data.length; at += 4) rows.data.set([Math.floor(at / 4 / width), 0, 0, 255], at)
  // In tests the page draws nothing. A new window still has the browser's own functions.
  const page = document.body.appendChild(document.createElement('iframe')).contentWindow as unknown as typeof globalThis
  const { texImage2D, texSubImage2D } = page.WebGL2RenderingContext.prototype
  // Must run before openContext, which binds texImage2D as it finds it.
  Object.assign(WebGL2RenderingContext.prototype, { texImage2D, texSubImage2D })
  const gl = openContext().context!
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture())
  const picture = await createImageBitmap(rows)
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, picture)

  gl.bindFramebuffer(gl.FRAMEBUFFER, gl.createFramebuffer())
  const texture = gl.getParameter(gl.TEXTURE_BINDING_2D) as WebGLTexture
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0)
  const arrived = new Uint8Array(rows.data.length)
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, arrived)
  expect([...arrived]).toEqual([...rows.data])
})
