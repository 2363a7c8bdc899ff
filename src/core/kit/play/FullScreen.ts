import { unloadSheet } from '#assets/sheets'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'

/** What a game that fills the screen changes in the portal, for as long as it stands: the lobby rests, the game is heard. */
export class FullScreen extends Component {
  /** The pictures go with the game. */
  constructor(private readonly sheets: readonly string[]) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.pauseUpdateJackpot(true)
    AudioController.enableSound(Tool.getItem('@Sound') === 'true')
    AudioController.enableMusic(Tool.getItem('@Music') === 'true')
  }

  protected override onDestroy() {
    LobbyJackpotController.pauseUpdateJackpot(false)
    for (const name of this.sheets) void unloadSheet(name)
  }
}
