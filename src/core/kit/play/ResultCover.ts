import { BalanceController } from '#core/balance/BalanceController'

/**
 * Holds back everything that would reveal a result too early: wins, history, the new balance. A game calls `cover` when
 * a result has arrived, and `reveal` when the player has seen its dice or cards.
 */
export class ResultCover {
  private held: (() => void)[] = []
  private covered = false

  get isCovered() {
    return this.covered
  }

  cover() {
    this.covered = true
    BalanceController.hold(this)
  }

  /** Calls everything that was held back, in the same order. */
  reveal() {
    this.covered = false
    for (const tell of this.held.splice(0)) tell()
    BalanceController.release(this)
  }

  /** Calls the function now, or later, when the player has seen the result. */
  whenSeen(tell: () => void) {
    if (this.covered) this.held.push(tell)
    else tell()
  }

  /** Drops what was held back, because a new round has begun or the window closes. */
  forget() {
    this.held = []
    this.reveal()
  }
}
