import { ConnectionStatus } from '#core/config/seats'
import type { GameCalls } from '#core/kit/play/GameConnection'

/** The server's code for a player who has no seat at a table. */
const notSeated = -231

export interface SeatListener {
  /** The player leaves his seat when the game ends, or he has taken this back. */
  wished(leaves: boolean): void
  /** The server has no seat for the player any more. `byLoss` is true if he has lost it together with the connection. */
  lost(byLoss: boolean): void
}

/** Whether the player still has his seat, and whether he leaves it when the game ends. The server is told and asked. */
export class OwnSeat {
  private isTaken = false
  private leaves = false
  /** True after a lost connection, until the server has shown that the player still has his seat. */
  isInDoubt = false

  constructor(
    private readonly calls: GameCalls,
    private readonly listener: SeatListener,
  ) {}

  get isLeaving() {
    return this.leaves
  }

  /** The server has given the player a seat. If it is the one that he had, he may have wanted to leave it. */
  given(isSame: boolean) {
    this.isTaken = true
    this.confirm()
    this.wish(this.leaves && isSame)
    this.calls.call(hub => (this.leaves ? hub.registerLeaveRoom() : hub.unRegisterLeaveRoom()))
  }

  freed() {
    this.isTaken = false
    this.confirm()
    this.wish(false)
  }

  /**
   * The first press asks to leave when the game ends. The second one takes this back. Returns false when there is no
   * connection.
   */
  toggle(): boolean {
    const leaves = !this.leaves
    this.wish(leaves)
    // The player may have changed his wish again before the server has refused this one.
    const undo = () => {
      if (this.leaves === leaves) this.wish(!leaves)
    }
    const isSent = this.tell(undo)
    if (!isSent) undo()
    return isSent
  }

  /** Reads "updateConnectionStatus": the player may have changed his wish in another window. */
  follow(status: number) {
    const { DISCONNECTED, REGISTER_LEAVE_GAME } = ConnectionStatus
    if (status !== DISCONNECTED) this.wish(status === REGISTER_LEAVE_GAME)
  }

  connectionLost() {
    this.isInDoubt = this.isTaken
  }

  /** The player had a seat before he loaded the page again. */
  remembered() {
    this.isTaken = true
    this.connectionLost()
  }

  /** Whatever the table tells shows that the player still sits there. */
  confirm() {
    this.isInDoubt = false
  }

  /**
   * If the server has not sent the table after a new connection, the table stays as it is, and the server is told the
   * player's wish again: it refuses that when he has no seat.
   */
  ask() {
    if (this.isInDoubt) this.tell(() => {})
  }

  /** Without an answer the wish is told again: the player has seen its mark and relies on it. */
  private tell(onRefused: () => void): boolean {
    const { leaves } = this
    const id = this.calls.call(
      hub => (leaves ? hub.registerLeaveRoom() : hub.unRegisterLeaveRoom()),
      end => {
        if (!this.isTaken) return
        if (end.is === 'silent' && this.leaves === leaves) this.tell(onRefused)
        if (end.is !== 'refused') return
        if (end.code === notSeated) this.listener.lost(this.isInDoubt)
        else onRefused()
      },
    )
    return id !== null
  }

  private wish(leaves: boolean) {
    this.leaves = leaves
    this.listener.wished(leaves)
  }
}
