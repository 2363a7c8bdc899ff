import { ImageSource, Texture } from 'pixi.js'

/** The size that a picture is cut to, with round corners. */
export interface Cut {
  width: number
  height: number
  radius: number
}

const sharpness = 2

/** The corners are cut here, once. A mask would cost time in every frame. */
function cutOut(image: HTMLImageElement, { width, height, radius }: Cut): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = width * sharpness
  canvas.height = height * sharpness
  const pen = canvas.getContext('2d')!
  pen.scale(sharpness, sharpness)
  // Older phones have no `roundRect`.
  pen.moveTo(width / 2, 0)
  pen.arcTo(width, 0, width, height, radius)
  pen.arcTo(width, height, 0, height, radius)
  pen.arcTo(0, height, 0, 0, radius)
  pen.arcTo(0, 0, width, 0, radius)
  pen.clip()
  const scale = Math.max(width / image.width, height / image.height)
  const [wide, high] = [image.width * scale, image.height * scale]
  pen.drawImage(image, (width - wide) / 2, (height - high) / 2, wide, high)
  return canvas
}

/** Loads a picture from an address or a data address. Null when that fails. */
export async function loadPicture(address: string, cut?: Cut): Promise<Texture | null> {
  const image = new Image()
  image.crossOrigin = 'anonymous'
  image.src = address
  try {
    await image.decode()
    const resource = cut ? cutOut(image, cut) : image
    return new Texture({ source: new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload' }) })
  } catch {
    return null
  }
}
