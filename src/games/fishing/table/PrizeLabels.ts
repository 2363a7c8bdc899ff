import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { Point } from '../water/field'

/** A coin and a gold number. Its dark edge is a second number: without it, it could not be read above gold fish. */
function makeLabel() {
  const edge = numberLabel({ size: 40, colour: '#4a1d05' })
  const figures = numberLabel({ size: 40 })
  const show = (amount: number) => {
    edge.text = figures.text = `+${Tool.formatNumber(amount)}`
  }
  edge.node.add(figures)
  return { show, node: row({ gap: 4 }, [picture('coin', { width: 46, height: 46 }), edge]) }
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
    label.show(amount)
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
