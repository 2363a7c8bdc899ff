import { ViewHolder } from './ViewHolder'

/** The present jackpot of one room. */
export interface JackpotFund {
  GameID: number
  RoomID: number
  JackpotFund: number
}

/** How many jackpots with this multiplier can still be won in a room today. */
export interface XJackpot {
  GameID: number
  RoomID: number
  JackpotRemainInDay: number
  Multiplier: number
}

/** The jackpot of a fishing room. `Name` is the number of the room. */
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

/** Keeps the last jackpots that the lobby has received. Games read them when they open. */
class LobbyJackpots {
  private readonly lobbyJackpotView = new ViewHolder<JackpotTicker>()
  private readonly lobbyXJackpotView = new ViewHolder<XJackpotPins>()
  private readonly xJackpotViews = new Set<XJackpotCounts>()
  private jackpotResponse: readonly JackpotFund[] | null = null
  private xJackpotResponse: readonly XJackpot[] | null = null

  /** Called when the repeated requests of the lobby must stop or continue. */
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
  /** Null before the first answer. */
  getJackpotResponse() {
    return this.jackpotResponse
  }

  setXJackpotResponse(list: readonly XJackpot[]) {
    this.xJackpotResponse = list
  }
  getXJackpotResponse() {
    return this.xJackpotResponse
  }

  /** Asks again how many are left. Call it after a win. */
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

  /** Pauses do not add up: one call with false ends all of them. */
  pauseUpdateJackpot(paused: boolean) {
    for (const tell of this.onPause) tell(paused)
    this.lobbyJackpotView.get()?.pauseUpdateJackpot(paused)
  }

  onGetJackpotShootFishResponse(list: readonly FishJackpot[] | null | undefined) {
    if (list) this.lobbyJackpotView.get()?.onGetJackpotShootFishResponse(list)
  }
}

export const LobbyJackpotController = new LobbyJackpots()
