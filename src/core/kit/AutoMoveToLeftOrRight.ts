import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'

/** From the edge of the screen to the node. */
const margin = 4

/** Lets a floating button that was dragged lie at the nearer side of the screen whenever it comes back. */
export class AutoMoveToLeftOrRight extends Component {
  protected override onEnable() {
    const { node } = this
    // It has not left its place yet.
    if (node.pin || !node.parent) return
    const side = stage.root.fromWorld(node.toWorld()).x < 0 ? -1 : 1
    const x = side * (stage.width / 2 - node.width / 2 - margin)
    stopTweens(node)
    tween(node).to({ x: node.parent.fromWorld(stage.root.toWorld({ x, y: 0 })).x }, 0.2, cubicOut)
  }
}
