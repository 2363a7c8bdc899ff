import { Config } from '#core/config'
import { NetConfig } from '#core/config/net'
import { socketAddress } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { open, type Socket } from '#engine/device/socket'
import { after, type Cancel, every } from '#engine/wallclock'
import { hubErrorOf } from './hubErrors'
import { getSubDomainByHub, HubName } from './hubs'
import { MethodHubName } from './methods'
import { ServerConnector, withQuery } from './ServerConnector'

export interface Push {
  M: string
  A: unknown[]
}

/** A message of the server: pushes, the result of a call, the confirmation of a call, or a group token. */
export interface HubMessage {
  M?: Push[]
  R?: unknown
  I?: string
  G?: string
  /** Set instead of a result when the server had an error. */
  E?: string
}

export interface HubOwner {
  onHubOpen(): void
  onHubClose(): void
  onHubError(): void
  onHubMessage(message: HubMessage): void
}

/** After so many pings without an answer the connection is lost. */
const patience = 3

/** Milliseconds in which a socket must open. */
const openingTime = 15_000

interface ConnectOptions {
  /** True continues a lost connection with its old token. */
  reconnect?: boolean
  /** True covers the screen until there is a connection. */
  busy?: boolean
  channel?: string
}

interface Call {
  M: MethodHubName
  A?: unknown[]
}

/**
 * One connection to a game server: a websocket with messages in JSON. Calls have numbers, and pings are sent regularly.
 */
class HubConnection {
  private controller: HubOwner | null = null
  private netControl: Socket | null = null
  private hubName: HubName | null = null
  protected channelChatId = ''
  private ID = 0
  private lastID = 0
  private isPingPong = false
  /** Limits the time for opening. Later it sends the pings. */
  private timer: Cancel | null = null
  private unanswered = 0

  connect(owner: HubOwner, hubName: HubName, connectionToken: string, options: ConnectOptions = {}) {
    const { reconnect = false, busy = !reconnect, channel = '' } = options
    this.netControl?.close()
    this.stopTimer()
    this.controller = owner
    this.hubName = hubName
    this.channelChatId = channel
    this.ID = 0
    this.lastID = 0
    const query = {
      transport: 'webSockets',
      connectionToken,
      connectionData: JSON.stringify([{ name: hubName }]),
      tid: Config.getTID(),
      access_token: ServerConnector.getToken() || null,
    }
    if (busy) PopupController.showBusy(this)
    const path = withQuery(reconnect ? 'signalr/reconnect' : 'signalr/connect', query)
    this.netControl = open(socketAddress(getSubDomainByHub(hubName) ?? '', path), {
      onOpen: () => this.onOpen(),
      onMessage: text => this.onMessage(text),
      onClose: () => this.onClose(),
      onError: () => this.onError(),
    })
    this.timer = after(openingTime, () => this.drop())
  }

  /** Closes the connection. The owner is not told, so it does not reconnect. */
  disconnect() {
    this.stopTimer()
    this.netControl?.close()
    this.netControl = null
    this.controller = null
    this.ID = 0
    this.lastID = 0
    PopupController.hideBusy(this)
  }

  get isOpen() {
    return this.netControl?.isOpen ?? false
  }

  /** Returns false when there is no connection. The call is not kept, because a bet must not be sent late. */
  send(call: Call): boolean {
    if (!this.netControl?.isOpen) return false
    this.netControl.send(JSON.stringify({ H: this.hubName, ...call, I: this.ID++ }))
    return true
  }

  /** The id of the next call. */
  getRecentID() {
    return this.ID
  }

  pingPong() {
    this.lastID = this.ID
    this.isPingPong = false
    this.unanswered++
    this.send({ M: MethodHubName.PING_PONG })
  }

  pingPongResponse(id: string) {
    // A late answer also shows that the connection works.
    this.unanswered = 0
    if (id === String(this.lastID)) this.isPingPong = true
  }

  get isAnswered() {
    return this.isPingPong
  }

  get hub() {
    return this.hubName
  }

  private onOpen() {
    this.stopTimer()
    this.controller?.onHubOpen()
    PopupController.hideBusy(this)
    // The owner may have closed the connection in the meantime.
    if (!this.isOpen) return
    this.unanswered = 0
    this.pingPong()
    this.timer = every(NetConfig.PING_TIME * 1000, () => this.keepAlive())
  }

  /** When a phone changes its network, the old socket looks open but is dead. So it is checked with pings. */
  private keepAlive() {
    if (this.unanswered < patience) this.pingPong()
    else this.drop()
  }

  /** Gives up a dead socket and tells the owner that it was closed. */
  private drop() {
    this.netControl?.close()
    this.onClose()
  }

  private onMessage(text: string) {
    const message = parseMessage(text)
    if (!message) return
    this.controller?.onHubMessage(message)
    const code = message.R
    if (typeof code !== 'number' || code >= 0 || !LoginController.getLoginState()) return
    PopupController.hideBusy(this)
    const error = hubErrorOf(code)
    if (error.shown === 'login') PopupController.showPopupRequireLogin(error.text)
    if (error.shown === 'toast') PopupController.showMessageError(error.text)
  }

  private onClose() {
    this.stopTimer()
    PopupController.hideBusy(this)
    this.controller?.onHubClose()
  }

  private onError() {
    this.stopTimer()
    PopupController.hideBusy(this)
    this.controller?.onHubError()
  }

  private stopTimer() {
    this.timer?.()
    this.timer = null
  }
}

function parseMessage(text: string): HubMessage | null {
  try {
    const message: unknown = JSON.parse(text)
    return typeof message === 'object' && message !== null ? (message as HubMessage) : null
  } catch {
    return null
  }
}

const tables: readonly HubName[] = [
  HubName.XocXocHub,
  HubName.PhiXeHub,
  HubName.SicboHub,
  HubName.BaccaratHub,
  HubName.DragonTigerHub,
  HubName.BauCuaHub,
]
const rooms: readonly HubName[] = [HubName.TexasPokerHub, HubName.ThreeCardsHub, HubName.TLMNHub, HubName.MBHub]
const slots: readonly HubName[] = [
  HubName.EgyptHub,
  HubName.ThreeKingdomHub,
  HubName.AquariumHub,
  HubName.DragonBallHub,
  HubName.BumBumHub,
  HubName.ThuongHaiHub,
  HubName.RizAdarHub,
]

const position = () => [ServerConnector.getLatitude(), ServerConnector.getLongitude()]
const device = () => Config.getDeviceType()
const rank = () => LoginController.getLoginResponse()?.RankID

/** The calls that games make. Several games share a method but send different arguments. */
export class Hub extends HubConnection {
  private call = (M: MethodHubName, ...A: unknown[]) => this.send(A.length > 0 ? { M, A } : { M })

  enterLobby() {
    const known = this.hub && [...tables, ...rooms].includes(this.hub)
    return known ? this.call(MethodHubName.ENTER_LOBBY, device(), rank()) : this.call(MethodHubName.ENTER_LOBBY)
  }
  exitLobby = () => this.call(MethodHubName.EXIT_LOBBY)

  playNow(room?: number) {
    const { hub } = this
    if (hub && tables.includes(hub)) return this.call(MethodHubName.PLAY_NOW)
    if (hub === HubName.ThreeCardsHub) return this.call(MethodHubName.PLAY_NOW, room, 1)
    if (hub === HubName.TLMNHub || hub === HubName.MBHub)
      return this.call(MethodHubName.PLAY_NOW, room, 1, ...position())
    if (hub === HubName.CowboyHub) return this.call(MethodHubName.PLAY_NOW, room, device())
    return this.call(MethodHubName.PLAY_NOW, room)
  }
  playNowCardGame = (room: number, buyIn: number, autoBuyIn: boolean) =>
    this.call(MethodHubName.PLAY_NOW, room, 1, buyIn, autoBuyIn, ...position())
  buyIn = (room: number, amount: number, autoBuyIn: boolean) =>
    this.call(MethodHubName.BUY_IN, room, 1, amount, autoBuyIn)
  registerAuto = (value: number) => this.call(MethodHubName.REGISTER_AUTO, Math.trunc(value))
  flipCards = () => this.call(MethodHubName.FLIP_CARDS)

  /** `choice` is the pay lines or the mode. `room` is only sent by some games. */
  spin(choice: string | number, room?: number) {
    const { hub } = this
    if (hub && slots.includes(hub)) return this.call(MethodHubName.SPIN, choice, device())
    if (hub === HubName.CowboyHub) return this.call(MethodHubName.SPIN, choice)
    if (hub === HubName.BlockBusterHub || hub === HubName.LuckyWildHub)
      return this.call(MethodHubName.SPIN, room, device())
    return this.call(MethodHubName.SPIN, room, choice, device())
  }
  freeSpin = () => this.call(MethodHubName.FREE_SPIN)
  playBonus = (step: number, place: number) => this.call(MethodHubName.PLAY_BONUS, step, place)
  playX2Game = () => this.call(MethodHubName.PLAY_X2_GAME)
  finishX2Game = () => this.call(MethodHubName.FINISH_X2_GAME)
  playTry = () => this.call(MethodHubName.PLAY_TRY)
  spinTry = () => this.call(MethodHubName.SPIN_TRY)

  /** The amount, and the area or action of the bet. */
  bet(amount: number, side?: number) {
    const { hub } = this
    if (hub === HubName.MonkeyHub) return this.call(MethodHubName.BET, amount, device())
    if (hub === HubName.ThreeCardsHub) return this.call(MethodHubName.BET, amount)
    if (hub === HubName.TexasPokerHub || (hub && tables.includes(hub)))
      return this.call(MethodHubName.BET, amount, side)
    return this.call(MethodHubName.BET, amount, side, device())
  }
  lodeBet = (type: number, stake: number, numbers: string) =>
    this.call(MethodHubName.BET, type, stake, numbers, device())
  vietlotBet = (...values: [number, number, string]) => this.call(MethodHubName.BET, ...values)

  registerLeaveRoom = () => this.call(MethodHubName.REGISTER_LEAVE_ROOM)
  unRegisterLeaveRoom = () => this.call(MethodHubName.UNREGISTER_LEAVE_ROOM)
  sellOwner = (flag: boolean) => this.call(MethodHubName.SELL_OWNER, flag)
  buyOwner = () => this.call(MethodHubName.BUY_OWNER)
  betOther = (accountId: number, amount: number) => this.call(MethodHubName.BET_OTHERS, accountId, amount)
  acceptBet = (accountId: number, flag: boolean) => this.call(MethodHubName.ACCEPT_BET, accountId, flag)
  feedChicken = () => this.call(MethodHubName.FEED_CHICKEN)
  flip = () => this.call(MethodHubName.FLIP)

  danhBai = (cards: number[]) => this.call(MethodHubName.DANH_BAI, cards)
  boLuot = () => this.call(MethodHubName.BO_LUOT)
  xepBai = () => this.call(MethodHubName.SORT_HAND_CARDS)
  startGame = () => this.call(MethodHubName.START_GAME)
  checkChi = (cards: unknown) => this.call(MethodHubName.CHECK_CHI, cards)
  finishGame = (cards: unknown) => this.call(MethodHubName.FINISH_GAME, cards)

  startGameCaoThap = (room: number) => this.call(MethodHubName.START_GAME, room)
  /** 1 means higher, 2 means lower. */
  betGameCaoThap = (room: number, choice: 1 | 2) => this.call(MethodHubName.SPIN, room, choice, device())
  newGameCaoThap = (room: number) => this.call(MethodHubName.NEW_GAME, room)

  register = () => this.call(MethodHubName.REGISTER_CHAT, this.channelChatId, rank())
  unregister = () => this.call(MethodHubName.UNREGISTER_CHAT, this.channelChatId)
  sendMessage = (text: string) => this.call(MethodHubName.SEND_MESSAGE, text, this.channelChatId)
  sendRoomMessage = (text: string) => this.call(MethodHubName.SEND_MESSAGE, text)

  treasureGetCarrotUserInfo = () => this.call(MethodHubName.TREASURE_GET_CARROT_USER_INFO)
  treasureUserGetTreasure = () => this.call(MethodHubName.TREASURE_CARROT_USER_GET_TREASURE)
  treasureCarrotJumpCreateNextData = (value: unknown) =>
    this.call(MethodHubName.TREASURE_CARROT_JUMP_CREATE_NEXT_DATA, value)
  treasureCarrotJumpSpinCreate = (value: unknown) => this.call(MethodHubName.TREASURE_CARROT_JUMP_SPIN_CREATE, value)
  treasureCarrotFightSpinCreate = (value: unknown) => this.call(MethodHubName.TREASURE_CARROT_FIGHT_SPIN_CREATE, value)
}
