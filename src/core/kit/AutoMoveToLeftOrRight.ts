import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'

/** Space between the node and the edge of the screen. */
const margin = 4

/** For a floating button that the player can drag: each time it appears, it moves to the nearer side of the screen. */
export class AutoMoveToLeftOrRight extends Component {
  protected override onEnable() {
    const { node } = this
    // The player has not moved it yet.
    if (node.pin || !node.parent) return
    const side = stage.root.fromWorld(node.toWorld()).x < 0 ? -1 : 1
    const x = side * (stage.width / 2 - node.width / 2 - margin)
    stopTweens(node)
    tween(node).to({ x: node.parent.fromWorld(stage.root.toWorld({ x, y: 0 })).x }, 0.2, cubicOut)
  }
}
