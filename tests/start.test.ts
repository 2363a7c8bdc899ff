import sharp from 'sharp'
import { expect, test } from 'vitest'
import { usePortal } from './player'

const portal = usePortal()

/** The largest difference between two pictures in any pixel, from 0 to 255. */
async function difference(...pictures: [Buffer, Buffer]) {
  const [one, other] = await Promise.all(pictures.map(picture => sharp(picture).raw().toBuffer()))
  return one!.reduce((most, value, at) => Math.max(most, Math.abs(value - other![at]!)), 0)
}

test('when a phone has taken the graphics card away, everything is drawn again', async () => {
  const player = await portal.enter({ visible: true })
  await player.press('Đăng nhập')
  await player.answerCaptcha()
  // The window stands still. In the lobby around it, things move.
  const clip = { x: 140, y: 60, width: 560, height: 360 }
  const picture = () => player.page.screenshot({ clip })
  let before = await picture()
  await expect.poll(async () => difference(before, (before = await picture()))).toBe(0)

  const card = await player.page.evaluateHandle(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('#game canvas')!
    return canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!
  })
  await card.evaluate(it => it.loseContext())
  await expect.poll(async () => difference(before, await picture())).toBeGreaterThan(100)
  await card.evaluate(it => it.restoreContext())
  // Texts are drawn anew, and their shadows differ a little.
  await expect.poll(async () => difference(before, await picture())).toBeLessThan(10)
})
