import { NetConfig } from '#core/config/net'
import { PopupController } from '#core/popups/PopupController'
import { isolate } from '#engine/isolate'
import { after, type Cancel, now } from '#engine/wallclock'
import { noAnswerText } from './answer'
import { Calls, type OnCallEnd } from './Calls'
import { portalRead } from './command'
import { Hub, type HubFrame, type HubOwner, type Push } from './Hub'
import { getSubDomainByHub, type HubName } from './hubs'
import type { MethodHubOnName } from './methods'

interface Negotiation {
  ConnectionToken: string
}

/** First step of every hub connection, on the hub's own service. */
export const NegotiateCommand = {
  execute: (hubName: HubName) =>
    portalRead<Negotiation>('signalr/negotiate', { label: getSubDomainByHub(hubName) }).execute(),
}

/** What a server tells by itself, by name. Each reader gets the arguments that its game's server sends. */
export type Pushes = Partial<Record<MethodHubOnName, (...args: never[]) => void>>

export interface HubSessionOptions {
  hub: HubName
  /** Of the chat hub. */
  channel?: string
  /** Covers the screen until the first connection stands. */
  busy?: boolean
  /** Says nothing when no connection comes about: nobody has asked for it. */
  quiet?: boolean
  /** The connection stands, for the first time or again: enter the lobby, take the room again. */
  onOpen(hub: Hub, again: boolean): void
  /** Every push is handed over, in the order of arrival. */
  pushes: Pushes
  /** These wait until all others of their frame have been handed over. */
  last?: readonly MethodHubOnName[]
  /** This server puts the newest push of a frame first. */
  newestFirst?: boolean
  onGroup?(token: string): void
  onClose?(): void
}

/** Keeps a window connected to its hub: negotiates, connects, hands over what arrives, and comes back after a drop. */
export class HubSession implements HubOwner {
  readonly hub = new Hub()
  private readonly calls = new Calls()
  private connectionToken = ''
  private lastTimeReconnect = 0
  private pending: Cancel | null = null
  private opened = false
  /** Takes up an old connection. Refused, it asks for a new one at once: the server is there, and has forgotten it. */
  private resuming = false
  private everOpened = false
  private hasToldFailure = false
  /** Counts openings, so that the reply to an older negotiation finds nobody. */
  private opening = 0
  private wanted = false

  constructor(private readonly options: HubSessionOptions) {}

  /** Connects, or connects anew: with the token that the player has now. */
  open() {
    this.calls.cut()
    this.close()
    this.wanted = true
    this.everOpened = false
    this.hasToldFailure = false
    this.lastTimeReconnect = now()
    return this.negotiate(true)
  }

  /** No reconnect follows, and no late reply opens it again. */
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

  /** No answer to this call is waited for any longer. */
  giveUp(id: string) {
    this.calls.end(id, { is: 'silent' })
  }

  /** @internal */
  onHubOpen() {
    this.opened = true
    this.resuming = false
    const again = this.everOpened
    this.everOpened = true
    isolate(() => this.options.onOpen(this.hub, again))
  }

  /** @internal */
  onHubMessage(frame: HubFrame) {
    const { M: pushes, R: result, I: id, G: group, E: fault } = frame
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
      // An earlier one may have closed the window.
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
    // The window has closed the session, or begun it anew.
    if (opening !== this.opening) return
    this.tellFailure(noAnswerText)
    if (this.resuming) void this.negotiate(false)
    else this.retry()
  }

  /** Once, to a player who waits for the first connection; more attempts follow by themselves. */
  private tellFailure(text: string) {
    if (this.everOpened || this.hasToldFailure || this.options.quiet) return
    this.hasToldFailure = true
    PopupController.showMessageError(text)
  }

  /** At once when the last attempt is long past, else after a pause; never twice at a time. */
  private retry() {
    if (!this.wanted || this.pending) return
    const pause = NetConfig.RECONNECT_TIME * 1000
    if (now() - this.lastTimeReconnect >= pause) return this.reconnect()
    this.pending = after(pause, () => {
      this.pending = null
      this.reconnect()
    })
  }

  private reconnect() {
    this.lastTimeReconnect = now()
    // A connection that never stood has nothing to take up.
    if (!this.opened) {
      void this.negotiate(false)
      return
    }
    this.opened = false
    this.resuming = true
    const { hub, channel } = this.options
    this.hub.connect(this, hub, this.connectionToken, { reconnect: true, channel })
  }

  private async negotiate(first: boolean) {
    const opening = ++this.opening
    const { hub, channel, busy = false } = this.options
    if (first && busy) PopupController.showBusy(this)
    this.opened = false
    this.resuming = false
    const answer = await NegotiateCommand.execute(hub)
    if (opening !== this.opening) return
    if (!answer.ok) {
      PopupController.hideBusy(this)
      this.tellFailure(answer.message)
      return this.retry()
    }
    this.connectionToken = answer.data.ConnectionToken
    this.hub.connect(this, hub, this.connectionToken, { busy: busy && first, channel })
    // The connection covers the screen by itself now, and frees it however it ends.
    PopupController.hideBusy(this)
  }
}
