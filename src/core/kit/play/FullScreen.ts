import { type SheetName, unloadSheet } from '#assets/sheets'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'

/** For games that fill the screen: the lobby's repeated requests stop while the game is open. */
export class FullScreen extends Component {
  /** The game's sheets of pictures. They are removed from memory when it closes. */
  constructor(private readonly sheets: readonly SheetName[]) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.pauseUpdateJackpot(true)
  }

  protected override onDestroy() {
    LobbyJackpotController.pauseUpdateJackpot(false)
    for (const name of this.sheets) void unloadSheet(name)
  }
}
