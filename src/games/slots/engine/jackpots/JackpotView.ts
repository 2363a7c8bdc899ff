import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'
import type { SlotGame } from '../SlotGame'

/** The funds of all rooms in the room list: first as the lobby knew them, then as the game tells them. */
export class JackpotView extends Component {
  private readonly lbiJackpots: ReadonlyMap<number, LabelIncrement>

  /** Labels by the number of their room. */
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
    this.addCleanup(this.game.on('jackpots', funds => this.updateJackpot(funds)))
  }

  private updateJackpot(funds: readonly number[]) {
    for (const [room, label] of this.lbiJackpots) label.tweenValueto(funds[room - 1] ?? 0)
  }
}
