/*
 * Draws the background with two backdrops, of which one is active, depending on the shape of the
 * window. When the game changes, the pictures and the tint of the present look go to both
 * backdrops, so turning the window only has to switch between them.
 */
import { isUpright } from '#core/kit/play/Arrange'
import { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import { type Backdrop, backdrop } from '#engine/widgets/backdrop'
import type { SlotGame } from '../SlotGame'
import { lookOf, type SlotLook, type SlotSkin } from '../SlotSkin'

/** The background of a slot. Wide windows and high windows have different pictures. */
export class Scenery extends Component {
  private readonly lying: Backdrop
  private readonly standing: Backdrop
  private shown: SlotLook | null = null

  constructor(
    private readonly game: SlotGame,
    private readonly skin: SlotSkin,
  ) {
    super()
    this.lying = backdrop(skin.pictures.scene)
    this.standing = backdrop(skin.pictures.sceneUpright)
    new Node({ pin: everywhere, children: [this.lying, this.standing] }).attach(this)
  }

  protected override onLoad() {
    // Both backdrops start active, so one must be hidden before the first resize.
    this.onResize(this.node.width, this.node.height)
    this.addCleanup(this.game.on('change', () => this.show(lookOf(this.skin, this.game.state))))
    this.show(lookOf(this.skin, this.game.state))
  }

  private show(look: SlotLook) {
    // Looks are compared by identity: the same object again changes nothing.
    if (look === this.shown) return
    this.shown = look
    const { pictures, hour = '#ffffff' } = look
    this.lying.frame = pictures.scene
    this.standing.frame = pictures.sceneUpright
    this.lying.tint = this.standing.tint = hour
  }

  override onResize(width: number, height: number) {
    this.standing.node.active = isUpright(width, height)
    this.lying.node.active = !this.standing.node.active
  }
}
