import { LobbyController } from '#core/controllers/LobbyController'
import { noAnswerText } from '#core/net/answer'
import type { OnCallEnd } from '#core/net/Calls'
import type { Hub } from '#core/net/Hub'
import { HubSession, type HubSessionOptions } from '#core/net/HubSession'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import type { Timer } from '#engine/timers'

/** Seconds that the server has to answer a call. */
const patience = 10

/** Seconds before a refused call is sent again. */
const pause = 3

/** Seconds that the server has to answer after the phone has slept. */
const wakingTime = 3

/** How often `insist` sends a call in all. */
const attempts = 3

/** Makes a call on the hub. Returns false when it could not be sent. */
export type Send = (hub: Hub) => boolean

/** What the rules of a game need from its connection. Tests and the stage page use `sampleConnection` instead. */
export interface GameCalls {
  /** Calls the server. Returns the call's id, or null when there is no connection: the call is not kept for later. */
  call(send: Send, onEnd?: OnCallEnd): string | null
  /**
   * Sends a call again until the server takes it, such as for a seat that the player had. After the last try, `onGivenUp`
   * is called. The result is a function to call if something else shows that the server has taken the call.
   */
  insist(send: Send, onTaken?: () => void, onGivenUp?: () => void): () => void
  /**
   * For news that the server has to send by itself, such as a result. If `isOwed` is still true after 10 seconds, the game
   * connects again, and the server sends the present state.
   */
  expect(isOwed: () => boolean): void
}

export interface GameConnectionOptions extends Omit<HubSessionOptions, 'onOpen'> {
  /** Called when the game is connected, for the first time or `again`. Without it, the player enters the server's lobby. */
  onOpen?(again: boolean): void
  /** Called when the player is in the server's lobby: take a seat now, or show the rooms. */
  onEntered?(): void
  /** Called when the server does not let the player in. Without it he is told, and the game connects again. */
  onShutOut?(): void
  /** Tell the server when the player closes the game. Without that it keeps his seat. */
  saysGoodbye?: boolean
}

/**
 * The connection of a game, on the node of its window. It closes with the window, and answers that come later are
 * ignored.
 */
export class GameConnection extends Component implements GameCalls {
  readonly session: HubSession
  private owed: Timer | null = null
  /** Number of the present connection: what was to be repeated on an older one is dropped. */
  private count = 0
  /** True while the game connects again because the server has been silent. */
  private isReopening = false

  constructor(private readonly options: GameConnectionOptions) {
    super()
    this.session = new HubSession({
      ...options,
      onOpen: (_hub, again) => this.onOpen(again),
      onClose: () => this.onClose(),
    })
  }

  get isOpen() {
    return this.session.isOpen
  }

  get hub() {
    return this.session.hub
  }

  /** Connects, with the token that the player has now. An older connection is closed. */
  open() {
    this.count++
    void this.session.open()
  }

  close() {
    this.count++
    this.cancelTimers()
    if (this.options.saysGoodbye && this.isOpen) this.hub.exitLobby()
    this.session.close()
  }

  call(send: Send, onEnd?: OnCallEnd) {
    let silence: Timer | null = null
    const id = this.session.call(send, end => {
      silence?.cancel()
      onEnd?.(end)
    })
    if (id !== null) silence = this.after(patience, () => this.session.giveUp(id))
    return id
  }

  insist(send: Send, onTaken?: () => void, onGivenUp?: () => void) {
    const { count } = this
    let isOver = false
    const end = (tell?: () => void) => {
      if (isOver) return
      isOver = true
      tell?.()
    }
    const attempt = (left: number) => {
      if (isOver || count !== this.count) return
      this.call(send, ({ is }) => {
        if (is === 'taken') return end(onTaken)
        // `onOpen` asks again when the game is connected again.
        if (is === 'cut') return end()
        if (left === 1) end(onGivenUp)
        else this.after(pause, () => attempt(left - 1))
      })
    }
    attempt(attempts)
    return () => end(onTaken)
  }

  /** Enters the server's lobby. */
  enter(onEntered?: () => void) {
    this.insist(
      hub => hub.enterLobby(),
      onEntered,
      () => {
        if (this.options.onShutOut) return this.options.onShutOut()
        PopupController.showMessageError(noAnswerText)
        this.reopen()
      },
    )
  }

  expect(isOwed: () => boolean) {
    this.owed?.cancel()
    this.owed = this.after(patience, () => {
      if (isOwed()) this.reopen()
    })
  }

  protected override onLoad() {
    this.addCleanup(device.onForeground(() => this.onWake()))
  }

  protected override onDestroy() {
    this.close()
  }

  /**
   * After the phone has slept, a dead connection may still look open. If the server does not answer now, the game
   * connects again.
   */
  private onWake() {
    const { count } = this
    let isAlive = !this.isOpen
    this.session.call(
      hub => {
        hub.pingPong()
        return true
      },
      () => {
        isAlive = true
      },
    )
    this.after(wakingTime, () => {
      if (!isAlive && count === this.count) this.reopen()
    })
  }

  private reopen() {
    this.isReopening = true
    this.onClose()
    this.open()
  }

  private onOpen(again: boolean) {
    // The balance may have changed while there was no connection.
    if (again || this.isReopening) LobbyController.refreshAccountInfo()
    this.isReopening = false
    if (this.options.onOpen) this.options.onOpen(again)
    else this.enter(this.options.onEntered)
  }

  private onClose() {
    this.count++
    this.options.onClose?.()
  }
}
