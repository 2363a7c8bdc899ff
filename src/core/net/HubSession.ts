import { NetConfig } from '#core/config/net'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { isolate } from '#engine/isolate'
import { afterMs, type Cancel, now } from '#engine/wallclock'
import { noAnswerText } from './answer'
import { Calls, type OnCallEnd } from './Calls'
import { portalRead } from './command'
import { Hub } from './Hub'
import type { HubMessage, HubOwner, Push } from './HubConnection'
import { type HubName, labelOfHub } from './hubs'
import type { MethodHubOnName } from './methods'
import { ServerConnector } from './ServerConnector'
import type { SubdomainName } from './subdomains'

interface Negotiation {
  ConnectionToken: string
}

/** The first request of every hub connection. It goes to the hub's own service. */
export const NegotiateCommand = {
  execute: (hubName: HubName, asGuest: boolean, label = labelOfHub(hubName)) =>
    portalRead<Negotiation>('signalr/negotiate', { label, asGuest }).execute(),
}

/** A function for each push of the server. It gets the arguments that the server sends. */
export type Pushes = Partial<Record<MethodHubOnName, (...args: never[]) => void>>

export interface HubSessionOptions {
  hub: HubName
  /** The label of the service, if several services use the hub's name. */
  label?: SubdomainName
  /** Only for the chat hub. */
  channel?: string
  /** True covers the screen until there is a first connection. */
  busy?: boolean
  /** True shows no message when it cannot connect, because the player has not asked for this connection. */
  quiet?: boolean
  /** Called when there is a connection. `again` is true after a lost one: then enter the lobby and the room again. */
  onOpen(hub: Hub, again: boolean): void
  /** Called for all pushes in the order in which they arrive. */
  pushes: Pushes
  /** These pushes are handled after all others of the same message. */
  last?: readonly MethodHubOnName[]
  /** True for a server that puts the newest push of a message first. */
  newestFirst?: boolean
  onGroup?(token: string): void
  onClose?(): void
}

/** Connects a window to its hub and keeps it connected: after a lost connection it connects again. */
export class HubSession implements HubOwner {
  readonly hub = new Hub()
  private readonly calls = new Calls()
  private connectionToken = ''
  /**
   * Decided when a connection is requested. The connection and its continuation stay the same: a server may refuse a
   * connection that was requested by somebody else.
   */
  private asGuest = true
  private lastTimeReconnect = 0
  private pending: Cancel | null = null
  private opened = false
  /**
   * True while it tries to continue an old connection. If the server refuses, it no longer knows that connection, so a
   * new one is requested at once.
   */
  private resuming = false
  private everOpened = false
  private hasToldFailure = false
  /** Counts the calls of `open` and `close`. An answer that belongs to an older one is ignored. */
  private opening = 0
  private wanted = false

  constructor(private readonly options: HubSessionOptions) {}

  /** Connects with the token that the player has now, or as a guest. An older connection is closed first. */
  open() {
    this.calls.cut()
    this.close()
    this.wanted = true
    this.everOpened = false
    this.hasToldFailure = false
    this.lastTimeReconnect = now()
    return this.negotiate(true)
  }

  /** Closes the connection for good. It does not reconnect, and late answers do not open it again. */
  close() {
    this.wanted = false
    this.opening++
    this.pending?.()
    this.pending = null
    this.calls.forget()
    this.hub.disconnect()
    PopupController.hideBusy(this)
  }

  get isOpen() {
    return this.hub.isOpen
  }

  /** Calls the server. Returns the call's id, or null when there is no connection: the call is not kept for later. */
  call(send: (hub: Hub) => boolean, onEnd: OnCallEnd = () => {}): string | null {
    const id = String(this.hub.getRecentID())
    if (!send(this.hub)) return null
    this.calls.add(id, onEnd)
    return id
  }

  /** Stops waiting for the answer to this call. */
  giveUp(id: string) {
    this.calls.end(id, { is: 'silent' })
  }

  /** @internal */
  onHubOpen() {
    this.opened = true
    this.resuming = false
    this.hasToldFailure = false
    const again = this.everOpened
    this.everOpened = true
    isolate(() => this.options.onOpen(this.hub, again))
  }

  /** @internal */
  onHubMessage(message: HubMessage) {
    const { M: pushes, R: result, I: id, G: group, E: fault } = message
    if (Array.isArray(pushes) && pushes.length > 0) this.handOver(pushes)
    if (id !== undefined) {
      this.hub.pingPongResponse(id)
      this.calls.answer(id, result, fault)
    }
    if (group) isolate(() => this.options.onGroup?.(group))
  }

  private handOver(pushes: readonly (Push | null)[]) {
    const { opening } = this
    const { pushes: readers, last = [], newestFirst = false } = this.options
    const waits = (push: Push | null) => last.includes(push?.M as MethodHubOnName)
    const inOrder = newestFirst ? [...pushes].reverse() : pushes
    for (const push of [...inOrder.filter(push => !waits(push)), ...inOrder.filter(waits)]) {
      // A push before this one may have closed the window.
      if (opening !== this.opening) return
      const read = push?.M && readers[push.M as MethodHubOnName]
      if (read) isolate(() => read(...((push.A ?? []) as never[])))
    }
  }

  /** @internal */
  onHubError() {}

  /** @internal */
  onHubClose() {
    const { opening } = this
    this.calls.cut()
    isolate(() => this.options.onClose?.())
    // `onClose` may have closed the session or opened it again.
    if (opening !== this.opening) return
    // A lost connection is usually back in a moment.
    if (!this.opened && !this.resuming) this.tellFailure(noAnswerText)
    if (this.resuming) void this.negotiate(false)
    else this.retry()
  }

  /** Shows one message to a player who waits for a connection. More attempts follow without a message. */
  private tellFailure(text: string) {
    if (this.hasToldFailure || this.options.quiet) return
    this.hasToldFailure = PopupController.mentionError(text)
  }

  /** Reconnects now, or after a pause if the last attempt was a moment ago. */
  private retry() {
    if (!this.wanted || this.pending) return
    const pause = NetConfig.RECONNECT_TIME * 1000
    if (now() - this.lastTimeReconnect >= pause) this.reconnect()
    else this.reconnectLater()
  }

  private reconnectLater() {
    this.pending = afterMs(NetConfig.RECONNECT_TIME * 1000, () => {
      this.pending = null
      this.reconnect()
    })
  }

  private reconnect() {
    // A new connection would throw the player out of the game that he plays on the other device.
    if (PopupController.isOtherDevice) return this.reconnectLater()
    this.lastTimeReconnect = now()
    // There was no connection that could be continued.
    if (!this.opened) {
      void this.negotiate(false)
      return
    }
    this.opened = false
    this.resuming = true
    const { asGuest, connectionToken } = this
    const { hub, channel, label } = this.options
    this.hub.connect(this, hub, connectionToken, { asGuest, reconnect: true, channel, label })
  }

  private async negotiate(first: boolean) {
    const opening = ++this.opening
    const { hub, channel, label, busy = false } = this.options
    this.opened = false
    this.resuming = false
    if (PopupController.isOtherDevice) return this.reconnectLater()
    if (first && busy) PopupController.showBusy(this)
    // A stored token may belong to another player, who used this device before.
    const asGuest = !LoginController.getLoginState() || !ServerConnector.getToken()
    this.asGuest = asGuest
    const answer = await NegotiateCommand.execute(hub, asGuest, label)
    if (opening !== this.opening) return
    if (!answer.ok) {
      PopupController.hideBusy(this)
      this.tellFailure(answer.message)
      return this.retry()
    }
    this.connectionToken = answer.data.ConnectionToken
    this.hub.connect(this, hub, this.connectionToken, { asGuest, busy: busy && first, channel, label })
    // From now on `Hub` covers the screen itself until it is connected or has failed.
    PopupController.hideBusy(this)
  }
}
