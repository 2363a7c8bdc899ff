import { isUpright } from '#core/kit/play/Arrange'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { type Backdrop, backdrop } from '#engine/widgets/backdrop'
import type { SlotPictures } from '../pictures'

/** Behind a slot: a scene for windows that lie, and one for those that stand. */
export class Scenery extends Component {
  private readonly lying: Backdrop
  private readonly standing: Backdrop

  constructor({ scene, sceneUpright }: Pick<SlotPictures, 'scene' | 'sceneUpright'>) {
    super()
    this.lying = backdrop(scene)
    this.standing = backdrop(sceneUpright)
    new Node({ pin: { left: 0, right: 0, top: 0, bottom: 0 }, children: [this.lying, this.standing] }).attach(this)
  }

  /** The hour of the day in the room that is played. */
  set light(tint: string) {
    this.lying.tint = this.standing.tint = tint
  }

  protected override onLoad() {
    this.onResize(this.node.width, this.node.height)
  }

  override onResize(width: number, height: number) {
    this.standing.node.active = isUpright(width, height)
    this.lying.node.active = !this.standing.node.active
  }
}
