import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { WinCapsule } from './WinCapsule'

export interface NamedWin {
  name: string
  prize: number
}

/** The widths of one, two and three capsules beside each other. */
const widths = [348, 302, 202] as const
const gap = 8

/** The wins of a spin, beside each other below the stage. So they hide nothing of what has won. */
export class WinStrip extends Component {
  constructor(place: Pick<NodeProps, 'y'>) {
    super()
    new Node(place).attach(this)
  }

  /** `seconds` is how long the amounts count. */
  show(wins: readonly NamedWin[], seconds?: number) {
    this.hide()
    const width = widths[wins.length - 1] ?? widths[2]
    for (const [i, { name, prize }] of wins.entries()) {
      const capsule = new WinCapsule({ width, x: (i - (wins.length - 1) / 2) * (width + gap) })
      this.node.add(capsule)
      capsule.show(name, prize, seconds)
    }
  }

  hide() {
    this.node.destroyChildren()
  }
}
