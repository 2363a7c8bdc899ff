import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import type { LiveTable } from './LiveTable'

/** Switches between uncovering the result by hand and seeing it at once. It is off when the table opens. */
export class NanButton extends Component {
  private readonly button = iconButton({ face: 'icon-button', icon: 'nan-on', width: 72, caption: 'Nặn' })

  constructor(
    private readonly table: LiveTable,
    place: { x: number; y: number },
  ) {
    super()
    this.button.isOff = true
    new Node({ ...place, children: [this.button] }).attach(this)
  }

  protected override onLoad() {
    this.button.onPress = () => {
      this.table.nanClicked()
      this.button.isOff = !this.table.state.isNan
    }
  }
}
