import { AvatarView } from '#core/kit/AvatarView'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import type { LiveTable } from './LiveTable'

/**
 * Shows how many players are at the table, and opens the list of those without a seat. Their chips start at this
 * button.
 */
export class CrowdButton extends Component {
  private readonly count = text('', 'strong', { y: -20, size: 20 })

  constructor(
    private readonly table: LiveTable,
    press: () => void,
    props: NodeProps,
  ) {
    super()
    const faces = [8, 13].map((id, i) => new AvatarView({ id, width: 36, x: i ? 12 : -12, y: 12 }))
    const button = iconButton({ face: 'icon-button', width: 72, caption: 'Người chơi', press })
    new Node({ x: props.x ?? 0, y: props.y ?? 0, children: [button, ...faces, this.count] }).attach(this)
  }

  protected override onLoad() {
    const show = () => {
      this.count.text = String(this.table.state.players || '')
    }
    this.addCleanup(this.table.on('change', show))
    show()
  }
}
