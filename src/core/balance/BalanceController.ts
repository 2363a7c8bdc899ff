import { ViewHolder } from '#core/controllers/ViewHolder'

export interface BalanceLabel {
  updateBalance(value: number): void
}

export interface TryBalanceLabel {
  readonly alive: boolean
  updateTryBalance(value: number): void
  subTryBalance(amount: number): void
}

/**
 * The player's balance. It is stored and shown at different times: a game stores the new balance when the result
 * arrives, but shows it only when the reels have stopped. Checks whether the player can pay a stake use the stored
 * balance.
 */
class Balances {
  private balance = 0
  private tryBalance = 0
  private readonly balanceViews = new Set<BalanceLabel>()
  private readonly balanceTryView = new ViewHolder<TryBalanceLabel>()
  /** Games whose result the player has not seen yet. The new balance would reveal it. */
  private readonly holders = new Set<object>()
  private heldBack: number | null = null
  private told = 0
  /** Called with every new balance that is stored. */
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

  /**
   * Grows with every new balance. If it has grown while a request was waiting, the balance in the answer is out of
   * date.
   */
  get version() {
    return this.told
  }

  updateRealBalance(value: number) {
    this.told++
    this.balance = value
    for (const tell of this.onStore) tell(value)
  }

  updateBalance(value: number) {
    if (this.holders.size > 0) {
      this.heldBack = value
      return
    }
    for (const view of [...this.balanceViews]) view.updateBalance(value)
  }

  /** Stores a new balance and shows it. */
  setBalance(value: number) {
    this.updateRealBalance(value)
    this.updateBalance(value)
  }

  /** Shows the stored balance. */
  showBalance() {
    this.updateBalance(this.balance)
  }

  /** From now on the labels do not change, until `release` is called. */
  hold(owner: object) {
    this.holders.add(owner)
  }

  release(owner: object) {
    const { heldBack } = this
    this.holders.delete(owner)
    if (heldBack === null || this.holders.size > 0) return
    this.heldBack = null
    this.updateBalance(heldBack)
  }

  updateTryBalance(value: number) {
    this.tryBalance = value
    this.balanceTryView.get()?.updateTryBalance(value)
  }

  /** Subtracts a stake from the shown trial balance, before the server has answered. */
  subTryBalance(amount: number) {
    this.balanceTryView.get()?.subTryBalance(amount)
  }
}

export const BalanceController = new Balances()
