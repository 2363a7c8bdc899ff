import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { cubicOut, quadIn, quadOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { Picture } from '#engine/widgets/picture'
import type { Point } from './ChipLayer'

/** The height of a card with the width 1. */
export const cardHeight = 1.394

const turning = 0.26
const dealing = 0.22

export interface CardProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  /** Without it the back is shown. */
  face?: FrameName
  /** True for cards whose game plays its own sounds for them. */
  isSilent?: boolean
}

/** A playing card. It can be dealt, turned over, and coloured. */
export class CardView extends Component {
  private readonly picture: Picture
  private shown: FrameName
  private readonly isSilent: boolean

  constructor({ face = 'card-back', width = 104, isSilent = false, ...props }: CardProps = {}) {
    super()
    this.shown = face
    this.isSilent = isSilent
    this.picture = new Picture({ frame: face, width, height: width * cardHeight })
    new Node({ ...props, width, height: width * cardHeight, children: [this.picture] }).attach(this)
  }

  get face() {
    return this.shown
  }
  set face(face: FrameName) {
    stopTweens(this.picture.node)
    this.picture.node.scaleX = 1
    this.shown = face
    this.picture.frame = face
  }

  /** Turns the card over. Then it shows this side. */
  flip(face: FrameName, seconds = turning) {
    if (face === this.shown) return
    this.shown = face
    const { node } = this.picture
    stopTweens(node)
    tween(node)
      .to({ scaleX: 0 }, seconds / 2, quadIn)
      .call(() => {
        this.picture.frame = face
      })
      .to({ scaleX: 1 }, seconds / 2, quadOut)
    this.sound()
  }

  private sound() {
    if (!this.isSilent) playCue('card')
  }

  /** Flies from another place to its present one. */
  dealFrom(from: Point, delay = 0, seconds = dealing) {
    const { node } = this
    const end = { x: node.x, y: node.y, angle: node.angle, scale: node.scale, opacity: 255 }
    stopTweens(node)
    Object.assign(node, { ...from, angle: end.angle - 8, scale: end.scale * 0.7, opacity: 0 })
    tween(node)
      .wait(delay)
      .call(() => this.sound())
      .to(end, seconds, cubicOut)
  }

  /** Colours the card, for example when it does not count. White shows its own colours. */
  set tint(tint: string) {
    this.picture.tint = tint
  }
}
