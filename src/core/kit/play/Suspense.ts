import { BalanceController } from '#core/balance/BalanceController'

/**
 * Keeps to itself what would give a result away while the player has still to see it: wins, history, the new balance.
 * A game covers when a result has arrived and its dice or cards are still to be shown, and reveals when they lie open.
 */
export class Suspense {
  private held: (() => void)[] = []
  private covered = false

  get isCovered() {
    return this.covered
  }

  cover() {
    this.covered = true
    BalanceController.hold(this)
  }

  /** Lets out what was held back, in the order in which it came. */
  reveal() {
    this.covered = false
    for (const tell of this.held.splice(0)) tell()
    BalanceController.release(this)
  }

  /** Runs now, or as soon as the player has seen the result. */
  whenSeen(tell: () => void) {
    if (this.covered) this.held.push(tell)
    else tell()
  }

  /** Another round has begun, or the window closes: what was held back is old. */
  forget() {
    this.held = []
    this.reveal()
  }
}
