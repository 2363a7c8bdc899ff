/*
 * Opens the stage in a square element, then makes that element wide and flat, and compares the
 * design size, scale and canvas pixels.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { Node } from './node'
import { stage } from './stage'

afterEach(() => vi.unstubAllGlobals())

it('the canvas always fits its place on the page', async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;left:0;top:0;width:500px;height:500px'
  await stage.open({ element })
  stage.root.add(new Node())
  const { canvas, root } = stage
  expect([stage.width, stage.height]).toEqual([1398, 1398])
  expect(stage.scale).toBeCloseTo(500 / 1398)
  expect(root.toWorld()).toEqual({ x: 250, y: -250 })

  const resized = vi.fn()
  stage.resized.add(resized)
  vi.stubGlobal('devicePixelRatio', 2)
  element.style.width = '600px'
  element.style.height = '300px'
  // The browser reports the new size later, so the test has to wait for it.
  await expect.poll(() => resized).toHaveBeenCalledTimes(1)
  expect([stage.width, stage.height]).toEqual([1572, 786])
  // With two pixels per CSS pixel, 600 by 300 becomes 1200 by 600.
  expect([canvas!.width, canvas!.height, canvas!.clientWidth]).toEqual([1200, 600, 600])
})
