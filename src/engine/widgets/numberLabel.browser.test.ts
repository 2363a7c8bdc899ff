/*
 * Builds two labels from digits of very different widths and compares their node widths at rest,
 * while counting, and at rest again.
 */
import '@fontsource/baloo-2/latin-800.css'
import { beforeAll, expect, it } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { numberLabel } from './numberLabel'

beforeAll(() => Promise.all(loadFirstPictures()))

it.each([28, 54])(
  'at size %i all digits have the same width while the number counts, and their own widths afterwards',
  size => {
    const [narrow, wide] = ['1.111', '8.888'].map(text => numberLabel({ text, size }))
    const widths = () => [narrow!.node.width, wide!.node.width]
    const atRest = widths()
    // Without a clear difference at rest, the equal widths while counting would prove nothing.
    expect(atRest[0]).toBeLessThan(0.9 * atRest[1]!)
    narrow!.counting = wide!.counting = true
    expect(widths()[0]).toBeCloseTo(widths()[1]!)
    narrow!.counting = wide!.counting = false
    expect(widths()).toEqual(atRest)
  },
)
