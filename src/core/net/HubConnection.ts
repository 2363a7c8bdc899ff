import { Config } from '#core/config'
import { NetConfig } from '#core/config/net'
import { socketAddress } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { open, type Socket } from '#engine/device/socket'
import { afterMs, type Cancel, everyMs } from '#engine/wallclock'
import { hubErrorOf } from './hubErrors'
import { getSubDomainByHub, type HubName } from './hubs'
import { MethodHubName } from './methods'
import { parseMessage } from './parseMessage'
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
export class HubConnection {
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
    this.timer = afterMs(openingTime, () => this.drop())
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
    this.timer = everyMs(NetConfig.PING_TIME * 1000, () => this.keepAlive())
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
    const message = parseMessage<HubMessage>(text)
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
