import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import type { LiveTable } from './LiveTable'

/**
 * Shows the table's jackpot on a label: first the value that the lobby knows, later the value that comes with each
 * result.
 */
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
    this.addCleanup(
      this.table.on('settle', () => {
        const fund = this.table.state.result?.Jackpot
        if (fund) this.tweenValueto(fund)
      }),
    )
  }
}
