import { Component } from '#engine/component'
import { quadIn, quadOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

/** Tells the player to wait: a coin turns in a ring of dots. */
export class BusySign extends Component {
  private readonly ring = picture('busy-ring', { width: 126, height: 126, y: 17 }).node
  private readonly coin = picture('coin', { width: 74, height: 74, y: 17 }).node

  constructor(props: NodeProps = {}) {
    super()
    const face = picture('menu', { width: 212, height: 184 })
    const glow = picture('glow', { width: 230, height: 230, y: 17, tint: '#ffb03a', opacity: 110 })
    const name = text('Đang tải...', 'body', { y: -66 })
    new Node({ ...props, children: [face, glow, this.ring, this.coin, name] }).attach(this)
  }

  protected override onEnable() {
    // Each step turns the ring by one dot, so the brightest dot seems to move.
    tween(this.ring).wait(0.1).by({ angle: 36 }, 0).forever()
    tween(this.coin).to({ scaleX: 0 }, 0.45, quadIn).to({ scaleX: 1 }, 0.45, quadOut).wait(0.5).forever()
  }

  protected override onDisable() {
    for (const part of [this.ring, this.coin]) stopTweens(part)
  }
}
