import { Emitter } from '#core/kit/play/Emitter'
import { numberOf } from './data'

/** A player's coins on the fishing server. Nobody else stores them: views read them here. */
export class Purse extends Emitter<{ USER_UPDATE_COIN: [] }> {
  private left = 0
  /** What the server has told last. It does not know yet about the newest shots. */
  private told = 0

  get coins() {
    return this.left
  }

  /**
   * Takes a new balance from the server. Returns how much more it is than the last one. If it is missing in the
   * message, the old one stays.
   */
  take(balance: unknown): number {
    const next = numberOf(balance, Number.NaN)
    if (Number.isNaN(next)) return 0
    const more = next - this.told
    this.told = this.left = next
    this.emit('USER_UPDATE_COIN')
    return more
  }

  /** Pays for a shot, before the server has told the new balance. */
  spend(price: number) {
    this.left = Math.max(this.left - price, 0)
    this.emit('USER_UPDATE_COIN')
  }
}
