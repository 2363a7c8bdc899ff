import { Component } from '#engine/component'
import { BalanceController, type BalanceLabel, type TryBalanceLabel } from './BalanceController'
import { LabelIncrement, type TextTarget } from './LabelIncrement'

/** Shows the player's balance wherever its label stands. */
export class BalanceView extends Component implements BalanceLabel {
  private balance = 0
  private readonly lbiBalance: LabelIncrement

  constructor(label: TextTarget) {
    super()
    this.lbiBalance = new LabelIncrement(label)
  }

  protected override onLoad() {
    this.node.attach(this.lbiBalance)
    BalanceController.addBalanceView(this)
    this.until(() => BalanceController.removeBalanceView(this))
    this.balance = BalanceController.getBalance()
    this.lbiBalance.setValue(this.balance)
  }

  updateBalance(value: number) {
    this.balance = value
    this.refreshBalance()
  }

  refreshBalance() {
    this.lbiBalance.tweenValueto(this.balance)
  }
}

/** Shows the play balance of a slot game's trial. */
export class BalanceTryView extends Component implements TryBalanceLabel {
  private balance = 0
  private readonly lbiBalance: LabelIncrement

  constructor(label: TextTarget) {
    super()
    this.lbiBalance = new LabelIncrement(label)
  }

  protected override onLoad() {
    this.node.attach(this.lbiBalance)
    BalanceController.setBalanceTryView(this)
  }

  updateTryBalance(value: number) {
    this.balance = value
    this.lbiBalance.tweenValueto(value)
  }

  subTryBalance(amount: number) {
    this.updateTryBalance(this.balance - amount)
  }
}
