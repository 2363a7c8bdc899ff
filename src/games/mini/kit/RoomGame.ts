import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { cancelTimers, type TimerOwner } from '#engine/timers'

/** What the server sends when the player enters a room. */
export interface RoomRecord {
  Jackpot: number
  EventFreeSpin?: number
}

export interface RoomState {
  /** The first room is 1. */
  readonly room: number
  /** True when there is a connection and the server has let the player into the room. */
  readonly isInRoom: boolean
}

export interface RoomEvents {
  change: []
  jackpot: [fund: number]
}

/**
 * The state and rules that all mini games share: the player is in one of several rooms, each with its own stake and
 * jackpot. It shows nothing itself: views listen to its events.
 */
export abstract class RoomGame<State extends RoomState, Events extends RoomEvents & Record<keyof Events, unknown[]>>
  extends Emitter<Events>
  implements TimerOwner
{
  readonly activeInTree = true
  alive = true

  constructor(
    public state: State,
    protected readonly connection: GameCalls,
  ) {
    super()
  }

  /** True while the server has not answered the last order of the player. */
  protected abstract get isAsked(): boolean

  /** Tells whether the player may change the room now. If not, it shows the reason. */
  abstract mayChange(): boolean

  /** The server has refused the last order, or it could not be sent. */
  protected abstract takeBack(): void

  chooseRoom(room: number) {
    const { room: before, isInRoom } = this.state
    if (room === before || !this.mayChange()) return
    this.set({ room, isInRoom: false })
    // If there is no connection now, `onEntered` asks for the room later.
    this.connection.call(
      hub => hub.playNow(room),
      ({ is }) => is === 'refused' && this.set({ room: before, isInRoom }),
    )
    this.waitForServer()
  }

  /** Called when the connection is ready, also after a lost one. */
  onEntered = () => {
    this.connection.insist(hub => hub.playNow(this.state.room))
    this.waitForServer()
  }

  onJoinGame({ Jackpot }: RoomRecord) {
    this.set({ isInRoom: true })
    this.showJackpot(Jackpot)
  }

  /** `text` has the jackpots of all rooms, with "|" between them. */
  onJackpots(text: string) {
    const fund = Number(text.split('|')[this.state.room - 1])
    if (fund > 0) this.showJackpot(fund)
  }

  /** Called when the window is destroyed. */
  end() {
    cancelTimers(this)
    this.alive = false
    this.forgetListeners()
  }

  /** Sends what the player has pressed. Returns false if there is no connection. */
  protected order(send: Send): boolean {
    const call = this.connection.call(send, end => {
      if (end.is !== 'refused') return
      this.takeBack()
      tellBetEnd(end)
    })
    if (call === null) {
      this.takeBack()
      PopupController.showMessageError(noAnswerText)
      return false
    }
    this.waitForServer()
    return true
  }

  protected showJackpot(fund: number) {
    this.tell('jackpot', fund)
  }

  protected set(change: Partial<RoomState> | Partial<State>) {
    this.state = { ...this.state, ...change }
    this.tell('change')
  }

  /** Rooms and results come later than the answer to a call. If they do not come at all, the game connects again. */
  protected waitForServer() {
    this.connection.expect(() => !this.state.isInRoom || this.isAsked)
  }

  /** The compiler does not see that the events of every game contain these. */
  private tell<Name extends keyof RoomEvents>(name: Name, ...told: RoomEvents[Name]) {
    this.emit(name, ...(told as Events[Name]))
  }
}
