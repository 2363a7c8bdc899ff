/** This runs in the browser. It draws the pictures of a sheet and puts them together on one large picture. */
import '@fontsource/baloo-2/700.css'
import '@fontsource/baloo-2/800.css'
import { MaxRectsPacker } from 'maxrects-packer'
import { Container, Rectangle, WebGLRenderer } from 'pixi.js'
import type { FrameData } from '../src/engine/frames'
import { allArrived } from './kit/pending'
import { type Pixels, place, reduce, straighten, straightenLight } from './pixels'
import { type Drawing, type Sheet, sliceOf, smallestPad } from './sheet'

const modules = import.meta.glob<{ sheet: Sheet }>('./sheets/*.ts')

/** Pictures are drawn this many times larger and then made smaller, so that their edges are smooth. */
const finer = 2
/** How many pixels at the edge of each picture are repeated around it, and how far the pictures are apart. */
const edge = 2
const gap = 2
const largest = 4096

const sample = 'Đăng nhập ẾỔợ 09'
await Promise.all([700, 800].map(weight => document.fonts.load(`${weight} 20px "Baloo 2"`, sample)))

const renderer = new WebGLRenderer()
await renderer.init({ width: 16, height: 16, antialias: true })

/** Takes the picture of one drawing, with the space for its shadow. */
async function take({ width, height, pad = smallestPad, light = false, draw }: Drawing, scale: number) {
  const target = new Container()
  draw(target)
  await allArrived()
  const [wide, high] = [width + 2 * pad, height + 2 * pad]
  const frame = new Rectangle(-pad, -pad, Math.ceil(wide), Math.ceil(high))
  const texture = renderer.generateTexture({ target, frame, resolution: scale * finer, antialias: true })
  texture.frame.width = Math.ceil(wide * scale) / scale
  texture.frame.height = Math.ceil(high * scale) / scale
  const { pixels, ...size } = renderer.texture.getPixels(texture)
  const picture = reduce({ ...size, data: pixels }, finer)
  texture.destroy(true)
  target.destroy({ children: true })
  return light ? straightenLight(picture) : straighten(picture)
}

interface Taken {
  drawing: Drawing
  picture: Pixels
  x: number
  y: number
}

function frameOf({ drawing, picture, x, y }: Taken): FrameData {
  const slice = sliceOf(drawing)
  const { pad = smallestPad } = drawing
  return {
    x,
    y,
    w: picture.width,
    h: picture.height,
    ...(pad ? { pad } : {}),
    ...(slice ? { slice } : {}),
  }
}

async function base64(bytes: Uint8ClampedArray) {
  const reader = new FileReader()
  reader.readAsDataURL(new Blob([bytes as BlobPart]))
  await new Promise(resolve => reader.addEventListener('load', resolve))
  return String(reader.result).split(',')[1]!
}

window.drawSheet = async name => {
  const { sheet } = await modules[`./sheets/${name}.ts`]!()
  const packer = new MaxRectsPacker(largest, largest, gap, { smart: true, pot: false, square: false })
  const taken = new Map<string, Taken>()
  for (const [key, drawing] of Object.entries(sheet.drawings)) {
    const picture = await take(drawing, sheet.scale)
    taken.set(key, { drawing, picture, x: 0, y: 0 })
  }
  const largestFirst = [...taken].sort(([, a], [, b]) => b.picture.height - a.picture.height)
  for (const [key, { picture }] of largestFirst) packer.add(picture.width + 2 * edge, picture.height + 2 * edge, key)
  const [page, ...others] = packer.bins
  if (!page || others.length) throw new Error(`The pictures of "${name}" do not fit into ${largest} x ${largest}`)
  const { width, height } = page
  const whole: Pixels = { width, height, data: new Uint8ClampedArray(width * height * 4) }
  for (const { x, y, data } of page.rects) {
    const picture = taken.get(data)!
    Object.assign(picture, { x: x + edge, y: y + edge })
    place(picture.picture, whole, picture.x, picture.y, edge)
  }
  const frames = Object.fromEntries([...taken].map(([key, picture]) => [key, frameOf(picture)]))
  const { scale, small, quality } = sheet
  return { width, height, colours: await base64(whole.data), scale, small, quality, frames }
}
