import type { TaiXiuState } from '#core/config/taixiu'
import { LobbyTaiXiuController } from './LobbyTaiXiuController'
import { ViewHolder } from './ViewHolder'

export interface MiniMenu {
  readonly alive: boolean
  openClicked(): void
}

/** Calls the floating menu of the games that run over the lobby. */
class MiniGames {
  private readonly miniView = new ViewHolder<MiniMenu>()

  setMiniView(view: MiniMenu) {
    this.miniView.set(view)
  }

  openClicked() {
    this.miniView.get()?.openClicked()
  }

  /** The countdown of the dice table. Called once a second. */
  updateTimerTx(seconds: number, state: TaiXiuState) {
    LobbyTaiXiuController.updateTimer(seconds, state)
  }
}

export const MINIController = new MiniGames()
