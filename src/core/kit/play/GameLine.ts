import { LobbyController } from '#core/controllers/LobbyController'
import type { OnCallEnd } from '#core/net/Calls'
import type { Hub } from '#core/net/Hub'
import { HubSession, type HubSessionOptions } from '#core/net/HubSession'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import type { Timer } from '#engine/timers'

/** Seconds that the server may owe an answer. */
const patience = 10

/** Seconds before a refused request is made again. */
const pause = 3

/** Seconds in which a line that slept has to answer. */
const wakingTime = 3

/** So often in all. */
const attempts = 3

/** Makes a call on the hub. Tells whether it went out. */
export type Send = (hub: Hub) => boolean

/** What the rules of a game need of its connection. Tests and the stage page bring one of their own. */
export interface GameCalls {
  /** Calls the server: now, or not at all. Gives back the call's id, or null when the line is down. */
  call(send: Send, onEnd?: OnCallEnd): string | null
  /** Asks for something that the player had, such as a seat, until the server says yes. `onGivenUp` hears of the last no. */
  insist(send: Send, onTaken?: () => void, onGivenUp?: () => void): void
  /** The server has to tell something by itself. When it does not, the line is made anew: joining tells how things are. */
  expect(isOwed: () => boolean): void
}

export interface GameLineOptions extends Omit<HubSessionOptions, 'onOpen'> {
  /** The line stands, for the first time or `again`. Left out, the player enters the server's lobby. */
  onOpen?(again: boolean): void
  /** The server's lobby has let the player in: time to take a seat, or to show the rooms. */
  onEntered?(): void
  /** The server keeps the player's seat until it is told that he leaves. */
  saysGoodbye?: boolean
}

/** The connection of a game, on the window's node. It ends with the window, and so do all answers that are waited for. */
export class GameLine extends Component implements GameCalls {
  readonly session: HubSession
  private owed: Timer | null = null
  /** Counts lines, so that nothing is asked again on another one. */
  private count = 0

  constructor(private readonly options: GameLineOptions) {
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

  /** Opens the line, in place of an older one: with the token that the player has now. */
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

  insist(send: Send, onTaken?: () => void, onGivenUp?: () => void, left = attempts) {
    const { count } = this
    this.call(send, ({ is }) => {
      if (is === 'taken') onTaken?.()
      // The next line asks by itself.
      if (is === 'taken' || is === 'cut') return
      if (left === 1) return onGivenUp?.()
      this.after(pause, () => {
        if (count === this.count) this.insist(send, onTaken, onGivenUp, left - 1)
      })
    })
  }

  expect(isOwed: () => boolean) {
    this.owed?.cancel()
    this.owed = this.after(patience, () => {
      if (!isOwed()) return
      this.onClose()
      this.open()
    })
  }

  protected override onLoad() {
    this.addCleanup(device.onForeground(() => this.onWake()))
  }

  protected override onDestroy() {
    this.close()
  }

  /** A line that slept with the phone may look open and be dead. A new one tells at once how things are. */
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
      if (isAlive || count !== this.count) return
      this.onClose()
      this.open()
    })
  }

  private onOpen(again: boolean) {
    // What happened meanwhile may have cost or won money.
    if (again) LobbyController.refreshAccountInfo()
    if (this.options.onOpen) this.options.onOpen(again)
    else this.insist(hub => hub.enterLobby(), this.options.onEntered)
  }

  private onClose() {
    this.count++
    this.options.onClose?.()
  }
}
