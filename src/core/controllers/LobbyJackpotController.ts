import { ViewHolder } from './ViewHolder'

/** The running jackpot of one room of a game. */
export interface JackpotFund {
  GameID: number
  RoomID: number
  JackpotFund: number
}

/** Jackpots with a multiplier that are still to be won in a room today. */
export interface XJackpot {
  GameID: number
  RoomID: number
  JackpotRemainInDay: number
  Multiplier: number
}

/** A fishing room's jackpot, under the number of the room. */
export interface FishJackpot {
  Name: number
  Value: number
}

export interface JackpotTicker {
  readonly alive: boolean
  pauseUpdateJackpot(paused: boolean): void
  onGetJackpotShootFishResponse(list: readonly FishJackpot[]): void
}

export interface XJackpotPins {
  readonly alive: boolean
  getXJackpot(): void
}

export interface XJackpotCounts {
  updateXJackpot(): void
}

/** Keeps the jackpots that the lobby last heard of, for games that open. */
class LobbyJackpots {
  private readonly lobbyJackpotView = new ViewHolder<JackpotTicker>()
  private readonly lobbyXJackpotView = new ViewHolder<XJackpotPins>()
  private readonly xJackpotViews = new Set<XJackpotCounts>()
  private jackpotResponse: readonly JackpotFund[] | null = null
  private xJackpotResponse: readonly XJackpot[] | null = null

  /** Other requests that the lobby repeats: they rest together with the jackpots. */
  readonly onPause = new Set<(paused: boolean) => void>()

  setLobbyJackpotView(view: JackpotTicker) {
    this.lobbyJackpotView.set(view)
  }
  setLobbyXJackpotView(view: XJackpotPins) {
    this.lobbyXJackpotView.set(view)
  }

  setJackpotResponse(list: readonly JackpotFund[]) {
    this.jackpotResponse = list
  }
  /** None before the first answer. */
  getJackpotResponse() {
    return this.jackpotResponse
  }

  setXJackpotResponse(list: readonly XJackpot[]) {
    this.xJackpotResponse = list
  }
  getXJackpotResponse() {
    return this.xJackpotResponse
  }

  /** Somebody won: what is left for today is another number now. */
  getXJackpot() {
    this.lobbyXJackpotView.get()?.getXJackpot()
  }

  addXJackpotView(view: XJackpotCounts) {
    this.xJackpotViews.add(view)
  }
  removeXJackpotView(view: XJackpotCounts) {
    this.xJackpotViews.delete(view)
  }
  updateXJackpot() {
    for (const view of this.xJackpotViews) view.updateXJackpot()
  }

  /** A switch, no counter: one resuming undoes any number of pauses. */
  pauseUpdateJackpot(paused: boolean) {
    for (const tell of this.onPause) tell(paused)
    this.lobbyJackpotView.get()?.pauseUpdateJackpot(paused)
  }

  onGetJackpotShootFishResponse(list: readonly FishJackpot[] | null | undefined) {
    if (list) this.lobbyJackpotView.get()?.onGetJackpotShootFishResponse(list)
  }
}

export const LobbyJackpotController = new LobbyJackpots()
