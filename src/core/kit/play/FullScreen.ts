import { unloadSheet } from '#assets/sheets'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'

/** Games over the lobby show these sheets, too, and they may be open at the same time. So they stay in memory. */
const shared: readonly string[] = ['cards', 'table']

/** For games that fill the screen: the lobby's repeated requests stop while the game is open. */
export class FullScreen extends Component {
  /** The game's sheets of pictures. They are removed from memory when it closes, but not those that other games share. */
  constructor(private readonly sheets: readonly string[]) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.pauseUpdateJackpot(true)
  }

  protected override onDestroy() {
    LobbyJackpotController.pauseUpdateJackpot(false)
    for (const name of this.sheets) if (!shared.includes(name)) void unloadSheet(name)
  }
}
