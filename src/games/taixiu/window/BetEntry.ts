import type { TaiXiuBetSide } from '../records'

export const smallestBet = 1000

/** The stake that the player is entering. */
export class BetEntry {
  betValue = 0
  /** Null while he is not entering one. */
  betSide: TaiXiuBetSide | null = null

  /** If he changes the side, the amount stays. If he chooses the same side again, the entry closes. */
  choose(side: TaiXiuBetSide) {
    if (this.betSide === side) return this.close()
    if (this.betSide === null) this.betValue = 0
    this.betSide = side
  }

  close() {
    this.betSide = null
    this.betValue = 0
  }

  addChip(value: number, balance: number) {
    this.betValue = Math.min(this.betValue + value, balance)
  }

  /** Digits are ignored when the number would be too large to be exact. */
  addDigit(digit: number) {
    const value = this.betValue * 10 + digit
    if (Number.isSafeInteger(value)) this.betValue = value
  }

  deleteDigit() {
    this.betValue = Math.floor(this.betValue / 10)
  }
}
