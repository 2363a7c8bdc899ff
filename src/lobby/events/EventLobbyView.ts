import { GameId } from '#core/config/games'
import { PortalConfig } from '#core/config/portal'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Component } from '#engine/component'
import type { Timer } from '#engine/timers'
import type { GameList } from '../games/GameList'

export const GetEventsCommand = portalList<{ GameID: number | string }>('api/ShortBreath/GetSbHappenning', {
  label: SubdomainName.EVENT,
})

/** Games that can have an event. */
const withLogo: ReadonlySet<string> = new Set([
  GameId.MINI_POKER,
  GameId.BLOCK_BUSTER,
  GameId.TAI_XIU,
  GameId.DADER77,
  GameId.RE_VOD,
  GameId.ZEV_ORO,
  GameId.RUVADIRU,
  GameId.RUVO_RAZO,
  GameId.RUZA_DOR,
  GameId.XOC_XOC,
  GameId.DRAGON_TIGER,
])

/** Marks the games that have an event now. It asks the portal seldom, and not while a slot game is open. */
export class EventLobbyView extends Component {
  private poll: Timer | null = null

  constructor(private readonly games: GameList) {
    super()
  }

  protected override onLoad() {
    const pause = (paused: boolean) => this.pauseCheckEvent(paused)
    this.listenTo(LobbyJackpotController.onPause, pause)
    void this.checkEvent()
    this.pauseCheckEvent(false)
  }

  private pauseCheckEvent(paused: boolean) {
    if (paused) this.poll?.cancel()
    else if (!this.poll?.pending) this.poll = this.every(PortalConfig.TIME_CHECK_EVENT, () => void this.checkEvent())
  }

  /** If the request fails, the marks stay as they are. */
  private async checkEvent() {
    const answer = await this.whileAlive(GetEventsCommand.execute())
    if (!answer.ok) return
    const running = Array.isArray(answer.data) ? answer.data.map(({ GameID }) => String(GameID)) : []
    this.games.mark('event', new Set(running.filter(id => withLogo.has(id))))
  }
}
