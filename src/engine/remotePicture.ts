import { ImageSource, Texture } from 'pixi.js'

/** A picture from an address, also a data address. None when it cannot be had. */
export async function loadPicture(address: string): Promise<Texture | null> {
  const image = new Image()
  image.crossOrigin = 'anonymous'
  image.src = address
  try {
    await image.decode()
    return new Texture({ source: new ImageSource({ resource: image, alphaMode: 'premultiply-alpha-on-upload' }) })
  } catch {
    return null
  }
}
