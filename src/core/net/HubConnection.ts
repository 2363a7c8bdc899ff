import { Config } from '#core/config'
import { NetConfig } from '#core/config/net'
import { socketAddress } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { open } from '#engine/device/socket'
import { hubErrorOf } from './hubErrors'
import { type HubName, labelOfHub } from './hubs'
import { KeptSocket } from './KeptSocket'
import { MethodHubName } from './methods'
import { parseMessage } from './parseMessage'
import { ServerConnector, withQuery } from './ServerConnector'
import type { SubdomainName } from './subdomains'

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

interface ConnectOptions {
  /** True sends no token, even if one is stored. */
  asGuest?: boolean
  /** True continues a lost connection with its old token. */
  reconnect?: boolean
  /** True covers the screen until there is a connection. */
  busy?: boolean
  channel?: string
  /** The label of the service, if several services use the hub's name. */
  label?: SubdomainName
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
  private readonly netControl = new KeptSocket<string>({
    onOpen: () => this.onOpen(),
    onMessage: text => this.onMessage(text),
    onClose: () => this.onClose(),
    onError: () => this.controller?.onHubError(),
    ping: () => this.pingPong(),
    pingTime: NetConfig.PING_TIME * 1000,
  })
  private hubName: HubName | null = null
  protected channelChatId = ''
  private ID = 0
  private lastID = 0
  private isPingPong = false

  connect(owner: HubOwner, hubName: HubName, connectionToken: string, options: ConnectOptions = {}) {
    const { asGuest = false, reconnect = false, busy = !reconnect, channel = '', label = labelOfHub(hubName) } = options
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
      access_token: asGuest ? null : ServerConnector.getToken(),
    }
    if (busy) PopupController.showBusy(this)
    const path = withQuery(reconnect ? 'signalr/reconnect' : 'signalr/connect', query)
    this.netControl.open(handlers => open(socketAddress(label ?? '', path), handlers))
  }

  /** Closes the connection. The owner is not told, so it does not reconnect. */
  disconnect() {
    this.netControl.close()
    this.controller = null
    this.ID = 0
    this.lastID = 0
    PopupController.hideBusy(this)
  }

  get isOpen() {
    return this.netControl.isOpen
  }

  /** Returns false when there is no connection. The call is not kept, because a bet must not be sent late. */
  send(call: Call): boolean {
    if (!this.netControl.isOpen) return false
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
    this.send({ M: MethodHubName.PING_PONG })
  }

  pingPongResponse(id: string) {
    this.netControl.answered()
    if (id === String(this.lastID)) this.isPingPong = true
  }

  get isAnswered() {
    return this.isPingPong
  }

  get hub() {
    return this.hubName
  }

  private onOpen() {
    this.controller?.onHubOpen()
    PopupController.hideBusy(this)
    this.pingPong()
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
    PopupController.hideBusy(this)
    this.controller?.onHubClose()
  }
}
