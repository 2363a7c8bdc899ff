import { Component } from '../component'
import type { FrameName } from '../frames'
import { everywhere, Node } from '../node'
import { Picture } from './picture'

/** How much larger a picture must be shown to cover an area without being stretched. */
const coverScale = (width: number, height: number, area: { width: number; height: number }) =>
  Math.max(area.width / width, area.height / height)

/**
 * A picture behind a whole screen. It covers windows of every shape and is never stretched. Parts of it can be seen
 * only in windows that are wider or higher than the design.
 */
export class Backdrop extends Component {
  private readonly picture: Picture
  private readonly drawn: { width: number; height: number }

  constructor(frame: FrameName) {
    super()
    this.picture = new Picture({ frame })
    this.drawn = { width: this.picture.node.width, height: this.picture.node.height }
    new Node({ pin: everywhere, children: [this.picture] }).attach(this)
  }

  /** Changes the picture. The new one must have the same proportions. */
  set frame(frame: FrameName) {
    this.picture.frame = frame
  }

  set tint(tint: string) {
    this.picture.tint = tint
  }

  override onResize() {
    const { width, height } = this.drawn
    if (width && height) this.picture.node.scale = Math.max(coverScale(width, height, this.node), 1)
  }
}

export const backdrop = (frame: FrameName) => new Backdrop(frame)
