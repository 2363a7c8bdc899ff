import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { CountdownView } from './CountdownView'
import type { LiveTable } from './LiveTable'
import type { Phase } from './rules'

const words: Partial<Record<Phase, string>> = {
  bet: 'ĐẶT CƯỢC',
  closed: 'HẾT THỜI GIAN CƯỢC',
  result: 'KẾT QUẢ',
}

const size = 116

/** Shows the seconds left in a phase, and the name of the phase below. For tables without a bowl. */
export class StateDial extends Component {
  /** Lies below the cards at both sides, as the longest name is wider than the place between them. */
  private readonly name = label({ style: 'listHead', size: 24, y: -91, maxWidth: 220 })

  constructor(
    private readonly table: LiveTable,
    props: NodeProps,
  ) {
    super()
    const during = ['bet', 'closed', 'result', 'pause'] as const
    const time = new CountdownView(table, { ring: 92, thickness: 8, size: 40, during })
    new Node({ ...props, children: [picture('dial', { width: size, height: size }), time, this.name] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(
      this.table.on('phase', phase => {
        this.name.text = words[phase] ?? ''
        this.name.node.scale = 0.6
        tween(this.name.node).to({ scale: 1 }, 0.25, backOut)
      }),
    )
  }
}
