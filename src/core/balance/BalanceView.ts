/*
 * Shows balances in labels that count towards each new value. Both views register with
 * `BalanceController` when they load, its calls come back to them, and `countTo` passes the value
 * to the attached `LabelIncrement`.
 */
import { Component } from '#engine/component'
import { BalanceController, type BalanceLabel, type TryBalanceLabel } from './BalanceController'
import { LabelIncrement, type TextTarget } from './LabelIncrement'

class CountingView extends Component {
  /**
   * The target of the latest count, which the label may not have reached yet.
   */
  protected balance = 0
  protected readonly lbiBalance: LabelIncrement

  constructor(label: TextTarget) {
    super()
    this.lbiBalance = new LabelIncrement(label)
  }

  protected override onLoad() {
    this.node.attach(this.lbiBalance)
  }

  protected countTo(value: number) {
    this.balance = value
    this.lbiBalance.tweenValueto(value)
  }
}

/** Shows the player's balance. Any window can have such a label. */
export class BalanceView extends CountingView implements BalanceLabel {
  protected override onLoad() {
    super.onLoad()
    BalanceController.addBalanceView(this)
    this.addCleanup(() => BalanceController.removeBalanceView(this))
    this.balance = BalanceController.getBalance()
    // Written at once, so a newly opened window does not count up from 0.
    this.lbiBalance.setValue(this.balance)
  }

  updateBalance(value: number) {
    this.countTo(value)
  }

  refreshBalance() {
    // The target stays the same, so a running count ends and the number appears at once.
    this.countTo(this.balance)
  }
}

/** Shows the play money of a slot game's trial. */
export class BalanceTryView extends CountingView implements TryBalanceLabel {
  protected override onLoad() {
    super.onLoad()
    BalanceController.setBalanceTryView(this)
  }

  updateTryBalance(value: number) {
    this.countTo(value)
  }

  subTryBalance(amount: number) {
    this.countTo(this.balance - amount)
  }
}
