import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import type { LiveTable } from './LiveTable'

/** Counts the table's fund on a label: as the lobby last heard of it, then as each result tells it. */
export class FundCounter extends LabelIncrement {
  constructor(
    private readonly table: LiveTable<{ Jackpot?: number }>,
    label: TextTarget,
  ) {
    super(label)
  }

  protected override onLoad() {
    const { gameId } = this.table.rules
    const own = LobbyJackpotController.getJackpotResponse()?.find(({ GameID }) => String(GameID) === gameId)
    if (own) this.setValue(own.JackpotFund)
    this.addCleanup(this.table.on('result', ({ Jackpot }) => Jackpot && this.tweenValueto(Jackpot)))
  }
}
