import { Component } from '#engine/component'
import { BonusGameState } from './BonusGameState'
import type { BonusGameView } from './BonusGameView'

/** The first panel of a bonus game. The board follows after some seconds, or when `startClicked` is called. */
export class BonusGameStartView extends Component {
  constructor(protected readonly frame: BonusGameView) {
    super()
  }

  startClicked = () => this.frame.changeView(BonusGameState.PICK)

  protected override onEnable() {
    this.after(this.frame.timings.TIME_WAIT_AUTO_START_BONUS_GAME, this.startClicked)
  }

  protected override onDisable() {
    this.cancelTimers()
  }
}
