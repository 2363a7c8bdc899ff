import type { Texture } from 'pixi.js'
import { loadPicture } from '../remotePicture'
import { Picture, type PictureProps } from './picture'

/** Shows the picture found at an address; of several asked for, the last one. */
export class ImageUrl extends Picture {
  private asked = ''
  private current: Texture | null = null

  constructor(props: PictureProps & { url?: string }) {
    super(props)
    if (props.url) void this.load(props.url)
  }

  async load(address: string) {
    this.asked = address
    const texture = await loadPicture(address)
    if (this.asked !== address || !this.alive) return texture?.destroy(true)
    const old = this.current
    this.current = texture
    this.texture = texture
    old?.destroy(true)
  }

  protected override onDestroy() {
    this.current?.destroy(true)
  }
}

export const imageUrl = (props: PictureProps & { url?: string }) => new ImageUrl(props)
