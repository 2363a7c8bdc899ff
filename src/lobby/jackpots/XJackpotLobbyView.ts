/*
 * Requests the games with a multiplied jackpot when the component loads, passes the answer to the
 * jackpot controller and marks the matching games in the game list.
 */
import { LobbyJackpotController, type XJackpotPins } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'
import type { GameList } from '../games/GameList'
import { GetGameJackpotInfoCommand } from './commands'

/** Marks the games that have jackpots with a multiplier today. */
export class XJackpotLobbyView extends Component implements XJackpotPins {
  constructor(private readonly games: GameList) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.setLobbyXJackpotView(this)
    void this.getXJackpot()
  }

  /**
   * A failed answer, or one that is not an array, changes neither the controller nor the marks.
   * The ids are turned into strings for the set.
   */
  async getXJackpot() {
    const answer = await this.whileAlive(GetGameJackpotInfoCommand.execute())
    if (!answer.ok || !Array.isArray(answer.data)) return
    LobbyJackpotController.setXJackpotResponse(answer.data)
    this.games.mark('xJackpot', new Set(answer.data.map(({ GameID }) => String(GameID))))
  }
}
