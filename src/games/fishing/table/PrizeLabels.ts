import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { Point } from '../water/field'

/** Gold numbers with a dark shadow. Without it they could not be read above gold coins and fish. */
function makeLabel() {
  const figures = numberLabel({ size: 44 })
  const shadow = picture('glow', { width: 300, height: 110, tint: '#1a0520', opacity: 210 })
  return { figures, node: new Node({ children: [shadow, figures] }) }
}

/** Shows the value of a fish at the place where it has died. */
export class PrizeLabels extends Component {
  private readonly labels: ReturnType<typeof makeLabel>[] = []

  constructor() {
    super()
    new Node().attach(this)
  }

  run(amount: number, { x, y }: Point) {
    const label = this.labels.find(({ node }) => !node.active) ?? this.make()
    const { node } = label
    label.figures.text = `+${Tool.formatNumber(amount)}`
    Object.assign(node, { active: true, x, y, scale: 0, opacity: 0 })
    const movement = tween(node).to({ scale: 1, opacity: 255 }, 0.2, backOut)
    for (let times = 0; times < 4; times++) movement.by({ y: 5 }, 0.1).by({ y: -5 }, 0.1)
    movement.to({ opacity: 0 }, 0.15).call(() => {
      node.active = false
    })
  }

  clear() {
    for (const { node } of this.labels) {
      stopTweens(node)
      node.active = false
    }
  }

  private make() {
    const label = makeLabel()
    this.labels.push(label)
    this.node.add(label.node)
    return label
  }
}
