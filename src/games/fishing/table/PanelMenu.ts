/*
 * Builds the menu column once and slides it in and out at the right edge. `isShow` holds the state
 * that was asked for last, while the panel stays active until a closing movement has ended.
 */
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { column } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { soundSwitches } from '../soundSwitches'

const travel = 115

/** The menu. It comes in from the right edge, below its button. */
export class PanelMenu extends Component {
  readonly guide = iconButton({ face: 'icon-button', icon: 'icon-open-book', caption: 'Hướng dẫn' })
  readonly refresh = iconButton({
    face: 'icon-button',
    icon: 'icon-counterclockwise-arrows-button',
    caption: 'Tải lại bàn',
  })
  private readonly panel: Node
  private isShow = false

  constructor() {
    super()
    const face = picture('menu', { pin: everywhere })
    this.panel = column({ gap: 10, padding: 12 }, [face, ...soundSwitches(), this.guide, this.refresh])
    this.panel.active = false
    // The holder is pinned at 10 - 115 = -105, outside the edge. Moving the panel by -115 leaves
    // it 10 inside.
    new Node({ width: 96, height: 350, pin: { right: 10 - travel, top: 96 }, children: [this.panel] }).attach(this)
  }

  toggleShow() {
    this.show(!this.isShow)
  }

  show(open: boolean) {
    if (open === this.isShow) return
    this.isShow = open
    const { panel } = this
    // If the menu is opened again while it closes, the old movement must not go on: its last step
    // would hide the open panel.
    stopTweens(panel)
    panel.active = true
    const movement = tween(panel).to({ x: open ? -travel : 0 }, 0.3, cubicOut)
    if (!open)
      movement.call(() => {
        panel.active = false
      })
  }
}
