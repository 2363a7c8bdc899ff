/*
 * Checks that the client starts, or says why it cannot, when something is missing: the graphics
 * card, fonts, pictures, scripts or functions of the browser. Where the start itself is disturbed,
 * the test first enters normally, then prepares the trouble and reloads, because `portal.enter`
 * waits for a working lobby.
 */
import type { Route } from 'playwright'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()

/** The largest difference between two pictures in any pixel, from 0 to 255. */
async function difference(...pictures: [Buffer, Buffer]) {
  // The raw bytes are compared by position, so both pictures need the same size. For the bytes 10,
  // 200 and 12, 190 the differences are 2 and 10, and the result is 10.
  const [one, other] = await Promise.all(pictures.map(picture => sharp(picture).raw().toBuffer()))
  return one!.reduce((most, value, at) => Math.max(most, Math.abs(value - other![at]!)), 0)
}

test('when a phone has taken the graphics card away, everything is drawn again', async () => {
  const player = await portal.enter({ visible: true })
  await player.press('Đăng nhập')
  // This also waits for the picture of the captcha, which would otherwise still change the window.
  await player.answerCaptcha()
  // The window stands still. In the lobby around it, things move.
  const clip = { x: 140, y: 60, width: 560, height: 360 }
  const picture = () => player.page.screenshot({ clip })
  let before = await picture()
  // The first argument is read before the second replaces it, so each try compares the last
  // picture with a new one. At the end `before` holds a picture that has come to rest.
  await expect.poll(async () => difference(before, (before = await picture()))).toBe(0)

  // The handle keeps the extension in the page, because the same object has to take the context
  // away and give it back.
  const card = await player.page.evaluateHandle(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('#game canvas')!
    return canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!
  })
  await card.evaluate(it => it.loseContext())
  // The loss must be visible first, or the last comparison could pass with a picture from before
  // it.
  await expect.poll(async () => difference(before, await picture())).toBeGreaterThan(100)
  await card.evaluate(it => it.restoreContext())
  // Texts are drawn anew, and their shadows differ a little.
  await expect.poll(async () => difference(before, await picture())).toBeLessThan(10)
})

const troubles = {
  blocked: route => route.abort(),
  // The handler neither answers nor aborts, so the request stays open.
  silent: () => {},
  broken: route => route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("broken")' }),
} satisfies Record<string, (route: Route) => unknown>

/** Loads the page again. Files like these are blocked, never answered, or scripts that fail. */
async function startWithout(files: string, player: Player, how: keyof typeof troubles) {
  await player.page.route(files, troubles[how])
  // The load event may not come while a file gets no answer, so this waits only until the new page
  // has begun.
  await player.page.reload({ waitUntil: 'commit' })
}

test.each(['blocked', 'silent'] as const)("with %s fonts, the lobby opens with the system's letters", async how => {
  const player = await portal.enter()
  await startWithout('**/*.woff*', player, how)
  await player.sees('Cài đặt')
  // No font may be registered, which shows that the lobby did not get them after all.
  expect(await player.page.evaluate(() => document.fonts.size)).toBe(0)
})

test.each([
  ['picture', 'blocked', '**/bay*.webp'],
  ['script', 'blocked', '**/index-*.js'],
  ['script', 'broken', '**/index-*.js'],
] as const)('when a %s is %s, the start says so and can be tried again', async (_, how, files) => {
  const player = await portal.enter()
  const again = player.page.getByRole('button', { name: 'Thử lại' })
  await startWithout(files, player, how)
  await player.page.getByText('Không tải được dữ liệu').waitFor()
  // The files are still blocked at this press, so it cannot help, and the player must be able to
  // try once more.
  await again.click()
  await again.waitFor()
  await player.page.unroute(files)
  await again.click()
  await player.sees('Cài đặt')
  // The errors are taken out of the list, because any left there would fail the test afterwards.
  // With blocked files the list may be empty, and then `every` is true.
  expect(player.errors.splice(0).every(error => error.includes('broken'))).toBe(true)
})

test('a player with an older phone signs in, hears music and plays', async () => {
  const player = await portal.enter()
  await player.page.addInitScript(() => {
    // The common parent of all typed arrays has no global name, so it is reached through one of
    // them.
    const typedArray = Object.getPrototypeOf(Int8Array)
    // What Safari 15.0 or Chrome 85 lack.
    const missing: [owner: object, names: string[]][] = [
      [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
      [typedArray.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'with']],
      [String.prototype, ['at', 'isWellFormed', 'toWellFormed']],
      [Object, ['groupBy', 'hasOwn']],
      [Promise, ['try', 'withResolvers']],
      [URL, ['canParse', 'parse']],
      [AbortSignal, ['any', 'timeout']],
      [CanvasRenderingContext2D.prototype, ['letterSpacing', 'roundRect']],
      [Navigator.prototype, ['userActivation', 'virtualKeyboard', 'wakeLock']],
      [window, ['OffscreenCanvas', 'requestIdleCallback', 'structuredClone']],
    ]
    // `Reflect.deleteProperty` does not throw for a name that this browser lacks too.
    for (const [owner, names] of missing) for (const name of names) Reflect.deleteProperty(owner, name)
  })
  await player.page.reload()
  await player.signIn()
  await expect.poll(player.hearsMusic).toBe(true)
  await player.press('Hải Tặc')
  await player.press('Quay')
  await expect.poll(() => portal.control.calls({ target: 'egyptHub/Spin' }).length).toBe(1)
})

test('a picture without an answer is asked for again', async () => {
  const player = await portal.enter()
  await player.page.clock.install()
  let asked = 0
  // Only the first request stays without an answer.
  await player.page.route('**/bay*.webp', route => (++asked === 1 ? undefined : route.continue()))
  await player.page.reload()
  // The request must be waiting before the clock jumps, or its time limit might not be running
  // yet.
  await expect.poll(() => asked).toBe(1)
  await player.page.clock.fastForward(10_000)
  await player.sees('Cài đặt')
})

test('a browser that cannot draw the portal is told so', async () => {
  const player = await portal.enter()
  await player.page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null
  })
  await player.page.reload()
  await player.page.getByText('Trình duyệt này không hiển thị được').waitFor()
  // Trying again would not help in such a browser, so the button is not offered.
  expect(await player.page.getByRole('button', { name: 'Thử lại' }).isVisible()).toBe(false)
})
