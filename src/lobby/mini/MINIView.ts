/*
 * Keeps a floating button over the lobby and swaps it for the mini-game menu. A press loads the
 * sheet, builds the menu on first use and plays the opening clip while the button fades out; close
 * reverses this, and so does a press on the shade. Both directions share isOpen, which is set
 * before the load starts and tested again after the load and before the menu is hidden, so that a
 * late step can't undo a newer one.
 */
import { loadSheet } from '#assets/sheets'
import { NoteDepth } from '#core/config/layers'
import { MINIController, type MiniMenu } from '#core/controllers/MINIController'
import { AutoMoveToLeftOrRight } from '#core/kit/AutoMoveToLeftOrRight'
import { inTime, tellLoadFailure } from '#core/windows/fetchModule'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { Drag } from '#engine/drag'
import { stack } from '#engine/layout'
import { requestLayout } from '#engine/layout/queue'
import { everywhere, type Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { hasDockSpace } from '../bars/dockSpace'
import { TaiXiuTimer } from '../games/TaiXiuTimer'
import { menuLayout } from './menuLayout'

const fade = 0.25

/**
 * Without space in the dock, the button lies over the games at the right edge: between a tile's jackpot and its name, or
 * between two large tiles.
 */
const places = { dock: { right: 13, bottom: 28 }, tile: { right: 4, bottom: 224 }, largeTiles: { right: 4, top: 378 } }

/** The floating button that opens the menu of the mini games. The player can drag it. */
export class MINIView extends Component implements MiniMenu {
  private readonly button = iconButton({
    face: 'round-azure',
    icon: 'mini-dice',
    iconSize: 56,
    width: 84,
    caption: 'Menu mini game',
    pin: places.tile,
  })
  private readonly cancel = shade({ opacity: 90, active: false })
  private readonly animation = new Animation()
  /** Created when it is first opened. */
  private menu: Node | null = null
  private isOpen = false
  private isOverLarge = false

  constructor() {
    super()
    const timer = new TaiXiuTimer({
      size: 22,
      width: 64,
      height: 30,
      y: -42,
      face: picture('plate-time', { pin: { left: 0, right: 0 } }),
    })
    this.button.node.add(timer)
    stack({ name: 'mini', pin: everywhere, z: NoteDepth.MINI_VIEW_BUTTON }, [this.cancel, this.button]).attach(this)
    this.button.onPress = () => this.openClicked()
    this.cancel.node.view.on('pointertap', () => this.close())
  }

  protected override onLoad() {
    MINIController.setMiniView(this)
    this.button.node.attach(new Drag())
    this.button.node.attach(new AutoMoveToLeftOrRight())
  }

  override onResize() {
    this.rest()
  }

  set isOverLargeTiles(isOver: boolean) {
    this.isOverLarge = isOver
    this.rest()
  }

  private rest() {
    // Without a pin, the player has moved it.
    if (!this.button.node.pin) return
    // Dock space wins over the tile setting, so isOverLarge matters only when hasDockSpace is
    // false.
    const overGames = this.isOverLarge ? places.largeTiles : places.tile
    this.button.node.pin = hasDockSpace(this.node.width) ? places.dock : overGames
    requestLayout(this.node)
  }

  openClicked() {
    if (this.isOpen) return
    this.isOpen = true
    void this.open()
  }

  private async open() {
    try {
      await this.whileAlive(inTime(() => loadSheet('mini')))
    } catch (error) {
      // Without this reset, openClicked would ignore every press after a failed load.
      this.isOpen = false
      return tellLoadFailure(error)
    }
    // close may have been called while the sheet was loading. The menu must then stay shut.
    if (!this.isOpen) return
    this.menu ??= this.makeMenu()
    this.menu.active = true
    this.cancel.node.active = true
    this.animation.play('openPopup')
    const { node } = this.button
    // Ends a fade-in left from a quick close, which would work against the fade-out.
    stopTweens(node)
    tween(node)
      .to({ opacity: 0 }, fade)
      .call(() => {
        node.active = false
      })
  }

  close() {
    if (!this.isOpen) return
    this.isOpen = false
    this.cancel.node.active = false
    this.animation.play('closePopup')
    // The menu stays active while the closing clip plays. The test of isOpen keeps it visible if
    // it was opened again in the meantime, and menu is still null if close came before the first
    // build.
    this.after(closingTime, () => {
      if (!this.isOpen && this.menu) this.menu.active = false
    })
    const { node } = this.button
    // The fade-out ends by deactivating the button, so it has to stop before the button is brought
    // back.
    stopTweens(node)
    node.active = true
    tween(node).to({ opacity: 255 }, fade)
  }

  /**
   * The animation is attached to the menu's node, so the clips move the menu and not the whole
   * view.
   */
  private makeMenu() {
    const menu = menuLayout(() => this.close())
    menu.attach(this.animation)
    this.node.add(menu)
    return menu
  }
}
