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
 * What the player has. Storing and showing are apart: a game stores a balance when its result arrives and shows it when
 * the reels have stopped, while every check whether a stake can be paid reads the stored one.
 */
class Balances {
  private balance = 0
  private tryBalance = 0
  private readonly balanceViews = new Set<BalanceLabel>()
  private readonly balanceTryView = new ViewHolder<TryBalanceLabel>()
  /** Who shows a result that the new balance would give away. */
  private readonly holders = new Set<object>()
  private heldBack: number | null = null
  private told = 0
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

  /** Rises with every word about the balance. An answer that was asked for before the last one is old. */
  get news() {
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

  /** From now on the labels keep what they show. */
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

  /** Takes a stake off the shown trial balance before the server has answered. */
  subTryBalance(amount: number) {
    this.balanceTryView.get()?.subTryBalance(amount)
  }
}

export const BalanceController = new Balances()
