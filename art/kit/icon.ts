import { BlurFilter, type Container, Sprite, Texture } from 'pixi.js'
import { expect } from './pending'
import { group } from './shape'

interface IconOptions {
  turn?: number
  /** True mirrors it from left to right. */
  flip?: boolean
  alpha?: number
}

const pixels = 512
const textures = new Map<string, Promise<Texture>>()

async function load(name: string) {
  const image = new Image(pixels, pixels)
  image.src = `/icon/${name}.svg`
  await image.decode().catch(() => {
    throw new Error(`There is no icon "${name}"`)
  })
  const canvas = new OffscreenCanvas(pixels, pixels)
  canvas.getContext('2d')!.drawImage(image, 0, 0, pixels, pixels)
  const texture = Texture.from(canvas)
  texture.source.autoGenerateMipmaps = true
  return texture
}

function textureOf(name: string) {
  const texture = textures.get(name) ?? load(name)
  textures.set(name, texture)
  return texture
}

/** Draws an icon. The point is its middle. */
export function icon(
  into: Container,
  name: string,
  x: number,
  y: number,
  size: number,
  { turn = 0, flip = false, alpha = 1 }: IconOptions = {},
) {
  const sprite = new Sprite()
  sprite.anchor.set(0.5)
  sprite.scale.set((flip ? -1 : 1) * (size / pixels), size / pixels)
  sprite.alpha = alpha
  expect(
    textureOf(name).then(texture => {
      sprite.texture = texture
    }),
  )
  group(into, x, y, { turn }).addChild(sprite)
  return sprite
}

/** Draws an icon with a soft shadow. */
export function raisedIcon(
  into: Container,
  name: string,
  x: number,
  y: number,
  size: number,
  options: IconOptions = {},
) {
  const shadow = icon(into, name, x, y + size * 0.07, size, { ...options, alpha: 0.45 })
  shadow.tint = '#000000'
  shadow.filters = [new BlurFilter({ strength: (size * 7) / 150, quality: 4 })]
  return icon(into, name, x, y, size, options)
}
