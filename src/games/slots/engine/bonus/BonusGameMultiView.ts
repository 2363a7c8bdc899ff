import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Pressable } from '#engine/widgets/pressable'
import { BonusGameState } from './BonusGameState'
import type { BonusGameView } from './BonusGameView'

export interface Door extends Pressable {
  open(multiplier: number): void
}

/**
 * A board with doors. The player opens one, and his win is multiplied by the number behind it. The server has already
 * decided this number, so nothing is sent.
 */
export class BonusGameMultiView extends Component {
  constructor(
    private readonly frame: BonusGameView,
    private readonly btnPicks: readonly Door[],
    board: Node,
  ) {
    super()
    new Node({ children: [board] }).attach(this)
  }

  protected override onLoad() {
    for (const door of this.btnPicks) door.onPress = () => this.pickClicked(door)
  }

  protected override onEnable() {
    this.frame.startTimer()
  }

  private pickClicked(door: Door) {
    const { frame } = this
    frame.resetTimer()
    frame.activeButtonQuickPlay(false)
    for (const each of this.btnPicks) each.interactable = false
    AudioController.playSound(AudioTypes.OPEN_CARD)
    frame.updateTotalWin(frame.getTotalWin() * frame.data.Multiplier)
    door.open(frame.data.Multiplier)
    this.after(frame.timings.TIME_WAIT_MULTIPLIER, () => frame.changeView(BonusGameState.RESULT))
  }
}
