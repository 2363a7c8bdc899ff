import { LabelIncrement } from '#core/balance/LabelIncrement'
import { coinFountain } from '#core/kit/coinFountain'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

interface WinBannerProps {
  title: string
  light: string
  /** The letter size of the title. */
  size: number
  /** For how many seconds the name and the amount are shown. */
  stay: number
}

/** Seconds. The name and the amount appear after the title. */
const delay = 0.7

/** Shows a big win to everybody at the table. The game continues behind it. */
export class WinBanner extends Component {
  private readonly heart: Node
  private readonly rays
  private readonly coins = coinFountain({ count: 30, width: 420 })
  private readonly lblNickname = label({ style: 'heading', y: -34 })
  private readonly lblCoin = numberLabel({ size: 66, y: -92, maxWidth: 620 })
  private readonly amount = new LabelIncrement(this.lblCoin)

  constructor(private readonly props: WinBannerProps) {
    super()
    const { title, light, size } = props
    this.rays = picture('rays', { width: 760, height: 760, tint: light, opacity: 120, additive: true }).node
    const lines = [label({ text: title, style: 'display', size, y: 44 }), this.lblNickname, this.lblCoin]
    // A dark ground. Without it the text could not be read above the water.
    const dark = picture('glow', { width: size * 9, height: 420, tint: '#0a1450', opacity: 230 })
    this.heart = new Node({ children: [dark, ...lines] })
    const glow = picture('glow', { width: 980, height: 520, tint: light, opacity: 150 })
    new Node({ active: false, y: 40, children: [this.rays, glow, this.coins, this.heart] }).attach(this)
    this.node.attach(this.amount)
  }

  /** If it is shown already, it starts again. */
  show(nickname: string, amount: number) {
    const { lblNickname, lblCoin, node } = this
    node.active = true
    for (const part of [node, this.heart, this.rays]) stopTweens(part)
    lblNickname.text = nickname
    lblNickname.node.active = lblCoin.node.active = false
    Object.assign(this.heart, { scale: 0.4, opacity: 0 })
    tween(this.heart).to({ scale: 1, opacity: 255 }, 0.35, backOut)
    tween(this.rays).by({ angle: 360 }, 12).forever()
    this.coins.restart()
    tween(node)
      .wait(delay)
      .call(() => {
        lblNickname.node.active = lblCoin.node.active = true
        this.amount.tweenValue(0, amount, 1)
      })
      .wait(this.props.stay)
      .call(() => this.hide())
  }

  hide() {
    stopTweens(this.node)
    this.node.active = false
  }
}
