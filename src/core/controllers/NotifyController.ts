import { ViewHolder } from './ViewHolder'

/** A notice of the portal, or the win of a player. */
export interface Notice {
  /** 0 means a notice of the portal. Its text is in `AccountName`. */
  GameID: number
  AccountName: string | null
  IsJackpot: boolean
  PrizeValue: number
}

export interface Notices {
  List?: readonly Notice[] | null
}

export interface NoticeTicker {
  readonly alive: boolean
  getNotify(): void
  onGetNotifyResponse(notices: Notices): void
}

/** Calls the ticker that was opened last. */
class Ticker {
  private readonly notifyView = new ViewHolder<NoticeTicker>()

  setNotifyView(view: NoticeTicker) {
    this.notifyView.set(view)
  }

  getNotify() {
    this.notifyView.get()?.getNotify()
  }

  onGetNotifyResponse(notices: Notices) {
    this.notifyView.get()?.onGetNotifyResponse(notices)
  }
}

export const NotifyController = new Ticker()
