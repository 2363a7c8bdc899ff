import type { Texture } from 'pixi.js'
import { type Cut, loadPicture } from '../remotePicture'
import { Picture, type PictureProps } from './picture'

export interface ImageUrlProps extends PictureProps {
  url?: string
  /** Without it, the corners are not cut. */
  cut?: Cut
}

/** Shows the picture at an address. If several were requested, only the last one is shown. */
export class ImageUrl extends Picture {
  private asked = ''
  private current: Texture | null = null
  private readonly cut: Cut | undefined

  constructor({ cut, ...props }: ImageUrlProps) {
    super(props)
    this.cut = cut
    if (props.url) void this.load(props.url)
  }

  async load(address: string) {
    this.asked = address
    const texture = await loadPicture(address, this.cut)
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

export const imageUrl = (props: ImageUrlProps) => new ImageUrl(props)
