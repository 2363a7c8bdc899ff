import { ViewHolder } from '#core/controllers/ViewHolder'
import { amountOf } from '#core/tool/numbers'

/** What a server has sent for a balance. Some write it as text, and some leave it out. */
type Told = number | string | null | undefined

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
  private readonly turning = new Set<object>()
  private told = 0
  /** Called with every new balance that is stored. */
  readonly onStore = new Set<(balance: number) => void>()
  /** Called when the portal tells that money has come, such as a deposit or a gift of another player. */
  readonly onArrival = new Set<(amount: number) => void>()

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
   * Grows with every new balance, except those that `readBalance` stores. If it has grown while a request was waiting,
   * the balance in the answer is out of date.
   */
  get version() {
    return this.told
  }

  /** A message without a balance changes nothing. */
  updateRealBalance(value: Told) {
    const balance = amountOf(value)
    if (balance === null) return
    this.told++
    this.store(balance)
  }

  updateBalance(value: Told) {
    const balance = amountOf(value)
    if (balance === null) return
    if (this.holders.size > 0) {
      this.heldBack = balance
      return
    }
    for (const view of [...this.balanceViews]) view.updateBalance(balance)
  }

  /** Stores a new balance and shows it. */
  setBalance(value: Told) {
    this.updateRealBalance(value)
    this.updateBalance(value)
  }

  /**
   * Stores and shows the balance of an account record that was just read. Other records may still be on their way, and
   * they are as new as this one.
   */
  readBalance(value: Told) {
    const balance = amountOf(value)
    if (balance !== null) this.store(balance)
    if (this.turning.size === 0) this.updateBalance(balance)
  }

  /**
   * Tells whether the reels of a game turn. Their result is in the account already, so an account that is read meanwhile
   * does not change the labels. The game does it when the reels have stopped. Unlike with `hold`, other games can still
   * show their own results: several may turn their reels all the time.
   */
  setTurning(game: object, isTurning: boolean) {
    if (isTurning) this.turning.add(game)
    else this.turning.delete(game)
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

  /** Does not change the balance: the message has only the amount that has come, so the account is read again. */
  tellArrival(value: Told) {
    const amount = amountOf(value)
    if (amount !== null) for (const tell of this.onArrival) tell(amount)
  }

  updateTryBalance(value: Told) {
    const balance = amountOf(value)
    if (balance === null) return
    this.tryBalance = balance
    this.balanceTryView.get()?.updateTryBalance(balance)
  }

  /** Subtracts a stake from the shown trial balance, before the server has answered. */
  subTryBalance(amount: number) {
    this.balanceTryView.get()?.subTryBalance(amount)
  }

  private store(balance: number) {
    this.balance = balance
    for (const tell of this.onStore) tell(balance)
  }
}

export const BalanceController = new Balances()
