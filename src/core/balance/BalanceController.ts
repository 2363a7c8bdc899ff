import { Slot } from '#core/controllers/slot'

export interface BalanceLabel {
  updateBalance(value: number): void
}

export interface TryBalanceLabel {
  readonly alive: boolean
  updateTryBalance(value: number): void
  subTryBalance(amount: number): void
}

/**
 * What the player has. Storing and showing are apart: a game stores a balance when its result arrives and shows it when
 * the reels have stopped, while every check whether a stake can be paid reads the stored one.
 */
class Balances {
  private balance = 0
  private tryBalance = 0
  private readonly balanceViews = new Set<BalanceLabel>()
  private readonly balanceTryView = new Slot<TryBalanceLabel>()
  /** Told of every stored balance, for records that other rooms share. */
  readonly onStore = new Set<(balance: number) => void>()

  getBalance() {
    return this.balance
  }
  getTryBalance() {
    return this.tryBalance
  }

  addBalanceView(view: BalanceLabel) {
    this.balanceViews.add(view)
  }
  removeBalanceView(view: BalanceLabel) {
    this.balanceViews.delete(view)
  }
  setBalanceTryView(view: TryBalanceLabel) {
    this.balanceTryView.set(view)
  }

  updateRealBalance(value: number) {
    this.balance = value
    for (const tell of this.onStore) tell(value)
  }

  updateBalance(value: number) {
    for (const view of [...this.balanceViews]) view.updateBalance(value)
  }

  updateTryBalance(value: number) {
    this.tryBalance = value
    this.balanceTryView.get()?.updateTryBalance(value)
  }

  /** Takes a stake off the shown trial balance before the server has answered. */
  subTryBalance(amount: number) {
    this.balanceTryView.get()?.subTryBalance(amount)
  }
}

export const BalanceController = new Balances()
