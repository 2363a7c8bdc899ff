/*
 * Compares the pixels of letters on the shared sheets before and after many others are drawn. The
 * first test draws through `Letters` directly, the second through `richText`, whose changing texts
 * make sheets free for reuse.
 */
import type { Container, Sprite, Texture } from 'pixi.js'
import { expect, test } from 'vitest'
import { Letters } from './letters'
import { type RichText, richText } from './widgets/richText'

function pixelsOf({ source, frame: { x, y, width, height } }: Texture) {
  const canvas = source.resource as HTMLCanvasElement
  // Frames are in units, and the canvas has 2 pixels for each. The data is a copy, so later
  // drawing does not change it.
  return canvas.getContext('2d')!.getImageData(2 * x, 2 * y, 2 * width, 2 * height).data
}

function lettersOf({ node }: RichText) {
  const [letters] = node.view.children as Container<Sprite>[]
  return letters!.children.filter(({ visible }) => visible).map(({ texture }) => texture)
}

test('a letter with very many accents covers no other letter', () => {
  const font = new Letters({ family: 'sans-serif', weight: 500, size: 22 })
  // No `{}` is ever released, so the sheet with these letters is not cleared.
  const usual = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'].map(letter => font.picture(letter, {})!)
  const before = usual.map(pixelsOf)
  // They fill more than a line of the sheet, so some of them lie just below the usual letters.
  for (const letter of 'ABCDEFGHIJKLMNOPQRSTUVWXYZ') font.picture(letter + '\u0302\u0303\u0306'.repeat(9), {})
  expect(usual.map(pixelsOf)).toEqual(before)
})

test('thousands of rare letters need little memory, and no text loses a letter that it shows', () => {
  // 200 different letters per line, and no two lines share one.
  const rare = (line: number) =>
    Array.from({ length: 200 }, (_, i) => String.fromCodePoint(0xac00 + line * 200 + i)).join('')
  // It stays a user of its sheet, which therefore must not be cleared for the rare letters.
  const lasting = richText({ text: 'Chào các bạn' })
  const before = lettersOf(lasting).map(pixelsOf)
  const changing = richText()
  const sheets = new Set()
  for (let line = 0; line < 12; line++) {
    changing.text = rare(line)
    for (const { source } of lettersOf(changing)) sheets.add(source)
  }
  expect(sheets.size).toBeLessThan(7)
  expect(lettersOf(lasting).map(pixelsOf)).toEqual(before)
  // These letters were removed in the meantime.
  changing.text = rare(0)
  // 200 different textures: no two letters may share a picture after being drawn again.
  expect(new Set(lettersOf(changing).map(({ uid }) => uid)).size).toBe(200)
  expect(lettersOf(changing).some(({ destroyed }) => destroyed)).toBe(false)
  changing.text = 'Chào các bạn'
  expect(lettersOf(changing).map(pixelsOf)).toEqual(before)
})
