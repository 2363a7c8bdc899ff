import { isUpright } from '#core/kit/play/Arrange'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import type { SlotPictures } from '../pictures'

/** Behind a slot: a scene for windows that lie, and one for those that stand. */
export class Scenery extends Component {
  private readonly lying: Node
  private readonly standing: Node

  constructor({ scene, sceneUpright }: Pick<SlotPictures, 'scene' | 'sceneUpright'>) {
    super()
    this.lying = backdrop(scene).node
    this.standing = backdrop(sceneUpright).node
    new Node({ pin: { left: 0, right: 0, top: 0, bottom: 0 }, children: [this.lying, this.standing] }).attach(this)
  }

  protected override onLoad() {
    this.onResize(this.node.width, this.node.height)
  }

  override onResize(width: number, height: number) {
    this.standing.active = isUpright(width, height)
    this.lying.active = !this.standing.active
  }
}
