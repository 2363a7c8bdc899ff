/*
 * Builds the window of one dice table out of parts that all share the controller given to the
 * constructor. The constructor only assembles the nodes; `onLoad` then makes the window draggable,
 * registers its popups and puts it on the desk. From there `settle` applies the place the window
 * is given, and with it the shade, the veil, the keyboard and the size of the chat. Whether the
 * chat is seen depends on both the stored wish and the veil, so changes of either end in
 * `showChat`.
 */
import { GameId } from '#core/config/games'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { FloatingWindow } from '#core/kit/FloatingWindow'
import { NameBoard } from '#core/kit/PopupWindow'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import { closeButton, IconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { TaiXiuSessionHistoryView } from '../charts/TaiXiuSessionHistoryView'
import { ChatView } from '../chat/ChatView'
import { TaiXiuEventView } from '../event/TaiXiuEventView'
import { TaiXiuJackpotView } from '../jackpot/TaiXiuJackpotView'
import { popupMakers } from '../popups'
import { type DiceController, TaiXiuController, TaiXiuMd5Controller } from '../TaiXiuController'
import { desk, type TableOnDesk } from './desk'
import { area, at, type Place } from './places'
import { TaiXiuBetView } from './TaiXiuBetView'
import { TaiXiuButtonView } from './TaiXiuButtonView'
import { TaiXiuInfoView } from './TaiXiuInfoView'
import { TaiXiuInputBetView } from './TaiXiuInputBetView'
import { TaiXiuMd5ResultView } from './TaiXiuMd5ResultView'
import { TaiXiuResultEffectView } from './TaiXiuResultEffectView'
import { TaiXiuResultView } from './TaiXiuResultView'

/** The chat appears `delay` seconds after the table. */
const chat = { y: 688, height: 150, longest: 420, delay: 2 }

/** The window of a dice table. It lies over the lobby. When it closes, the table continues. */
export class TaiXiuView extends Component implements TableOnDesk {
  readonly side: -1 | 1
  readonly floating: Node
  /**
   * Set when the player drags the window. This class does not set it back.
   */
  isMoved = false
  private readonly shade = shade()
  private readonly animation = new Animation()
  private readonly popups = new Node({ pin: everywhere })
  /** Covers a window that is not in front. The first touch only brings the window to the front. */
  private readonly veil: IconButton
  private readonly buttons: TaiXiuButtonView
  private readonly event: TaiXiuEventView
  private readonly chat: ChatView
  private readonly entry: TaiXiuInputBetView
  /**
   * What was last asked for, kept apart from what is visible. A chat hidden by the veil can so
   * come back when the veil goes.
   */
  private wantsChat = false
  private isClosing = false

  constructor(private readonly controller: DiceController = TaiXiuController) {
    super()
    const { table } = controller
    // The sign follows `placeOf`: -1 is the left place, 1 the right one.
    this.side = table.id === GameId.TAI_XIU ? -1 : 1
    // Covers x 84 to 1314 and y 75 to 765 of the area, which is the table without the parts around
    // it. It stays off until `settle` finds the table too small to play.
    this.veil = new IconButton({ ...at(699, 420), width: 1230, height: 690, caption: table.title, active: false })
    this.event = new TaiXiuEventView(controller)
    this.chat = new ChatView(controller)
    this.chat.node.active = false
    this.buttons = new TaiXiuButtonView(controller, this)
    this.entry = new TaiXiuInputBetView(controller)
    // The tray takes the place of the chat.
    this.entry.onTray = isOpen => {
      this.chat.panel.active = !isOpen
    }
    const content = new Node({
      ...area,
      children: [
        picture('taixiu-table', at(699, 359)),
        new TaiXiuInfoView(controller),
        new NameBoard(table.title.toUpperCase(), at(699, 114)),
        table.hash ? new TaiXiuMd5ResultView(controller) : new TaiXiuResultView(controller),
        this.place(new TaiXiuSessionHistoryView(controller), 742, 558),
        this.place(this.event, 318, 121),
        this.place(this.chat, 699, chat.y),
        new TaiXiuBetView(controller),
        this.entry,
        new TaiXiuResultEffectView(controller),
        this.buttons,
        closeButton({ ...at(1288, 159), press: () => this.closeClicked() }),
        this.veil,
      ],
    })
    // The opening and closing clips run on this inner node, while dragging and the desk work on
    // `floating`. With one node for both, a clip could overwrite the place or scale of the window.
    content.attach(this.animation)
    this.floating = new Node({ ...area, children: [content] })
    // Above the button of the mini games, but below its popups.
    const z = NoteDepth.MINI_VIEW_BUTTON + 1
    // Shade and popups are siblings of `floating`, so they keep the size of the screen when the
    // table is made small or dragged away.
    new Node({
      name: table.title,
      z,
      pin: everywhere,
      children: [this.shade, this.floating, this.popups, table.jackpot && new TaiXiuJackpotView(controller)],
    }).attach(this)
    this.veil.onPress = () => this.toFront()
  }

  protected override onLoad() {
    const drag = this.floating.attach(new FloatingWindow())
    drag.onMove = () => {
      this.isMoved = true
    }
    // While the veil is up, its press brings the window to the front, so the start of a drag must
    // not do it too.
    drag.onStart = () => {
      if (!this.veil.node.active) this.toFront()
    }
    this.controller.popups.setPopupView(this.popups, popupMakers(this.controller))
    // If the connection already has the player's token, only the present state must be requested.
    if (this.controller.connectHubTxAuthorize()) this.controller.enterLobby()
    this.addCleanup(desk.add(this))
  }

  /**
   * If the veil is up when the delay ends, only the wish is stored, and the chat appears once
   * `settle` removes the veil.
   */
  protected override onEnable() {
    this.animation.play('openPopup')
    this.after(chat.delay, () => this.showChat(true))
  }

  /**
   * Only the hindmost window shows its shade, so two open tables do not darken the lobby twice.
   */
  settle({ isIdle, spare }: Place, isFront: boolean, isHindmost: boolean) {
    this.shade.node.active = isHindmost
    this.entry.hasKeyboard = isFront
    this.controller.isFront = isFront
    this.veil.node.active = isIdle
    this.buttons.node.active = !isIdle
    // Must come after the veil is switched, because `showChat` reads it. The wish itself stays as
    // it was.
    this.showChat(this.wantsChat)
    // In a high window the chat uses the space below the table.
    const more = Math.min(spare, chat.longest - chat.height)
    // The height grows by at most 270. With a `spare` of 100 it becomes 250 and the middle moves
    // down by 50, from 688 to 738, so the upper edge stays at 613.
    this.chat.node.height = chat.height + more
    this.chat.node.y = at(0, chat.y + more / 2).y
  }

  /**
   * A chat covered by the tray is uncovered and shown; otherwise the wish is reversed. `isHidden`
   * must be read before the tray closes, because `onTray` can switch the panel on again.
   */
  toggleChat() {
    const isHidden = !this.chat.panel.active
    this.entry.close()
    this.showChat(isHidden || !this.wantsChat)
  }

  clickUIEventPH() {
    this.event.clickUIEventPH()
  }

  /**
   * The id matters only if no other table is on the desk.
   */
  openTable(id: GameId) {
    const open = desk.other(this)
    if (open) open.toFront()
    else LobbyController.joinGame(id)
  }

  /**
   * The order of the nodes and the order on the desk must change together: the first decides what
   * covers what, the second which table gets the large place.
   */
  toFront() {
    this.node.toFront()
    desk.bringToFront(this)
  }

  private showChat(isWanted: boolean) {
    this.wantsChat = isWanted
    this.chat.node.active = isWanted && !this.veil.node.active
  }

  /**
   * Returns the part with its own type, so it can be placed directly inside the list of children.
   */
  private place<Part extends Component>(part: Part, x: number, y: number) {
    Object.assign(part.node, at(x, y))
    return part
  }

  /**
   * Further presses during the closing clip are ignored; each would otherwise restart the clip and
   * schedule another removal.
   */
  private closeClicked() {
    if (this.isClosing) return
    this.isClosing = true
    this.animation.play('closePopup')
    this.after(closingTime, () => LobbyController.destroyDynamicView(this.controller.table.id))
  }
}

/**
 * The same window with another controller. What differs, such as side, title and result view, is
 * read from that controller's `table`.
 */
export class TaiXiuMd5View extends TaiXiuView {
  constructor() {
    super(TaiXiuMd5Controller)
  }
}
