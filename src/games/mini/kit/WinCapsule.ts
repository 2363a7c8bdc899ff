import { LabelIncrement } from '#core/balance/LabelIncrement'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

/** A small golden plate with the name of a win and its amount, which counts up. */
export class WinCapsule extends Component {
  private readonly title = label({ style: 'buttonGold', size: 28, x: -82, y: 1, maxWidth: 136, colour: '#7a1208' })
  private readonly amount: LabelIncrement
  private readonly rest: number

  constructor({ scale = 1, ...place }: Pick<NodeProps, 'x' | 'y' | 'pin' | 'scale'> = {}) {
    super()
    this.rest = scale
    const figures = numberLabel({ size: 34, x: 70, colour: colour.onGold, maxWidth: 150 })
    this.amount = new LabelIncrement(figures)
    const light = picture('glow', { width: 460, height: 130, tint: '#ffb02e', opacity: 150 })
    const face = picture('minigame-win', { width: 320, height: 50 })
    new Node({
      ...place,
      scale,
      width: 320,
      height: 50,
      active: false,
      children: [light, face, this.title, figures],
    }).attach(this)
  }

  /** `seconds` is how long the amount counts. */
  show(title: string, prize: number, seconds?: number) {
    const { node, rest } = this
    this.title.text = title
    node.active = true
    this.amount.tweenValue(0, prize, seconds)
    stopTweens(node)
    node.scale = rest * 0.6
    tween(node).to({ scale: rest }, 0.25, backOut)
  }

  hide() {
    this.node.active = false
  }

  protected override onLoad() {
    this.node.attach(this.amount)
  }
}
