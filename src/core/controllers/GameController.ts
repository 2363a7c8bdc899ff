import { ViewHolder } from './ViewHolder'

export interface GameRoot {
  readonly alive: boolean
  portalNegotiate(): void
}

/** Calls the root of the lobby's scene, which holds the connection to the portal. */
class Games {
  private readonly gameView = new ViewHolder<GameRoot>()

  setGameView(view: GameRoot) {
    this.gameView.set(view)
    return view
  }

  portalNegotiate() {
    this.gameView.get()?.portalNegotiate()
  }
}

export const GameController = new Games()
