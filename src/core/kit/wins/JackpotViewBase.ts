import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { Component } from '#engine/component'

/** Shows a game's jackpot. It counts up to each new value. */
export class JackpotViewBase extends Component {
  protected readonly lbiJackpot: LabelIncrement

  constructor(label: TextTarget) {
    super()
    this.lbiJackpot = new LabelIncrement(label)
  }

  updateJackpot(value: number) {
    this.lbiJackpot.tweenValueto(value)
  }

  protected override onLoad() {
    this.node.attach(this.lbiJackpot)
  }
}
