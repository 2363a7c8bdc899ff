import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LoginController } from '#core/controllers/LoginController'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import type { Send } from '#core/kit/play/GameConnection'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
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
import { follow, type Seat, type SideBet, type Table, tableOf } from './table'
import { BCBetActionsView } from './view/BCBetActionsView'
import { BCInfoView } from './view/BCInfoView'
import { BCPopupView } from './view/BCPopupView'

const follows = [
  On.PLAYER_JOIN,
  On.UPDATE_CONNECTION_STATUS,
  On.CHANGE_OWNER,
  On.START_GAME,
  On.START_BETTING_TIME,
  On.UPDATE_BETTING,
  On.BET_OTHER,
  On.ACCEPTED_BET,
  On.FEED_CHICKEN,
  On.START_ANIMATION_TIME,
  On.FLIP_CARDS,
  On.SHOW_ALL_RESULT,
  On.SHOW_PRIZE,
  On.UPDATE_SESSION,
  On.ASK_TO_SELL,
  On.ASK_OTHER_TO_BUY,
  On.BUY_OWNER_SUCCESS,
]

const noWishes: Wishes = { receives: false, hasAskedAll: false }

/** Ba Cây: everybody bets against the banker, and against each other. */
export class BCView extends CardRoomView {
  private table: Table | null = null
  private wishes = noWishes
  private readonly info: BCInfoView
  private readonly bets: BCBetActionsView
  private readonly popup = new BCPopupView(
    isSold => this.tell(hub => hub.sellOwner(isSold)),
    () => this.tell(hub => hub.buyOwner()),
  )

  constructor() {
    const flip = () => this.tell(hub => hub.flip())
    const info = new BCInfoView({ flip, betSide: (seat, size) => this.betSide(seat, size) })
    const bets = new BCBetActionsView({
      onBet: stake => this.onBet(stake),
      onBetSide: size => this.onBetSide(size),
      onFeedChicken: () => this.onFeedChicken(),
      onActiveRecievBetSide: () => this.onActiveRecievBetSide(),
    })
    super(
      {
        gameId: GameId.BA_CAY,
        title: 'BA CÂY',
        hub: HubName.ThreeCardsHub,
        help: baCayHelp,
        top: () => topRanks('api/BaCay/GetTop', () => SubdomainName.THREE_CARDS),
        hasSeatsAbove: true,
        follows,
      },
      stack({ pin: everywhere }, [info, bets]),
    )
    this.info = info
    this.bets = bets
    this.node.add(info.layoutNan)
    this.node.add(this.popup)
  }

  protected joinGame(room: BCRoomInfo, timer: BCTimer) {
    this.wishes = noWishes
    this.joined(room.SessionID)
    this.show(tableOf(room, timer, this.ownId, now()), null)
  }

  protected follow(name: On, args: readonly unknown[]) {
    if (!this.table) return
    if (name === On.START_GAME) this.startGame()
    if (name === On.BET_OTHER && this.betOther(...(args as [number, number]))) return
    if (name === On.ASK_TO_SELL) this.popup.onShowSellOwner()
    if (name === On.ASK_OTHER_TO_BUY) this.askOtherToBuy(...(args as [{ Time: number }, string]))
    if (name === On.BUY_OWNER_SUCCESS) this.buyOwnerSuccess(...(args as [number, string, number, number]))
    this.show(follow(this.table, name, args, now()), name, args)
  }

  protected showChat(message: RoomChatMessage) {
    this.info.playerShowBubbleChat(message)
  }

  protected override backToChoice(text: string) {
    this.table = null
    this.bets.resetSliderBet()
    this.info.layoutNan.hide()
    this.popup.onClosePopup()
    super.backToChoice(text)
  }

  private show(table: Table, cause: On | null, args: readonly unknown[] = []) {
    this.table = table
    this.head.setRoom(table.tableId, table.stake, 0, 'Phòng')
    this.info.show(table, cause, args, this.wishes)
    const [own] = table.seats
    this.bets.show(controlsOf(table, this.wishes), table.stake, own?.bet ?? 0)
    if (own) this.updateBalance(own.balance)
  }

  /** The player has made a choice that only this window knows. */
  private wish(wishes: Partial<Wishes>) {
    this.wishes = { ...this.wishes, ...wishes }
    if (this.table) this.redraw(this.table)
  }

  /** Shows a change that did not come from the server. No chips or cards fly. */
  private redraw(table: Table) {
    this.show(table, On.UPDATE_CONNECTION_STATUS)
  }

  private startGame() {
    this.wishes = noWishes
    this.popup.onClosePopup()
  }

  // The player's bets

  private onBet(stake: number) {
    if (this.checkBalance(stake)) this.order(hub => hub.bet(stake))
  }

  private onFeedChicken() {
    if (this.table && this.checkBalance(this.table.stake)) this.order(hub => hub.feedChicken())
  }

  private onBetSide(size: BCBetSide) {
    const { table } = this
    const amount = (table?.stake ?? 0) * size
    if (!table || !this.checkBalance(amount)) return
    const targets = targetsOf(table)
    let refusals = 0
    this.wish({ hasAskedAll: true })
    // Some players may refuse because they have a side bet with this player. The buttons come back if all do.
    const onEnd = (isRefused: boolean) => {
      if (isRefused) refusals++
      if (refusals === targets.length) this.wish({ hasAskedAll: false })
    }
    for (const { id } of targets) this.send(hub => hub.betOther(id, amount), onEnd)
  }

  private onActiveRecievBetSide() {
    this.wish({ receives: true })
    for (const seat of this.table?.seats ?? []) if (seat?.sideBet?.state === 'asked') this.acceptShown(seat)
  }

  private betSide(seat: Seat, size: BCBetSide) {
    const { table } = this
    if (!table) return
    if (!table.seats[0]?.bet) return PopupController.showMessageError('Chưa cược Chương!')
    const amount = table.stake * size
    if (!this.checkBalance(amount)) return
    if (seat.sideBet?.state === 'asked') return this.acceptShown(seat)
    this.waitFor(seat, { size, amount, state: 'asking' }, hub => hub.betOther(seat.id, amount))
  }

  private acceptShown(seat: Seat) {
    this.waitFor(seat, { ...seat.sideBet!, state: 'asking' }, hub => hub.acceptBet(seat.id, true))
  }

  /** Disables the pressed button until the server answers. After a refusal the player can press it again. */
  private waitFor({ id, sideBet: before }: Seat, sideBet: SideBet, send: Send) {
    const show = (shown: SideBet | null) => {
      if (this.table) this.redraw(withSeat(this.table, id, { sideBet: shown }))
    }
    show(sideBet)
    this.send(send, isRefused => {
      const isWaiting = this.table && seatOf(this.table, id)?.sideBet?.state === 'asking'
      if (isRefused && isWaiting) show(before)
    })
  }

  /** Returns true when the side bet was accepted without asking the player. */
  private betOther(from: number, to: number) {
    const isWanted = this.wishes.receives && Number(to) === this.ownId
    if (isWanted) this.send(hub => hub.acceptBet(Number(from), true))
    return isWanted
  }

  private checkBalance(amount: number) {
    const isEnough = amount <= BalanceController.getBalance()
    if (!isEnough) PopupController.showMessageError('Số dư không đủ.')
    return isEnough
  }

  // The banker's seat

  private askOtherToBuy({ Time }: { Time: number }, seller: string) {
    if (seller !== LoginController.getNickname()) this.popup.onShowBuyOwner(seller, Time)
  }

  private buyOwnerSuccess(id: number, buyer: string, _serviceId: number, result: number) {
    const isOwn = Number(id) === this.ownId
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
    this.bets.isWaiting = true
    this.act(send, () => {}, end, moneyOrderText)
  }

  /** Sends a side bet. */
  private send(send: Send, onEnd: (isRefused: boolean) => void = () => {}) {
    const id = this.connection.call(send, ({ is }) => {
      onEnd(is === 'refused')
      if (is === 'cut' || is === 'silent') PopupController.showMessageError(moneyOrderText)
    })
    if (id !== null) return
    onEnd(true)
    PopupController.showMessageError(noAnswerText)
  }
}
