/*
 * Loads a page in a real browser and follows its frame from clear to filled, until destroying the
 * node removes it.
 */
import { beforeAll, expect, test } from 'vitest'
import { openStage } from '#core/testing'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { WebView } from './WebView'

beforeAll(() => openStage())

test('the loading sign can be seen through the frame until the page is loaded', async () => {
  const node = new Node({ width: 300, height: 200 })
  const view = node.attach(new WebView())
  view.load(new URL('/favicon.ico', location.href).href)
  stage.root.add(node)
  // The frame is in the document only once its node is on the stage and enabled.
  const frame = document.querySelector('iframe')!
  const isClear = () => getComputedStyle(frame).backgroundColor === 'rgba(0, 0, 0, 0)'
  expect(isClear()).toBe(true)
  await expect.poll(isClear).toBe(false)
  node.destroy()
  expect(document.querySelector('iframe')).toBeNull()
})
