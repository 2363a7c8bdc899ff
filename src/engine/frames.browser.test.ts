/*
 * Follows one texture object from `announceSheet` to `addSheet`: what shows it early keeps the
 * same object, and only its source is exchanged.
 */
import { expect, it } from 'vitest'
import { addSheet, announceSheet, type FrameName, frameOf } from './frames'
import { picture } from './widgets/picture'

it('fills in a picture when its file arrives, and then keeps nothing that has shown it', async () => {
  const late = 'late' as FrameName
  const data = { scale: 1, frames: { [late]: { x: 0, y: 0, w: 8, h: 4 } } }
  announceSheet(data)
  const early = picture(late)
  const { texture } = frameOf(late)
  expect([early.node.width, early.node.height]).toEqual([8, 4])

  let redrawn = 0
  texture.on('update', () => redrawn++)
  const { release } = addSheet(data, await createImageBitmap(new ImageData(8, 4)))
  expect(redrawn).toBeGreaterThan(0)
  // The frame covers the whole 8 by 4 bitmap, so its coordinates must end at 1.
  expect([texture.source.width, texture.uvs.x1, texture.uvs.y2]).toEqual([8, 1, 1])
  expect(frameOf(late).texture).toBe(texture)

  // One picture began to show the texture before the file came, the other after it.
  early.node.destroy()
  picture(late).node.destroy()
  expect(texture.listenerCount('update')).toBe(0)
  release()
})
