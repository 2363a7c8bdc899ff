import { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** What is shown at the upper edge of the screen and must stay visible, such as the names of windows. */
export const keptClear = new Set<Node>()

/** Keeps messages clear of its node while that is shown. */
export class KeepClear extends Component {
  protected override onEnable() {
    keptClear.add(this.node)
  }

  protected override onDisable() {
    keptClear.delete(this.node)
  }
}
