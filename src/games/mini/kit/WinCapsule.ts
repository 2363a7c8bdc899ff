import { LabelIncrement } from '#core/balance/LabelIncrement'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

const height = 50
const edge = 16
/** In a capsule that is narrower than this, the name is smaller. */
const narrow = 250
const gap = 12

export interface WinCapsuleProps extends Pick<NodeProps, 'x' | 'y'> {
  width: number
  /** The part of the width that the name has. The amount has the rest. */
  nameShare?: number
}

/** A small golden plate with the name of a win and its amount, which counts up. */
export class WinCapsule extends Component {
  private readonly title
  private readonly amount: LabelIncrement

  constructor({ width, nameShare = 0.58, ...place }: WinCapsuleProps) {
    super()
    const forName = width * nameShare - edge - gap / 2
    const forAmount = width * (1 - nameShare) - edge - gap / 2
    this.title = label({
      style: 'buttonGold',
      size: width < narrow ? 20 : 28,
      x: edge + (forName - width) / 2,
      y: 1,
      maxWidth: forName,
      colour: '#7a1208',
    })
    const figures = numberLabel({
      size: 34,
      x: (width - forAmount) / 2 - edge,
      colour: colour.onGold,
      maxWidth: forAmount,
    })
    this.amount = new LabelIncrement(figures)
    this.amount.formatNumber = value => `+${Tool.formatNumber(value)}`
    const light = picture('glow', { width: width * 1.4, height: 130, tint: '#ffb02e', opacity: 150 })
    const face = picture('minigame-win', { width, height })
    new Node({ ...place, width, height, active: false, children: [light, face, this.title, figures] }).attach(this)
  }

  /** `seconds` is how long the amount counts. */
  show(title: string, prize: number, seconds?: number) {
    const { node } = this
    this.title.text = title
    node.active = true
    this.amount.tweenValue(0, prize, seconds)
    stopTweens(node)
    node.scale = 0.6
    tween(node).to({ scale: 1 }, 0.25, backOut)
  }

  hide() {
    this.node.active = false
  }

  protected override onLoad() {
    this.node.attach(this.amount)
  }
}
