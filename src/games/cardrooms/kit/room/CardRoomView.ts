import type { SheetName } from '#assets/sheets'
import { BalanceController } from '#core/balance/BalanceController'
import type { GameId } from '#core/config/games'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { ChatRoomController, type ChatRoomHub } from '#core/kit/chat/ChatRoomController'
import { ChatRoomView } from '#core/kit/chat/ChatRoomView'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { FullScreen } from '#core/kit/play/FullScreen'
import { GameConnection, type Send } from '#core/kit/play/GameConnection'
import { SettingRoomView } from '#core/kit/play/SettingRoomView'
import { textOf } from '#core/kit/play/usualPushes'
import { noAnswerText } from '#core/net/answer'
import { isInDoubt } from '#core/net/Calls'
import type { Pushes } from '#core/net/HubSession'
import type { HubName } from '#core/net/hubs'
import { type MethodHubName, MethodHubOnName as On } from '#core/net/methods'
import type { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { freeCardSeat, hasCardSeat, keepCardSeat } from '#core/session/cardSeat'
import { AudioPool, type PoolTable } from '#core/sound/AudioPool'
import { AudioPoolTienLenMN } from '#core/sound/pools'
import { PopupHost } from '#core/windows/PopupHost'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { stack } from '#engine/layout'
import { loop } from '#engine/loop'
import { everywhere, type Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { backdrop } from '#engine/widgets/backdrop'
import { iconButton } from '#engine/widgets/iconButton'
import type { RoomSeat } from '../RoomSeat'
import { type Seated, seatOf } from '../seats'
import { roomSheets } from './loadRoom'
import { isActOf, OwnAct } from './OwnAct'
import { OwnSeat } from './OwnSeat'
import { roomHead } from './roomHead'
import { stakePicker } from './stakePicker'

/** Seconds that the server may take to bring a player to a table. */
const patience = 10
/** After a new connection the server usually sends the whole table within this many seconds. */
const tableTime = 1
const lostSeatText = 'Bạn đã rời phòng do mất kết nối.'
const tellNoAnswer = () => PopupController.showMessageError(noAnswerText)

/** What the window needs to know of a table. */
export interface RoomTable extends Seated {
  readonly tableId: number
  readonly stake: number
  /** The number of the running game, if the window's head shows it. */
  readonly gameId?: number
}

export interface CardRoomProfile {
  gameId: GameId
  title: string
  /** The game's own picture, beside its name. */
  emblem: FrameName
  hub: HubName
  /** The label of the service, if several games use the hub's name. */
  label?: SubdomainName
  /** The seats in the order of the table's `seats`. */
  seats: readonly RoomSeat[]
  /** What the stake is called at the table. */
  stakeName?: string
  /** True when players buy chips for a table. Otherwise they play with their balance. */
  hasChips?: boolean
  sounds?: PoolTable
  help(): Node | Component
  top(): Node | Component
  /** The help during a game. Without it, the rules are shown there, too. */
  helpHand?(): Node | Component
  /** Sheets of pictures that only this game has. */
  sheets?: readonly SheetName[]
  /** More buttons at the upper right. */
  tools?: readonly Component[]
  /** The game's own windows. They lie above the lobby's top bar, too. */
  windows?: readonly Component[]
  /** True when players sit at the upper edge. Then no lanterns are shown behind their faces. */
  hasSeatsAbove?: boolean
  /** Pushes that change what lies on the table. */
  follows: readonly On[]
}

/**
 * The window of a card room. The player chooses a stake, sits down at a table, chats and leaves here. Each game
 * extends this class: it reads the server's pushes and shows the table.
 */
export abstract class CardRoomView<Table extends RoomTable = RoomTable> extends Component implements ChatRoomHub {
  readonly connection: GameConnection
  /**
   * The table at which the player sits, after the last push. It stays on the screen when the connection is lost. It is
   * null while the player chooses a stake.
   */
  protected table: Table | null = null
  /** True as soon as the server has let the player in for the first time. */
  protected hasEntered = false
  private readonly head
  private readonly popups = new PopupHost<'setting' | 'helpHand'>()
  private readonly picker
  private readonly room: Node
  private readonly seat: OwnSeat
  private readonly ownAct: OwnAct
  private toldBalance: number | null = null
  private joining: Timer | null = null

  constructor(
    private readonly profile: CardRoomProfile,
    table: Node | Component,
  ) {
    super()
    const {
      emblem,
      follows,
      hasSeatsAbove = false,
      hub,
      label,
      sheets = [],
      sounds = AudioPoolTienLenMN,
      title,
      tools = [],
    } = profile
    this.picker = stakePicker({
      title,
      emblem,
      pick: stake => this.setBetRoom(stake),
      tools: [
        this.tool('icon-open-book', 'Luật chơi', this.popups.createHelpView),
        this.tool('icon-1st-place-medal', 'Vinh danh', this.popups.createTopView),
      ],
    })
    this.head = roomHead(title, [
      ...tools,
      this.tool('icon-speech-balloon', 'Chat', () => ChatRoomController.showChat()),
      this.tool('icon-gear', 'Cài đặt', () => this.popups.show('setting')),
    ])
    this.head.back.onPress = () => {
      if (!this.seat.toggle()) PopupController.showMessageError(noAnswerText)
    }
    this.room = stack({ pin: everywhere, active: false }, [table, this.head.node])
    stack({ pin: everywhere }, [hall(hasSeatsAbove), this.picker, this.room, new ChatRoomView()]).attach(this)

    this.connection = new GameConnection({
      hub,
      label,
      busy: true,
      pushes: { ...Object.fromEntries(follows.map(name => [name, this.followOn(name)])), ...this.pushes },
      onEntered: () => {
        this.hasEntered = true
        if (this.seat.isInDoubt) this.after(tableTime, () => this.seat.ask())
      },
      onClose: () => {
        this.endJoining()
        this.seat.connectionLost()
      },
    })
    this.seat = new OwnSeat(this.connection, {
      wished: leaves => {
        this.head.isLeaving = leaves
      },
      lost: byLoss => this.seatLost(byLoss),
    })
    this.ownAct = new OwnAct(this.connection)
    this.node.attach(this.connection)
    this.node.attach(new AudioPool(sounds))
    this.node.attach(new FullScreen([...roomSheets, ...sheets]))
  }

  /** Reads "joinGame", which brings the whole table. */
  protected abstract read(...args: never[]): Table
  /** Returns the table after one of the pushes that the game follows, or after another player's "playerLeave". */
  protected abstract follow(table: Table, name: On, args: readonly unknown[]): Table
  /** `cause` is the push that has changed the table. It is null when the player has just sat down or come back. */
  protected abstract show(table: Table, cause: On | null, args: readonly unknown[]): void

  protected get ownId() {
    return LoginController.getUserId() ?? 0
  }

  protected override onLoad() {
    const { help, helpHand = help, top } = this.profile
    const links = [
      { text: 'Luật chơi', icon: 'icon-open-book', press: () => this.popups.show('helpHand') },
      { text: 'Vinh danh', icon: 'icon-1st-place-medal', press: this.popups.createTopView },
    ] as const
    this.popups.setPopupView(this.popupLayer(), { help, helpHand, top, setting: () => new SettingRoomView(links) })
    ChatRoomController.setHubView(this)
    if (hasCardSeat(this.profile.gameId)) this.seat.remembered()
    this.enableChooseRoom(true)
    this.connection.open()
  }

  /** Popups lie beside the window, not in it, because the lobby's top bar covers the window. */
  private popupLayer() {
    const layer = stack({ pin: everywhere, z: NoteDepth.CARD_GAME_ROOM_HELP }, this.profile.windows ?? [])
    this.node.parent?.add(layer)
    this.addCleanup(() => layer.destroy())
    return layer
  }

  protected override onDestroy() {
    PopupController.hideBusy(this)
  }

  sendRequestOnHub(_method: MethodHubName, text: string) {
    return this.connection.call(hub => hub.sendRoomMessage(text)) !== null
  }

  /** Asks for a seat at a table with this stake. The server answers with "joinGame". */
  protected setBetRoom(stake: number) {
    this.join(hub => hub.playNow(stake))
  }

  /** `tellSilence` is called when it is not known whether the server has got the call. */
  protected join(send: Send, tellSilence = tellNoAnswer) {
    if (this.joining) return
    const giveUp = (tell: () => void) => {
      this.endJoining()
      tell()
    }
    this.joining = this.after(patience, () => giveUp(tellSilence))
    PopupController.showBusy(this)
    const id = this.connection.call(send, end => {
      // Silence is left to the timer: only the answer may be lost, and the player sits at the table already.
      if (end.is === 'silent') return
      if (isInDoubt(end)) giveUp(tellSilence)
      else if (end.is === 'refused') this.endJoining()
    })
    if (id === null) giveUp(tellNoAnswer)
  }

  /** The player sits at this table. The server can say so more than once. */
  protected joined(table: Table) {
    this.endJoining()
    this.toldBalance = null
    keepCardSeat(this.profile.gameId)
    this.seat.given(table.tableId === this.table?.tableId)
    this.enableChooseRoom(false)
    this.showTable(table, null)
  }

  private showTable(table: Table, cause: On | null, args: readonly unknown[] = []) {
    const { hasChips = false, stakeName } = this.profile
    this.table = table
    this.head.setRoom(table.tableId, table.stake, table.gameId, stakeName)
    this.show(table, cause, args)
    const own = seatOf(table, this.ownId)
    if (own && !hasChips) this.updateBalance(own.balance)
  }

  /** Shows the table again after a change that did not come from the server. No chips or cards fly. */
  protected redraw(table = this.table) {
    if (table) this.showTable(table, On.UPDATE_CONNECTION_STATUS)
  }

  /** Sends what the player does with his cards. The result comes as a push. */
  protected act(...args: Parameters<OwnAct['send']>) {
    this.ownAct.send(...args)
  }

  /**
   * The balance at the player's seat. The same value again is ignored, because the portal may have sent a newer
   * balance.
   */
  private updateBalance(balance: number) {
    if (balance === this.toldBalance) return
    this.toldBalance = balance
    BalanceController.setBalance(balance)
  }

  private readonly followOn =
    (name: On) =>
    (...args: never[]) => {
      if (name === On.UPDATE_CONNECTION_STATUS && Number(args[0]) === this.ownId) this.seat.follow(Number(args[1]))
      if (this.showsOwnAct(name, args)) this.ownAct.shown()
      this.followTable(name, args)
    }

  private followTable(name: On, args: readonly unknown[]) {
    this.seat.confirm()
    if (this.table) this.showTable(this.follow(this.table, name, args), name, args)
  }

  protected showsOwnAct(name: On, args: readonly unknown[]) {
    return isActOf(this.ownId, name, args)
  }

  private readonly pushes: Pushes = {
    [On.JOIN_GAME]: (...args: never[]) => this.joined(this.read(...args)),
    [On.PLAYER_LEAVE]: (id: number, text: string) => {
      if (Number(id) === this.ownId) this.backToChoice(text)
      else this.followTable(On.PLAYER_LEAVE, [id, text])
    },
    [On.BUY_MANUAL]: (text: string) => this.buyManual(text),
    // It says why the server has not accepted something.
    [On.PLAYER_MESSAGE]: (text: string | null) => {
      if (text) PopupController.showMessageError(text)
    },
    // When the page is hidden, the message would be old before the player reads it.
    [On.MESSAGE]: (told: unknown) => {
      const text = textOf(told)
      if (text && !loop.paused) PopupController.showNote(text)
    },
    [On.RECEIVE_MESSAGE]: (...message: never[]) => this.hear(message as unknown as RoomChatMessage),
    [On.RECIEVE_MESSAGE]: (...message: never[]) => this.hear(message as unknown as RoomChatMessage),
  }

  private hear(message: RoomChatMessage) {
    ChatRoomController.addChatContent(message)
    this.playerShowBubbleChat(message)
  }

  /** Shows the message beside every player who has the sender's name. */
  private playerShowBubbleChat(message: RoomChatMessage) {
    for (const [at, seat] of this.profile.seats.entries())
      if (this.table?.seats[at]?.nickName === message[0]) seat.chat.showChat(message)
  }

  /** The player has too little money for this table. */
  protected buyManual(text: string) {
    this.backToChoice(text)
  }

  /** The server has taken the player away from the table. If he has not asked for it, the text looks like an error. */
  protected backToChoice(text: string) {
    const isWish = this.seat.isLeaving
    this.endJoining()
    this.table = null
    freeCardSeat(this.profile.gameId)
    this.seat.freed()
    this.enableChooseRoom(true)
    if (text && isWish) PopupController.showMessage(text)
    else if (text) PopupController.showMessageError(text)
  }

  private enableChooseRoom(isChoosing: boolean) {
    this.picker.active = isChoosing
    this.room.active = !isChoosing
    LobbyController.activeNodeTopBar(isChoosing)
  }

  protected endJoining() {
    this.joining?.cancel()
    this.joining = null
    PopupController.hideBusy(this)
  }

  /**
   * After a lost connection the player is told why he has to leave. This comes a moment later, because the connection
   * itself still shows a message about the refusal.
   */
  private seatLost(byLoss: boolean) {
    this.backToChoice('')
    if (byLoss) this.after(0, () => PopupController.showMessageError(lostSeatText))
  }

  private readonly tool = (icon: FrameName, caption: string, press: () => void) =>
    iconButton({ face: 'icon-button', icon, caption, press })
}

/** The background moves up by this, so that its lanterns cannot be seen. */
const lift = 105

const hall = (isHigh: boolean) => stack({ pin: { ...everywhere, top: isHigh ? -2 * lift : 0 } }, [backdrop('hall')])
