/*
 * Connects a card table to its server. A push goes through the follow method, which handles the
 * popups and automatic acceptance and takes the new table from the imported follow function; show
 * then draws that table together with the player's wishes. Presses go the other way: the views
 * call back into this class, which checks the balance where money is staked and sends a hub call.
 * Bets go through order or send, and the other calls through tell.
 */
import { balanceFor } from '#core/balance/funds'
import { GameId } from '#core/config/games'
import { LoginController } from '#core/controllers/LoginController'
import type { Send } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import type { CallEnd } from '#core/net/Calls'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { CardRoomView } from '../kit/room/CardRoomView'
import { topRanks } from '../kit/room/topRanks'
import { seatOf, withSeat } from '../kit/seats'
import { controlsOf, targetsOf, type Wishes } from './actions'
import type { BCBetSide } from './codes'
import { baCayHelp } from './help'
import type { BCRoomInfo, BCTimer } from './records'
import { follow, resumed, type Seat, type SideBet, type Table, tableOf } from './table'
import { BCBetActionsView } from './view/BCBetActionsView'
import { BCInfoView } from './view/BCInfoView'
import { BCPopupView } from './view/BCPopupView'

const noWishes: Wishes = { receives: false, hasAskedAll: false }

/** Ba Cây: everybody bets against the banker, and against each other. */
export class BCView extends CardRoomView<Table> {
  private wishes = noWishes
  private readonly info: BCInfoView
  private readonly bets: BCBetActionsView
  private readonly popup: BCPopupView

  constructor() {
    // The views are arguments of super, so they are built before it and become fields only
    // afterwards. These callbacks use "this", so none may run before super has returned.
    const flip = () => this.tell(hub => hub.flip())
    const info = new BCInfoView({ flip, betSide: (seat, size) => this.betSide(seat, size) })
    const bets = new BCBetActionsView({
      onBet: stake => this.onBet(stake),
      onBetSide: size => this.onBetSide(size),
      onFeedChicken: () => this.onFeedChicken(),
      onActiveRecievBetSide: () => this.onActiveRecievBetSide(),
    })
    const popup = new BCPopupView(
      isSold => this.tell(hub => hub.sellOwner(isSold)),
      () => this.tell(hub => hub.buyOwner()),
    )
    super(
      {
        gameId: GameId.BA_CAY,
        title: 'BA CÂY',
        emblem: 'emblem-bacay',
        hub: HubName.ThreeCardsHub,
        seats: info.BCPlayers,
        stakeName: 'Phòng',
        help: baCayHelp,
        top: () => topRanks('api/BaCay/GetTop', () => SubdomainName.THREE_CARDS),
        windows: [popup],
        hasSeatsAbove: true,
        follows: follow.pushes,
      },
      stack({ pin: everywhere }, [info, bets]),
    )
    this.info = info
    this.bets = bets
    this.popup = popup
    // This node belongs to the info view but is not part of its layout here, so it has to be added
    // to the room separately.
    this.node.add(info.layoutNan)
  }

  protected read(room: BCRoomInfo, timer: BCTimer) {
    return resumed(tableOf(room, timer, this.ownId, now()), this.table)
  }

  /**
   * A table that comes before the server has let the player in does not have him yet. So he asks for a seat there, as if
   * he had pressed its stake.
   */
  protected override joined(table: Table) {
    if (this.hasEntered) super.joined(table)
    else this.setBetRoom(table.stake)
  }

  /**
   * The bare follow in the last line is the imported function, not this method. The arguments of a
   * push are only cast to their types here, not converted.
   */
  protected follow(table: Table, name: On, args: readonly unknown[]) {
    if (name === On.START_GAME) this.popup.onClosePopup()
    // An automatically accepted side bet ends here with the table unchanged, so the imported
    // follow does not get this request.
    if (name === On.BET_OTHER && this.betOther(...(args as [number, number]))) return table
    if (name === On.ASK_TO_SELL) this.popup.onShowSellOwner()
    if (name === On.ASK_OTHER_TO_BUY) this.askOtherToBuy(...(args as [{ Time: number }, string]))
    if (name === On.BUY_OWNER_SUCCESS) this.buyOwnerSuccess(...(args as [number, string, number, number]))
    return follow(table, name, args, now())
  }

  protected override backToChoice(text: string) {
    this.bets.resetSliderBet()
    this.info.layoutNan.hide()
    this.popup.onClosePopup()
    super.backToChoice(text)
  }

  protected show(table: Table, cause: On | null, args: readonly unknown[]) {
    // The wishes last for one round. A call without a cause drops them too.
    if (cause === null || cause === On.START_GAME) this.wishes = noWishes
    this.info.show(table, cause, args, this.wishes)
    this.bets.show(controlsOf(table, this.wishes), table.stake, table.seats[0]?.bet ?? 0)
  }

  /** The player has made a choice that only this window knows. */
  private wish(wishes: Partial<Wishes>) {
    this.wishes = { ...this.wishes, ...wishes }
    this.redraw()
  }

  // The player's bets

  private onBet(stake: number) {
    // After a failed check nothing is sent, and checkBalance has already told the player why.
    if (this.checkBalance(stake)) this.order(hub => hub.bet(stake))
  }

  private onFeedChicken() {
    if (this.table && this.checkBalance(this.table.stake)) this.order(hub => hub.feedChicken())
  }

  private onBetSide(size: BCBetSide) {
    const { table } = this
    // The size is a multiple of the table's stake: at a stake of 1000, a size of 2 asks each
    // player for 2000.
    const amount = (table?.stake ?? 0) * size
    if (!table || !this.checkBalance(amount)) return
    const targets = targetsOf(table)
    let refusals = 0
    // This must come before the sending. Without a connection, send reports a refusal at once, and
    // a wish set afterwards would undo the reset in onEnd and keep the button hidden.
    this.wish({ hasAskedAll: true })
    const onEnd = (isRefused: boolean) => {
      if (isRefused) refusals++
      // With three targets, two refusals change nothing; the third brings the button back.
      if (refusals === targets.length) this.wish({ hasAskedAll: false })
    }
    // The server refuses players who have a side bet with this player already. That matters only if it refuses all.
    const tell = (end: CallEnd) => {
      // send calls onEnd first, so refusals already counts this answer. With three targets the
      // first two refusals stay silent and the third is told. Other ends are told at once.
      if (end.is !== 'refused' || refusals === targets.length) tellBetEnd(end)
    }
    for (const { id } of targets) this.send(hub => hub.betOther(id, amount), onEnd, tell)
  }

  private onActiveRecievBetSide() {
    // From now on betOther accepts new requests. Those already shown at the table are accepted by
    // the loop below.
    this.wish({ receives: true })
    for (const seat of this.table?.seats ?? []) if (seat?.sideBet?.state === 'asked') this.acceptShown(seat)
  }

  private betSide(seat: Seat, size: BCBetSide) {
    const { table } = this
    if (!table) return
    // Seat 0 is the player's own. Without a bet against the banker he can neither ask for a side
    // bet nor accept one by pressing it.
    if (!table.seats[0]?.bet) return PopupController.showMessageError('Chưa cược Chương!')
    const amount = table.stake * size
    if (!this.checkBalance(amount)) return
    // If the other player has asked already, the press accepts his bet, with its own size and
    // amount, instead of sending a second one.
    if (seat.sideBet?.state === 'asked') return this.acceptShown(seat)
    this.waitFor(seat, { size, amount, state: 'asking' }, hub => hub.betOther(seat.id, amount))
  }

  private acceptShown(seat: Seat) {
    // The seat must have a side bet. Both callers make sure of that by testing for the state
    // "asked".
    this.waitFor(seat, { ...seat.sideBet!, state: 'asking' }, hub => hub.acceptBet(seat.id, true))
  }

  /** Disables the pressed button until the server answers. After a refusal the player can press it again. */
  private waitFor({ id, sideBet: before }: Seat, sideBet: SideBet, send: Send) {
    // Reads the current table on each call, because pushes may have changed it since the press.
    // Only the side bet of this one seat is replaced.
    const show = (shown: SideBet | null) => {
      if (this.table) this.redraw(withSeat(this.table, id, { sideBet: shown }))
    }
    show(sideBet)
    this.send(send, isRefused => {
      // The old state returns only if the seat is still waiting. If a push has meanwhile changed
      // it, for example to accepted, a late refusal must not overwrite that.
      const isWaiting = this.table && seatOf(this.table, id)?.sideBet?.state === 'asking'
      if (isRefused && isWaiting) show(before)
    })
  }

  /** Returns true when the side bet was accepted without asking the player. */
  private betOther(from: number, to: number) {
    // Converted first, because an id that arrives as the text "7" would not be strictly equal to
    // the number 7.
    const isWanted = this.wishes.receives && Number(to) === this.ownId
    if (isWanted) this.send(hub => hub.acceptBet(Number(from), true))
    return isWanted
  }

  private checkBalance(amount: number) {
    const isEnough = amount <= balanceFor(amount)
    if (!isEnough) PopupController.showMessageError('Số dư không đủ.')
    return isEnough
  }

  // The banker's seat

  private askOtherToBuy({ Time }: { Time: number }, seller: string) {
    // The push names the seller only by nickname. He must not be offered his own seat.
    if (seller !== LoginController.getNickname()) this.popup.onShowBuyOwner(seller, Time)
  }

  private buyOwnerSuccess(id: number, buyer: string, _serviceId: number, result: number) {
    const isOwn = Number(id) === this.ownId
    // A result of 0 is a failed purchase, which only the buyer is told about. After any other
    // result the buyer gets a message and the others see his name in the popup.
    if (Number(result) === 0) {
      if (isOwn) PopupController.showMessageError('Mua Chương không thành công!')
    } else if (isOwn) PopupController.showMessage('Mua Chương thành công!')
    else this.popup.showBuyResult(buyer)
  }

  private tell(send: Send) {
    if (this.connection.call(send) === null) PopupController.showMessageError(noAnswerText)
  }

  /** Sends a bet and disables the buttons until it has been answered, or shown at the table. */
  private order(send: Send) {
    const end = () => {
      this.bets.isWaiting = false
    }
    // Set before the call, so that an end reported at once is not overwritten and the buttons do
    // not stay disabled.
    this.bets.isWaiting = true
    this.act(send, end, tellBetEnd)
  }

  /** Sends a side bet. */
  private send(send: Send, onEnd: (isRefused: boolean) => void = () => {}, tell = tellBetEnd) {
    const id = this.connection.call(send, end => {
      onEnd(end.is === 'refused')
      tell(end)
    })
    if (id !== null) return
    // A null id means that no call was started. It counts as a refusal, so a waiting button is
    // released and onBetSide still reaches its full count.
    onEnd(true)
    PopupController.showMessageError(noAnswerText)
  }
}
