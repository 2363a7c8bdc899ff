import type { Container, Sprite, Texture } from 'pixi.js'
import { expect, test } from 'vitest'
import { Letters } from './letters'
import { loop } from './loop'
import { type RichText, richText } from './widgets/richText'

/** The sheets with the letters that a text shows. */
function sheetsOf({ node }: RichText) {
  const [letters] = node.view.children as Container<Sprite>[]
  return [...new Set(letters!.children.filter(({ visible }) => visible).map(({ texture }) => texture.source))]
}

const rare = (line: number) =>
  Array.from({ length: 200 }, (_, i) => String.fromCodePoint(0x4e00 + line * 200 + i)).join('')

test('a letter with very many accents covers no other letter', () => {
  const font = new Letters({ family: 'sans-serif', weight: 500, size: 22 })
  const draw = (letters: string) => [...letters].map(letter => font.picture(letter)!)
  const pixelsOf = ({ source, frame: { x, y, width, height } }: Texture) => {
    const canvas = source.resource as HTMLCanvasElement
    return canvas.getContext('2d')!.getImageData(2 * x, 2 * y, 2 * width, 2 * height).data
  }
  const usual = draw('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz')
  const before = usual.map(pixelsOf)
  // They fill more than a line of the sheet, so some of them lie just below the usual letters.
  for (const letter of 'ABCDEFGHIJKLMNOPQRSTUVWXYZ') font.picture(letter + '\u0302\u0303\u0306'.repeat(9))
  expect(usual.map(pixelsOf)).toEqual(before)
})

test('thousands of rare letters do not stay in the memory, and no text loses a letter that it shows', () => {
  const lasting = richText({ text: rare(0) })
  const changing = richText()
  const used = new Set(sheetsOf(lasting))
  for (let line = 1; line <= 40; line++) {
    changing.text = rare(line)
    for (const sheet of sheetsOf(changing)) used.add(sheet)
    loop.step(0)
  }
  expect(used.size).toBeGreaterThan(20)
  expect([...used].filter(({ destroyed }) => !destroyed).length).toBeLessThan(7)
  changing.text = rare(1)
  for (const text of [lasting, changing]) expect(sheetsOf(text).some(({ destroyed }) => destroyed)).toBe(false)
  const held = sheetsOf(lasting)
  lasting.node.destroy()
  for (const line of [2, 3, 4, 5, 6]) {
    changing.text = rare(line)
    loop.step(0)
  }
  expect(held.every(({ destroyed }) => destroyed)).toBe(true)
})
