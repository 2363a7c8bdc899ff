import { Rectangle } from 'pixi.js'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { onTouch } from '#engine/touch'
import { now } from '#engine/wallclock'
import type { CardSpots } from '#games/kit/cards/CardField'
import { MB_SORT_CHI } from '../codes'
import { type Order, swapped, withLinesChanged } from '../hand/order'
import { MB_RESULT_NAME_UI } from '../names'
import { type Check, ownSeat, type Table } from '../table'
import { type Drag, dealTime, handPlace, placeUnder, traySpots } from './places'
import { trayLayout } from './trayLayout'

/** The server ends the arranging by its own clock. The client ends it this many milliseconds earlier. */
const early = 900

/** What the room does when the player arranges his cards. */
export interface TrayListener {
  /** The order has changed. The server is asked for the value of each line. */
  checkChi(order: Order): void
  finishGame(order: Order): void
  /** The cards, or the player's own seat, must be drawn again. */
  moved(): void
}

/** The player arranges his cards. The server gets every change, and its answer is shown beside the lines. */
export class MB_SortCardView extends Component {
  listener: TrayListener | null = null
  /** True when the player has finished. He can still change his mind. */
  isDone = false
  private readonly ui = trayLayout()
  private order: Order = []
  private drag: Drag | null = null
  private wasOpen = false
  private closesAt = 0
  private check: Check | null = null
  /** Runs while the cards are dealt. */
  private dealing: Timer | null = null

  constructor() {
    super()
    this.ui.node.attach(this)
    for (let place = 0; place < 13; place++) this.node.add(this.touchable(place))
  }

  protected override onLoad() {
    const { again, change, done } = this.ui
    change.onPress = () => this.arrange(withLinesChanged(this.order))
    done.onPress = () => this.onSortDone()
    again.onPress = () => this.onClickXepLai()
  }

  /** Cards can be moved until the player has finished, or the time is over. */
  get isOpen() {
    return this.order.length > 0 && !this.isDone && now() < this.closesAt
  }

  /** The cards as the player has laid them. */
  spots = (isDealt: boolean): CardSpots => traySpots(this.order, this.checked?.lit ?? null, this.drag, isDealt)

  /** True when the card in this place belongs to a set, such as a pair. */
  isInSet(place: number) {
    const { checked, drag, order } = this
    const counts = checked !== null && checked.state !== MB_SORT_CHI.BINH_LUNG
    return counts && drag?.from !== place && checked.lit.includes(order[place]!)
  }

  /** `isNewHand` is also true when the player has come back: then the server sends the order that he left. */
  show(table: Table, isNewHand: boolean, isDealt: boolean) {
    const own = ownSeat(table)
    const isArranging = table.phase === 'arranging' && (own?.isPlaying ?? false)
    this.closesAt = isArranging && table.layDownAt > 0 ? table.layDownAt - early : 0
    this.check = table.check
    if (!isArranging) this.order = []
    else if (isNewHand) {
      this.order = own!.cards
      this.drag = null
      this.isDone = false
      this.showCheck(null)
      this.dealing?.cancel()
      if (isDealt) this.dealing = this.after(dealTime, () => this.refresh())
      if (this.isOpen) this.listener?.checkChi(this.order)
    }
    this.ui.clock.show(this.closesAt)
    this.showState()
  }

  /** Ends the arranging when the time is over. */
  protected override update() {
    if (this.isOpen === this.wasOpen) return
    this.drag = null
    this.refresh()
  }

  /** The server's last answer, if it is about the present order of the cards, and if the player sees them all. */
  private get checked() {
    if (!this.check || this.dealing?.pending) return null
    return String(this.check.cards) === String(this.order) ? this.check : null
  }

  private refresh() {
    this.showState()
    this.listener?.moved()
  }

  private showState() {
    const { again, change, done, node, tools } = this.ui
    const { checked, isDone, isOpen } = this
    this.wasOpen = isOpen
    node.active = this.order.length > 0
    tools.active = isOpen || (isDone && now() < this.closesAt)
    change.node.active = !isDone
    done.node.active = !isDone
    again.node.active = isDone
    // The last answer stays on the screen until the next one comes.
    if (checked) this.showCheck(checked)
  }

  private showCheck(check: Check | null) {
    const { instant, misarranged, worths } = this.ui
    const isMisarranged = check?.state === MB_SORT_CHI.BINH_LUNG
    const lines = isMisarranged ? null : check?.lines
    worths.forEach(({ plate, worth }, line) => {
      worth.text = lines ? MB_RESULT_NAME_UI[lines[line]!] : ''
      plate.opacity = lines ? 255 : 0
    })
    if (isMisarranged && !misarranged.active) PopupController.showMessageError('Binh Lủng')
    misarranged.active = isMisarranged
    instant.active = check?.state === MB_SORT_CHI.TOI_TRANG
  }

  private onSortDone() {
    if (!this.isOpen) return
    this.isDone = true
    this.listener?.finishGame(this.order)
    this.refresh()
  }

  /** The player wants to change something after all. */
  onClickXepLai() {
    this.isDone = false
    this.refresh()
  }

  private arrange(order: Order) {
    if (!this.isOpen) return
    this.order = order
    this.listener?.checkChi(order)
    this.listener?.moved()
  }

  /** Lets the card in this place follow the finger. It changes places with the card on which it is dropped. */
  private touchable(place: number) {
    const node = new Node(handPlace(place))
    const { height, width } = node
    node.view.hitArea = new Rectangle(-width / 2, -height / 2, width, height)
    const follow = (x: number, y: number) => {
      if (this.drag?.from !== place) return
      const to = placeUnder(x, y)
      this.drag = { from: place, x, y, to: to === place ? null : to }
      this.listener?.moved()
    }
    const drop = (isMeant: boolean) => {
      const { drag, order } = this
      if (drag?.from !== place) return
      this.drag = null
      if (isMeant && drag.to !== null) this.arrange(swapped(order, place, drag.to))
      else this.listener?.moved()
    }
    this.addCleanup(
      onTouch(node, {
        start: (x, y) => {
          if (!this.isOpen || this.drag) return
          this.drag = { from: place, to: null, x, y }
          follow(x, y)
        },
        move: (_dx, _dy, x, y) => follow(x, y),
        end: () => drop(true),
        cancel: () => drop(false),
      }),
    )
    return node
  }
}
