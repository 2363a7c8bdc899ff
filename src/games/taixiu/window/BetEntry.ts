import type { TaiXiuBetSide } from '../records'

export const smallestBet = 1000

/** The stake that the player is putting together. */
export class BetEntry {
  betValue = 0
  /** None while the entry is closed. */
  betSide: TaiXiuBetSide | null = null

  /** The amount goes along to the other side. A second choice of the same side closes the entry. */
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

  /** More digits than a number can hold exactly are ignored. */
  addDigit(digit: number) {
    const value = this.betValue * 10 + digit
    if (Number.isSafeInteger(value)) this.betValue = value
  }

  deleteDigit() {
    this.betValue = Math.floor(this.betValue / 10)
  }
}
