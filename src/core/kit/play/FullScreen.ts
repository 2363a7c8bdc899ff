import { unloadSheet } from '#assets/sheets'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'

/** For games that fill the screen: the lobby's repeated requests stop while the game is open, and the game can be heard. */
export class FullScreen extends Component {
  /** Sheets of pictures that are removed from memory when the game closes. */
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
