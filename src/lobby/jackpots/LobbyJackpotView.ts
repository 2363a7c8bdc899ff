/*
 * Fetches the jackpots once on loading and then at a fixed interval, and passes each fund to its
 * tile through GameList. The same list goes to LobbyJackpotController, which can also pause the
 * polling or hand over the fish jackpots through the methods here.
 */
import { GameId } from '#core/config/games'
import { PortalConfig } from '#core/config/portal'
import { type FishJackpot, type JackpotTicker, LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { entriesOf } from '#core/net/answer'
import { Component } from '#engine/component'
import type { Timer } from '#engine/timers'
import type { GameList } from '../games/GameList'
import { GetJackpotInfoCommand } from './commands'
import { fishFund, fundsOnTiles } from './funds'

/** Updates the jackpots on the tiles. It sends no requests while a game hides the lobby. */
export class LobbyJackpotView extends Component implements JackpotTicker {
  private poll: Timer | null = null

  constructor(private readonly games: GameList) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.setLobbyJackpotView(this)
    void this.getJackpot()
    this.pauseUpdateJackpot(false)
  }

  pauseUpdateJackpot(paused: boolean) {
    // A timer that is still pending is kept, so resuming twice does not start a second one.
    if (paused) this.poll?.cancel()
    else if (!this.poll?.pending) this.poll = this.every(PortalConfig.TIME_GET_JACKPOT, () => void this.getJackpot())
  }

  onGetJackpotShootFishResponse(list: readonly FishJackpot[]) {
    const fund = fishFund(list)
    // Only a missing fund is skipped; a fund of 0 is still shown.
    if (fund !== undefined) this.games.showJackpot(GameId.SHOOT_FISH, fund)
  }

  private async getJackpot() {
    const answer = await this.whileAlive(GetJackpotInfoCommand.execute({ roomId: GameId.ALL }))
    // After a failed request the tiles keep their last sums until a later poll succeeds.
    if (!answer.ok) return
    const list = entriesOf(answer.data.GameList)
    LobbyJackpotController.setJackpotResponse(list)
    for (const [game, fund] of fundsOnTiles(list)) this.games.showJackpot(game, fund)
  }
}
