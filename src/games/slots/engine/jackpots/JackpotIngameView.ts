/*
 * Feeds one jackpot label from two events of the game: join brings the value of the room just
 * entered, and jackpot brings a new value while playing.
 */
import type { TextTarget } from '#core/balance/LabelIncrement'
import { JackpotViewBase } from '#core/kit/wins/JackpotViewBase'
import type { SlotGame } from '../SlotGame'

/** Shows the jackpot of the player's room. */
export class JackpotIngameView extends JackpotViewBase {
  constructor(
    private readonly game: SlotGame,
    label: TextTarget,
  ) {
    super(label)
  }

  protected override onLoad() {
    super.onLoad()
    this.addCleanup(this.game.on('join', ({ SpinData }) => this.updateJackpot(SpinData.Jackpot)))
    this.addCleanup(this.game.on('jackpot', value => this.updateJackpot(value)))
  }
}
