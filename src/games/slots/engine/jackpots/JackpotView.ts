import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'
import type { SlotGame } from '../SlotGame'

/**
 * Shows the jackpot of each room in the list of rooms: first the values that the lobby knows, later those that the
 * game's server sends.
 */
export class JackpotView extends Component {
  private readonly lbiJackpots: ReadonlyMap<number, LabelIncrement>

  /** `labels` has a label for the number of each room. */
  constructor(
    private readonly game: SlotGame,
    labels: ReadonlyMap<number, TextTarget>,
  ) {
    super()
    this.lbiJackpots = new Map([...labels].map(([room, label]) => [room, new LabelIncrement(label)]))
  }

  protected override onLoad() {
    for (const label of this.lbiJackpots.values()) this.node.attach(label)
    const known = LobbyJackpotController.getJackpotResponse() ?? []
    for (const { GameID, RoomID, JackpotFund } of known)
      if (String(GameID) === this.game.theme.gameId) this.lbiJackpots.get(RoomID)?.setValue(JackpotFund)
    this.addCleanup(this.game.on('jackpots', values => this.updateJackpot(values)))
  }

  private updateJackpot(values: readonly number[]) {
    for (const [room, label] of this.lbiJackpots) label.tweenValueto(values[room - 1] ?? 0)
  }
}
